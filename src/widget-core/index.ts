export * from './blocks';
export * from './data';
export * from './date-field';
export * from './picker-field';
export * from './renderer';
export * from './requests';
// Widgets can import nothing else of the app's own.
export { distinctUntilDeepChanged, pathJoin, ReqHeaders } from '~/util';
