// What widget bundles get under the widget core's name: the core itself, and the fields of the app's own screens.
export * from './index';
export * from '~/fields';
