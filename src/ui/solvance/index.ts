export { SolvanceControlDirective } from '~/ui/core';
export * from './form-field';
export * from './input';
export * from './solvance.module';
export * from './styling';
