export * from './button';
export * from './foundation';
export * from './icon';
export * from './ostrelos.module';
