export * from './draft-storage';
