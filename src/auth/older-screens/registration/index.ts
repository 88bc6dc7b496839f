export * from './ostrel-registration.module';
