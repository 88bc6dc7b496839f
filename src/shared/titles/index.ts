export * from './category-label.component';
export * from './page-subtitle.component';
export * from './page-title.component';
export * from './titles.module';
