export * from './eye.component';
