export * from './block';
export * from './dynamic-component-loader.module';
export * from './dynamic-component-loader.service';
export * from './manifest';
export * from './manifest-manager.service';
export * from './meta-helper.service';
export * from './tokens';
