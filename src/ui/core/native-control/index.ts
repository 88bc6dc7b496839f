export * from './native-control.directive';
export * from './two-state-control.directive';
