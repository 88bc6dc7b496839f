export * from './documents-acceptance.module';
export * from './legal.module';
export * from './single-document.module';
