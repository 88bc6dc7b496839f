export * from './filter.component';
export * from './filter.module';
