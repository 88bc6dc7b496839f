export * from './window-events';
