export * from './flag.component';
export * from './flag.module';
