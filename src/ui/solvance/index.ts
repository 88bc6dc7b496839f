export { SolvanceControlDirective } from '~/ui/core';
export * from './button';
export * from './icon';
export * from './solvance.module';
export * from './styling';
export * from './theme';
