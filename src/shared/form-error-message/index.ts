export * from './form-error-message.component';
export * from './form-error-message.module';
