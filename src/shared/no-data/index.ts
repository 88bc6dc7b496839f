export * from './no-data.component';
export * from './no-data.module';
