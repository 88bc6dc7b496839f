export * from './date-field.component';
export * from './date-field.module';
