import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { API_PATH } from '../http/address';

interface BlockConfig {
  events?: string[];
  bindings?: string[];
  /** Lies under every block's own options, so it holds only what a new block needs to be seen. */
  initialConfig: Record<string, string | number>;
}

const widgets = new URL('../../src/widgets/', import.meta.url);

const noBorder = (...names: string[]) => Object.fromEntries(names.map(name => [name, '0']));

/** Block types that stored layouts name and the app can't draw yet. Each goes from here once it has a folder among the widgets. */
const withoutFolder: Record<string, BlockConfig> = {
  accordion: { initialConfig: { numberOfAccordionItems: 1 } },
  'card-page': { events: ['backAction'], initialConfig: {} },
  carousel: { initialConfig: { numberOfSlides: 1 } },
  composite: { initialConfig: {} },
  divider: { initialConfig: { borderWidth: '1px' } },
  header: {
    initialConfig: noBorder(
      'borderTopWidthDesktop',
      'borderRightWidthDesktop',
      'borderBottomWidthDesktop',
      'borderLeftWidthDesktop',
      'borderTopWidthMobile',
      'borderRightWidthMobile',
      'borderBottomWidthMobile',
      'borderLeftWidthMobile',
    ),
  },
  spacer: { initialConfig: noBorder('borderTopWidth', 'borderRightWidth', 'borderBottomWidth', 'borderLeftWidth') },
  'splash-page': { initialConfig: {} },
};

/** Every block type of the page builder, with the names of its events and data bindings. */
export function blockTypes(): Map<string, BlockConfig> {
  const types = new Map(Object.entries(withoutFolder));
  for (const name of readdirSync(widgets)) {
    const file = new URL(`${name}/manifest.json`, widgets);
    if (existsSync(file)) types.set(name, JSON.parse(readFileSync(file, 'utf8')));
  }
  return new Map([...types].sort());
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
