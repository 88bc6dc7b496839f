import keys from './shared-keys.json';

/** Packages that only few blocks need. Each loads separately. */
const rare: Record<string, () => Promise<object>> = {
  'ostrelos-ui-components': () => import('./whole/ostrelos'),
  '@angular/cdk/drag-drop': () => import('@angular/cdk/drag-drop'),
  'es-toolkit/compat': () => import('./whole/records'),
  'ngx-drag-drop': () => import('ngx-drag-drop'),
  'date-fns': () => import('./whole/date-fns'),
  nanoid: () => import('nanoid'),
  '@ionic/angular': () => import('./whole/ionic'),
  dayjs: () => import('dayjs'),
};

/** The app's own modules, under the names by which widget bundles import them. Each loads when a bundle first asks for it. */
export const SHARED_WIDGET_MODULES: Record<string, () => Promise<object>> = Object.fromEntries(
  keys.map(key => [key, rare[key] ?? (() => import('./page-modules').then(({ PAGE_MODULES }) => PAGE_MODULES[key]))]),
);
