export * from './sticky-helper';
export * from './sticky.directive';
export * from './sticky.module';
