export * from './page-title.component';
export * from './page-title.module';
