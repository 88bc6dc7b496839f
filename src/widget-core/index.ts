export * from './blocks';
export * from './data';
export * from './renderer';
export * from './requests';
export * from './util';
