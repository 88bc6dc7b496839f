export * from './control-state.directive';
export * from './form-bound.directive';
export * from './solvance-control.directive';
export * from './value-control.directive';
