/**
 * The modules that the app hands to widget bundles as live objects. A bundle names them and carries none of them,
 * so that app and widgets share every class, token and service. `src/app/widget-loading/shared-modules.ts` registers them.
 */
export const sharedModules = [
  '@angular/core',
  '@angular/common',
  '@angular/forms',
  'rxjs',
  'ostrelos-ui-components',
  'date-fns',
  '@angular/common/http',
  '@angular/router',
  'rxjs/operators',
  '@angular/cdk',
  '@angular/cdk/drag-drop',
  '@angular/cdk/layout',
  'trdx-ostrelos-ui-widget-core',
  'jsonata',
  'es-toolkit/compat',
  'ngx-drag-drop',
  'nanoid',
  'ostrelos-ui-components/experimental-solvance',
  '@angular/platform-browser',
  '@ionic/angular',
  'in-app-browser',
  'dayjs',
];

/** Where the app's own shared packages lie. Compiled templates name their files; a bundle must name the package. */
export const ownPackages = {
  'src/device/in-app-browser': 'in-app-browser',
  'src/ui/ostrelos': 'ostrelos-ui-components',
  'src/ui/solvance': 'ostrelos-ui-components/experimental-solvance',
  'src/widget-core': 'trdx-ostrelos-ui-widget-core',
};
