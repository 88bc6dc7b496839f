export { SolvanceControlDirective } from '~/ui/core';
export * from './solvance.module';
export * from './styling';
export * from './theme';
