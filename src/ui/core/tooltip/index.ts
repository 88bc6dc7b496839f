export * from './place-tooltip';
export * from './tooltip.directive';
