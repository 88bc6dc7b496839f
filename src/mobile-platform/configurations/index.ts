export * from './configuration.facade';
export * from './configuration.model';
export * from './configuration.module';
export * from './configuration.operators';
export * from './configuration.service';
export { ConfigurationActions } from './configuration.store';
