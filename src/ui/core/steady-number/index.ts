export * from './steady-number.directive';
