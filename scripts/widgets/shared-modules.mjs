import { readFileSync } from 'node:fs';

/**
 * The modules that the app hands to widget bundles as live objects. A bundle names them and carries none of them,
 * so that app and widgets share every class, token and service.
 */
export const sharedModules = JSON.parse(
  readFileSync(new URL('../../src/app/widget-loading/shared-keys.json', import.meta.url), 'utf8'),
);

/** Where the app's own shared packages lie. Compiled templates name their files; a bundle must name the package. */
export const ownPackages = {
  'src/fields': 'trdx-ostrelos-ui-widget-core',
  'src/ui/core': 'trdx-ostrelos-ui-widget-core',
  'src/device/in-app-browser': 'in-app-browser',
  'src/ui/ostrelos': 'ostrelos-ui-components',
  'src/ui/solvance': 'ostrelos-ui-components/experimental-solvance',
  'src/widget-core': 'trdx-ostrelos-ui-widget-core',
};
