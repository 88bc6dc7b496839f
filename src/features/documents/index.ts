export * from './documents-acceptance.module';
