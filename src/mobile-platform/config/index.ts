export * from './api.service';
export * from './platform.config';
export * from './platform.module';
