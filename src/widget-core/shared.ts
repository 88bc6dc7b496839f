// What widget bundles get under the widget core's name: the core itself, the fields of the app's own screens, and what most blocks
// need of the mobile kit, which is much to load as a whole.
export * from './index';
export * from '~/fields';
export * from '@ionic/angular/nav-controller';
export * from '@ionic/angular/platform';
