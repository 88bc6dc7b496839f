export * from './control-state.directive';
export * from './solvance-control.directive';
