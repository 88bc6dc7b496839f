export * from './alert.component';
export * from './alert.module';
