export * from './config';
export * from './solvance-auth.module';
