export * from './type-names';
