export * from './slide-height';
