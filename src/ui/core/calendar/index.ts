export * from './period-grid';
