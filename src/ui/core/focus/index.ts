export * from './move-focus';
