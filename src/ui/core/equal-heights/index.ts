export * from './equal-heights';
