// What widget bundles get under the widget core's name: the core itself, the fields of the app's own screens, and those parts of
// Ionic that most blocks need, since the whole of it would be much to load.
export * from './index';
export * from '~/fields';
export * from '@ionic/angular/nav-controller';
export * from '@ionic/angular/platform';
