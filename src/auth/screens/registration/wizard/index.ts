export * from './solvance-registration.module';
