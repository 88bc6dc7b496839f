export * from './auth-container.component';
export * from './auth-text.component';
export * from './button.component';
export * from './email-field.component';
export * from './shared.module';
export * from './time-left.pipe';
export * from './to-login.component';
