export * from './task';
export * from './tasks-api.service';
export * from './tasks.facade';
export * from './tasks.module';
