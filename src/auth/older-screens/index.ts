export * from './ostrel-auth.module';
