export * from './parts.module';
