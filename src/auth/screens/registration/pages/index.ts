export * from './registration-pages.module';
