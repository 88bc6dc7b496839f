export * from './limit-header-icons';
