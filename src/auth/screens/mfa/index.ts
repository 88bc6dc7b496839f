export * from './solvance-mfa.module';
