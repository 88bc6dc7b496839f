export * from './auth-container.component';
export * from './field.component';
export * from './shared.module';
export * from './title.component';
