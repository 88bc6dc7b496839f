export * from './progress-circle.component';
export * from './progress-circle.module';
