export * from './config';
export * from './labels';
export * from './steps';
