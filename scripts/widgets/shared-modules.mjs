import { readFileSync } from 'node:fs';

/**
 * The modules that the app hands to widget bundles as live objects. A bundle names them and carries none of them,
 * so that app and widgets share every class, token and service.
 */
export const sharedModules = JSON.parse(
  readFileSync(new URL('../../src/app/widget-loading/shared-keys.json', import.meta.url), 'utf8'),
);

/**
 * The shared package that exports what lies in a folder. Compiled templates import each component from its own file; a bundle
 * must import the package instead.
 */
export const ownPackages = {
  'src/device/in-app-browser': 'in-app-browser',
  'src/fields': 'trdx-ostrelos-ui-widget-core',
  'src/ui/core': 'trdx-ostrelos-ui-widget-core',
  'src/ui/ostrelos': 'ostrelos-ui-components',
  'src/ui/solvance': 'ostrelos-ui-components/experimental-solvance',
  'src/widget-core': 'trdx-ostrelos-ui-widget-core',
};
