export * from './search.component';
export * from './search.module';
