export * from './solvance-control.directive';
