export { PluginsApiService } from './plugins.effects';
export * from './plugins.facade';
export * from './plugins.module';
export { PluginsActions, type PluginStatus } from './plugins.store';
