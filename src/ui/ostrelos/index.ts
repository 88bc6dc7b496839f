export * from './foundation';
export * from './ostrelos.module';
