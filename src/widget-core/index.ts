export * from './blocks';
export * from './data';
export * from './date-field';
export * from './picker-field';
export * from './renderer';
export * from './requests';
export * from './util';
