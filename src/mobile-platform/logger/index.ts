export * from './logger.module';
export * from './logger.service';
export * from './platform-logger';
export * from './secrets';
