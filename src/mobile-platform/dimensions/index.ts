export * from './dimension.service';
export * from './dimensions-api.service';
export * from './dimensions.facade';
export * from './dimensions.model';
export * from './dimensions.module';
export { DimensionsActions } from './dimensions.store';
