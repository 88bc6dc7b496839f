export * from './more-below.directive';
