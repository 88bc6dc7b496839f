export * from './equal-heights';
export * from './equalizer.directive';
