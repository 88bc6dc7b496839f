export * from './custom-registration.module';
