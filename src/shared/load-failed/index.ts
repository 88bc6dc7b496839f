export * from './load-failed.component';
export * from './load-failed.module';
