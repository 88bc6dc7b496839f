import { provideHttpClient } from '@angular/common/http';
import { importProvidersFrom, type Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { provideRouter } from '@angular/router';
import { provideIonicAngular } from '@ionic/angular/provide';
import { get } from 'es-toolkit/compat';
import { OstrelOSModule } from 'ostrelos-ui-components';
import { SolvanceModule } from 'ostrelos-ui-components/experimental-solvance';
import { drawPage, typeInto } from '~/testing/page';
import { QUARL_CONFIG_OPTIONS, QuarlConfigService, WidgetOutletComponent, type BlockTypeConfig } from '~/widget-core';

/**
 * A field: its label, the key that it writes (none, where the block has no use for it) and what it writes there. A text needs no
 * value; a choice may need the text of the option, where that is not its value.
 */
type Field = [label: string, key: string, value?: unknown, option?: string];
/** The fields by tab. A panel without tabs has one group named "". */
type Panel = Record<string, Field[]>;

const spacing: Field[] = ['margin', 'padding'].flatMap(kind =>
  ['Top', 'Right', 'Bottom', 'Left'].map((side): Field => [`${kind[0].toUpperCase()}${kind.slice(1)} ${side}`, kind + side]),
);
const font: Field[] = [
  ['Font Size', 'fontSize'],
  ['Font Color', 'fontColor'],
  ['Font Weight', 'fontWeight'],
  ['Font Style', 'fontStyle'],
  ['Font Family', 'fontFamily'],
  ['Line Height', 'lineHeight'],
  ['Letter Spacing', 'letterSpacing'],
];
const display: Field[] = [
  ['Display', 'display', 'flex'],
  ['Text Align', 'textAlign', 'end'],
  ['Width', 'width'],
  ['Height', 'height'],
  ['Background Color', 'backgroundColor'],
  ['Background Image', 'backgroundImage'],
  ['Background Position', 'backgroundPosition'],
  ['Background Size', 'backgroundSize'],
  ['Box Shadow', 'boxShadow'],
  ['Border Radius', 'borderRadius'],
  ['Border Color', 'borderColor'],
  ['Border Style', 'borderStyle'],
  ['Border Width', 'borderWidth'],
  ['Overflow', 'overflow', 'auto'],
  ['Trim overflow text', 'textOverflow', 'trim'],
  ['Line count', 'lineClamp'],
  ['Wrap text', 'textWrap', 'wrap'],
  ['Float', 'float', 'left'],
  ['Transform (rotate)', 'rotate'],
];
const flexBox: Field[] = [
  ['Justify Content', 'justifyContent', 'center'],
  ['Align Items', 'alignItems', 'flex-end'],
  ['Flex Direction', 'flexDirection', 'column'],
];
const position: Field[] = [
  ['Position', 'position'],
  ['Z-Index', 'zIndex', 3],
  ['Top', 'top'],
  ['Right', 'right'],
  ['Bottom', 'bottom'],
  ['Left', 'left'],
];
const condition: Field[] = [['Hide condition', 'hideIf', 'false']];

/** Every field of every panel. */
const panels: Record<string, Panel> = {
  container: {
    Spacing: spacing,
    Font: font,
    Display: display,
    'Flex-Box': flexBox,
    Position: position,
    Action: [
      ['Type', 'linkType', 'url'],
      ['Action Url (binding, string)', 'bindings.$main.read'],
      ['Is External', 'isExternal', true],
      ['Open As InAppBrowser (binding, boolean)', ''],
    ],
    Condition: condition,
  },
  divider: {
    General: [
      ['Width', 'width'],
      ['Border Width', 'borderWidth'],
      ['Border Color', 'borderColor'],
      ['Align', 'align', 'custom'],
    ],
    Spacing: [
      ['Margin-top', 'marginTop'],
      ['Margin-bottom', 'marginBottom'],
      ['Margin-left', 'marginLeft'],
      ['Margin-right', 'marginRight'],
    ],
  },
  header: {
    Desktop: ['Top', 'Right', 'Bottom', 'Left'].map(side => [`Border ${side} Width`, `border${side}WidthDesktop`]),
    Mobile: ['Top', 'Right', 'Bottom', 'Left'].map(side => [`Border ${side} Width`, `border${side}WidthMobile`]),
    Spacing: spacing,
  },
  spacer: {
    '': [
      ['Margin', 'margin'],
      ['Padding', 'padding'],
      ['Border Top Width', 'borderTopWidth'],
      ['Border Right Width', 'borderRightWidth'],
      ['Border Bottom Width', 'borderBottomWidth'],
      ['Border Left Width', 'borderLeftWidth'],
    ],
  },
};

/** Draws a block of the type in edit mode, and opens its panel. */
async function open(type: string) {
  const [{ WidgetModule: module }, { ConfiguratorModule: panel }, { default: manifest }] = (await Promise.all([
    import(`./${type}/widget.module.ts`),
    import(`./${type}/configurator.module.ts`),
    import(`./${type}/manifest.json`),
  ])) as [Record<string, Type<unknown>>, Record<string, Type<unknown>>, { default: BlockTypeConfig }];
  const page = drawPage({ [type]: { module, panel, ...manifest } }, [{ id: 'block', type, options: {}, items: {} }], {}, [
    importProvidersFrom(SolvanceModule.forRoot(), OstrelOSModule.forRoot()),
    { provide: QUARL_CONFIG_OPTIONS, useValue: { enableExperimentalBindings: true } },
    provideHttpClient(),
    provideIonicAngular(),
    provideRouter([]),
  ]);
  page.renderer.configChange.subscribe();
  TestBed.inject(QuarlConfigService).editMode = true;
  await expect.poll(() => page.host.querySelector('quarl-block-editor quarl-block-outlet > *')).not.toBeNull();
  page.find('quarl-block-outlet').dispatchEvent(new MouseEvent('click', { shiftKey: true }));
  const outlet = page.fixture.debugElement.query(By.directive(WidgetOutletComponent)).componentInstance as WidgetOutletComponent;
  return { host: document.querySelector('.kvr-c-popup') as HTMLElement, outlet, block: page.host };
}

const labelOf = (field: Element): string =>
  field.querySelector('.solvance-label, label')?.textContent?.trim().replace(/\s+/g, ' ') ?? '';

it.each(Object.entries(panels))('the panel of the %s block changes it with each field', async (type, tabs) => {
  const { host, outlet, block } = await open(type);
  const within = <E extends HTMLElement>(selector: string, root: ParentNode = host): E[] => [
    ...root.querySelectorAll<E>(selector),
  ];
  await expect.poll(() => within('.mp-fields').length).toBeGreaterThan(0);
  const before = block.innerHTML;

  for (const [tab, fields] of Object.entries(tabs)) {
    if (tab)
      within('[role=tab]')
        .find(({ textContent }) => textContent?.trim() === tab)
        ?.click();
    for (const [index, [label, key, value = `${index + 1}px`, option = String(value)]] of fields.entries()) {
      const find = (): HTMLElement | undefined => within('.mp-fields > .columns').find(field => labelOf(field) === label);
      await expect.poll(find, { message: `${tab}: ${label}` }).toBeDefined();
      const config = outlet.config;
      const field = find()!;
      const [input] = within<HTMLInputElement>('input, textarea', field);
      const [list] = within('solvance-select', field);
      if (list) {
        within('.solvance-select__trigger', list)[0].click();
        await expect.poll(() => within('.solvance-option', document).length).toBeGreaterThan(0);
        within('.solvance-option', document)
          .find(({ textContent }) => textContent?.trim() === option)
          ?.click();
      } else if (input.type === 'radio') {
        within('label', field)
          .find(({ textContent }) => textContent?.trim() === option)
          ?.click();
      } else if (input.type === 'checkbox') input.click();
      else typeInto(input, String(value));
      if (key) expect(get(outlet.config, key), `${tab}: ${label}`).toEqual(value);
      // A block takes no notice of the record that it has already.
      expect(outlet.config).not.toBe(config);
    }
    const known = fields.map(([label]) => label);
    expect(
      within('.mp-fields > .columns')
        .map(labelOf)
        .filter(label => !known.includes(label)),
    ).toEqual([]);
  }
  expect(within('[role=tab]').map(({ textContent }) => textContent?.trim())).toEqual(Object.keys(tabs).filter(Boolean));
  expect(block.innerHTML).not.toBe(before);
});
