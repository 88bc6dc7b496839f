export * from './config';
export * from './logger';
export * from './session';
