export * from './preloader.component';
export * from './preloader.module';
export * from './table-preloader.component';
