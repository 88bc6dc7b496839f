export * from './ostrel-mfa.module';
