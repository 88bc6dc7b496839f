import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { API_PATH } from '../http/address';

interface BlockConfig {
  events?: string[];
  bindings?: string[];
  /** The defaults for the options of every block of this type, so they hold only what a new block needs to be visible. */
  initialConfig: Record<string, string | number>;
}

const widgets = new URL('../../src/widgets/', import.meta.url);

/** Every block type of the page builder, with the names of its events and data bindings. */
export function blockTypes(): Map<string, BlockConfig> {
  const files = readdirSync(widgets).map(type => [type, new URL(`${type}/manifest.json`, widgets)] as const);
  const known = files.filter(([, file]) => existsSync(file));
  return new Map(known.map(([type, file]) => [type, JSON.parse(readFileSync(file, 'utf8'))]));
}

/** Two bundles for each block type: the block itself, and the panel that sets it up in the page builder. */
export const widgetManifest = (origin: string) =>
  [...blockTypes()].flatMap(([type, blockConfig]) => {
    const url = `${origin}${API_PATH}/widget/${type}`;
    return [
      { componentId: `${type}-widget`, url: `${url}-widget`, blockConfig },
      { componentId: `${type}-configurator`, url: `${url}-configurator` },
    ];
  });
