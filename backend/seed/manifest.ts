import { API_PATH } from '../http/address';

interface BlockConfig {
  events?: string[];
  bindings?: string[];
  /** Lies under every block's own options, so it holds only what a new block needs to be seen. */
  initialConfig: Record<string, string | number>;
}

const noBorder = (...names: string[]) => Object.fromEntries(names.map(name => [name, '0']));

/** Every block type of the page builder, with the names of its events and data bindings. */
const blocks: Record<string, BlockConfig> = {
  accordion: { initialConfig: { numberOfAccordionItems: 1 } },
  avatar: { initialConfig: { size: 'medium-2' } },
  badge: { initialConfig: { size: 'medium', color: 'primary' } },
  button: {
    events: ['buttonClick'],
    bindings: [
      '$main',
      '$secondary',
      '$phoneNumber',
      '$androidPlayStoreLink',
      '$iOSAppStoreLink',
      '$iOSProtocol',
      '$useInAppBrowser',
    ],
    initialConfig: { type: 'regular', variant: 'basic', size: 'medium' },
  },
  card: { initialConfig: {} },
  'card-page': { events: ['backAction'], initialConfig: {} },
  carousel: { initialConfig: { numberOfSlides: 1 } },
  composite: { initialConfig: {} },
  container: { bindings: ['$main'], initialConfig: {} },
  'data-provider': { initialConfig: {} },
  'data-type-label': { bindings: ['$main'], initialConfig: { dataType: 'text' } },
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
  icon: { initialConfig: { icon: 'add', iconSheet: 'legacy_kvrui', size: 'small-5' } },
  image: { bindings: ['$main'], initialConfig: {} },
  input: { bindings: ['$main'], initialConfig: { inputType: 'text' } },
  label: { initialConfig: {} },
  modal: { initialConfig: { closeText: 'Close' } },
  'pie-chart': { bindings: ['$main'], initialConfig: { chartSize: 160, lineWidth: 16, width: '160px', height: '160px' } },
  'progress-bar': { bindings: ['$main'], initialConfig: {} },
  repeater: { initialConfig: {} },
  row: { initialConfig: { numColumns: 2 } },
  selector: { bindings: ['$categories', '$main'], initialConfig: { defaultFilterLabel: 'All', activeTheme: 'primary' } },
  spacer: { initialConfig: noBorder('borderTopWidth', 'borderRightWidth', 'borderBottomWidth', 'borderLeftWidth') },
  'splash-page': { initialConfig: {} },
  text: { initialConfig: {} },
};

export const blockTypes = Object.keys(blocks);

/** Two bundles for each block type: the block itself, and the panel that sets it up in the page builder. */
export const widgetManifest = (origin: string) =>
  Object.entries(blocks).flatMap(([type, blockConfig]) => {
    const url = `${origin}${API_PATH}/widget/${type}`;
    return [
      { componentId: `${type}-widget`, url: `${url}-widget`, blockConfig },
      { componentId: `${type}-configurator`, url: `${url}-configurator` },
    ];
  });
