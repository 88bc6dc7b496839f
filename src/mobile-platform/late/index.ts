export * from './app-rest.service';
export * from './late-service';
