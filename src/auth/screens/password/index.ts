export * from './new-password.module';
export * from './solvance-password.module';
