export { SolvanceControlDirective } from '~/ui/core';
export * from './button';
export * from './form-field';
export * from './icon';
export * from './input';
export * from './solvance.module';
export * from './styling';
export * from './theme';
