export * from './api.service';
export * from './platform.config';
