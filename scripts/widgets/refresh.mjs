import { refresh } from '../fresh.mjs';
import { run } from '../run.mjs';

const rooms = ['widgets', 'widget-core', 'fields', 'mobile-platform', 'ui', 'device', 'util', 'styles'];
const sources = [...rooms, 'app/widget-loading/shared-keys.json'].map(name => `src/${name}`);

/** Builds all widget bundles into .cache/widgets, if anything has changed since the last time. */
export function refreshWidgets() {
  const from = ['package-lock.json', 'tsconfig.json', 'tsconfig.widgets.json', 'scripts/widgets', ...sources];
  return refresh('widgets', { from, to: '.cache/widgets' }, () => run('node', ['scripts/widgets/build.mjs'], { quiet: true }));
}
