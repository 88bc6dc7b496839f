export * from './variation-provider.service';
export * from './variations.module';
export * from './variations.service';
