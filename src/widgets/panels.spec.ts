/*
 * Draws blocks in edit mode and works their settings panels as a user would, by clicks and typing.
 * The `panels` table drives the tests: it says which tabs and fields a block type has and what
 * each field should store. `open` loads a block with its panel and hands back the popup, the
 * outlet that holds the options, and the drawn page. One test then fills in every field, another
 * empties the options, and the last two cover the limit on parts and the validations of the input
 * block.
 */
import { importProvidersFrom, type Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { provideRouter } from '@angular/router';
import { provideIonicAngular } from '@ionic/angular/provide';
import { get } from 'es-toolkit/compat';
import { OstrelOSModule } from 'ostrelos-ui-components';
import { SOLVANCE_THEMES, SolvanceModule } from 'ostrelos-ui-components/experimental-solvance';
import { inject } from 'vitest';
import { drawPage, typeInto } from '~/testing/page';
import { PlatformTestingModule } from '~/testing/platform';
import {
  QUARL_CONFIG_OPTIONS,
  QuarlConfigService,
  WidgetOutletComponent,
  type BlockOptions,
  type BlockTypeConfig,
} from '~/widget-core';

/**
 * A field: its label, the key that it writes (none, where the block has no use for it) and what it writes there. A text needs no
 * value; a choice may need the text of the option, where that is not its value.
 */
type Field = [label: string, key: string, value?: unknown, option?: string];
/** The fields by tab. A panel without tabs has one group named "". */
type Panel = Record<string, Field[]>;

const sides = ['Top', 'Right', 'Bottom', 'Left'];
/**
 * Builds eight fields, from "Margin Top" with the key `marginTop` to "Padding Left" with
 * `paddingLeft`. The order matters, because a field without a value is given one by its position.
 */
const spacing: Field[] = ['margin', 'padding'].flatMap(kind =>
  sides.map((side): Field => [`${kind[0].toUpperCase()}${kind.slice(1)} ${side}`, kind + side]),
);
/**
 * No row names a value, so Font Size is given 1px and Letter Spacing 7px. Whether that is sensible
 * CSS does not matter here: the test compares what is stored, and different values reveal a field
 * that writes to its neighbour's key.
 */
const font: Field[] = [
  ['Font Size', 'fontSize'],
  ['Font Color', 'fontColor'],
  ['Font Weight', 'fontWeight'],
  ['Font Style', 'fontStyle'],
  ['Font Family', 'fontFamily'],
  ['Line Height', 'lineHeight'],
  ['Letter Spacing', 'letterSpacing'],
];
/**
 * Rows with a value of their own still count for the position: Width is the third row and gets
 * 3px, although the two before it do not use 1px and 2px.
 */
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
/**
 * The 3 of the Z-Index is a number on purpose. It is entered as text, but the comparison fails if
 * the panel stores "3" instead of 3.
 */
const position: Field[] = [
  ['Position', 'position'],
  ['Z-Index', 'zIndex', 3],
  ['Top', 'top'],
  ['Right', 'right'],
  ['Bottom', 'bottom'],
  ['Left', 'left'],
];
/**
 * "Color" becomes the label "Background Color" with the key `backgroundColor`. The card page puts
 * two headings before these rows, so there the colour gets 3px, while on the splash page it gets
 * 1px.
 */
const background = ['Color', 'Url', 'Size', 'Position', 'Repeat'].map((key): Field => [`Background ${key}`, `background${key}`]);
/**
 * The value is the text of an expression, not a boolean, and must be stored as the string "false".
 */
const condition: Field[] = [['Hide condition', 'hideIf', 'false']];

const light = SOLVANCE_THEMES.get('solvanceLight');
/**
 * The choice shows the name together with the theme's value, while only the name is stored.
 * Reading the value from the theme keeps the text right when the theme changes; if the theme were
 * not found, no option would match and the field's check would fail.
 */
const DANGER = `danger: ${light?.colorProps['--danger']}`;
const SMALL_5 = `small-5: ${light?.sizingProps['--small-5']}`;

/**
 * Gives the six fields of one part of the card. For "Header" the keys run from `headerMinHeight`
 * over `headerPaddingTop` to `headerHidden`; the labels of the paddings are the same in each part,
 * which works because fields are looked up one tab at a time.
 */
const cardSection = (name: string): Field[] => {
  const key = name.toLowerCase();
  return [
    ['MinHeight', `${key}MinHeight`, 'small-5', SMALL_5],
    ...sides.map((side): Field => [`Padding-${side.toLowerCase()}`, `${key}Padding${side}`, 'small-5', SMALL_5]),
    [`Hide Card ${name}`, `${key}Hidden`, true],
  ];
};

/** Every field of every panel. */
const panels: Record<string, Panel> = {
  accordion: {
    '': [
      ['Hide toggle', 'hideToggle', true],
      ['Toggle Position (after)', 'togglePositionAfter', true],
      ['Number of accordion-items', 'numberOfAccordionItems', 3],
    ],
  },
  avatar: {
    '': [
      ['Size', 'size', 'medium-4', 'Medium-4'],
      ['Image Url', 'imageUrl', 'picture.png'],
    ],
  },
  badge: {
    General: [
      ['Badge Text', 'badgeText'],
      ['Size', 'size', 'large', 'Large'],
      ['Color', 'color', 'danger', DANGER],
    ],
    Position: position,
  },
  button: {
    General: [
      ['Button Text', 'buttonText'],
      ['Expand', 'expand', true],
      ['Rest', 'rest', true],
      ['Type', 'type', 'inline-text', 'Inline text'],
      ['Variant', 'variant', 'text-reverse'],
      ['Size', 'size', 'large', 'Large'],
      ['Icon', 'icon', 'add'],
      ['Icon Collection', 'iconCollection', 'legacy_kvrui'],
      ['Icon Position', 'iconPosition', 'right'],
    ],
    Data: [['Disable button [Data Binding]', 'bindings.$secondary.read', 'false']],
    Display: display,
    Font: font,
    Spacing: spacing,
    Action: [
      ['Type', 'linkType', 'external-app'],
      ['Android Play Store Link (binding, string)', 'bindings.$androidPlayStoreLink.read'],
      ['iOS App Store Link (binding, string)', 'bindings.$iOSAppStoreLink.read'],
      ['iOS App Protocol (binding, string)', 'bindings.$iOSProtocol.read'],
    ],
  },
  card: {
    General: [
      ['Border-top-width', 'borderTopWidth', 'small-5', SMALL_5],
      ['Border-top-style', 'borderTopStyle', 'solid'],
      ['Border-top-color', 'borderTopColor', 'danger', DANGER],
    ],
    Spacing: spacing,
    Display: display,
    Header: cardSection('Header'),
    Content: cardSection('Content'),
    Footer: cardSection('Footer'),
  },
  'card-page': {
    '': [['Heading', 'heading'], ['Sub-Heading', 'subHeading'], ...background],
  },
  carousel: {
    '': [
      ['Pagination', 'pagination', true],
      ['Number of slides', 'numberOfSlides', 3],
    ],
  },
  composite: { Data: [['Feature id', 'featureId']], Spacing: spacing, Display: display, Condition: condition },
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
    ],
    Condition: condition,
  },
  'data-provider': { Content: [], 'API query': [['API proxy feature name', 'apiProxy', 'tasks']] },
  'data-type-label': {
    View: [
      ['Data Type', 'dataType', 'date', 'Date'],
      ['Date format ?', 'dateFormat', 'dd.MM.yyyy'],
    ],
    Databinding: [['Input', 'bindings.$main.read', '"2027-01-01"']],
    Spacing: spacing,
    Font: font,
    Display: display,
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
    Desktop: sides.map(side => [`Border ${side} Width`, `border${side}WidthDesktop`]),
    Mobile: sides.map(side => [`Border ${side} Width`, `border${side}WidthMobile`]),
    Spacing: spacing,
  },
  icon: {
    General: [
      ['Icon', 'icon', 'remove'],
      ['IconSheet', 'iconSheet', 'legacy_kvrui'],
      ['Size', 'size', 'small-4'],
      ['Color', 'color', 'danger'],
    ],
    Spacing: spacing,
    Display: display,
  },
  image: {
    Data: [
      ['Image Url [Data Binding]', 'bindings.$main.read', '"picture.png"'],
      ['Use as background image cover', 'isBackgroundCover', true],
      ['Resource provided by the platform service', 'usePlatformHeaders', true],
      ['Use company logo', 'useCompanyLogo', true],
    ],
    Spacing: spacing,
    Display: display,
    Position: position,
    // The picture's own link has other settings.
    Action: [
      ['Type', 'linkType', 'phone-call'],
      ['Phone number (binding, string)', ''],
    ],
  },
  input: {
    View: [
      ['Input Type', 'inputType', 'date', 'Date'],
      ['Label', 'label'],
      ['Placeholder', 'placeholder'],
      ['Hint', 'hintText'],
      ['Cancel text', 'cancelText'],
      ['Done text', 'doneText'],
    ],
    Databinding: [
      ['Read from write', 'bindings.$main.read.source', 'WriteModel'],
      ['Query/Transformation', 'bindings.$main.read.query', 'name'],
      ['Write Path', 'bindings.$main.write', 'form.name'],
    ],
    Validation: [
      ['Required', 'required', true],
      ['Required Error Text', 'requiredErrorText'],
    ],
    Spacing: spacing,
    Font: font,
    Display: display,
  },
  label: { Data: [['Label Text', 'labelText']], Spacing: spacing, Font: font, Display: display },
  modal: { '': [['Close Text', 'closeText']] },
  'pie-chart': {
    View: [
      ['Chart Scale', 'chartSize', 80],
      ['Line Width', 'lineWidth', 8],
      ['Data Points', 'dataPoints', 2],
      ['Filled Bar Color 1', 'dataPointsColors.0', 'red'],
      ['Filled Bar Color 2', 'dataPointsColors.1', 'green'],
    ],
    Databinding: [['Data array', 'bindings.$main.read', '[1, 2]']],
    Spacing: spacing,
    Display: display,
  },
  'progress-bar': {
    View: [
      ['Filled Bar Color', 'barColor', 'red'],
      ['Filled Bar Border Color', 'borderColor', 'green'],
      ['Filled Bar Border width', 'borderWidth'],
    ],
    Databinding: [['Filled % (0-100)', 'bindings.$main.read', '40']],
    Spacing: spacing,
    Display: display,
  },
  repeater: {
    Content: [['Item display', 'childDisplay', 'flex']],
    Binding: [['Array binding (Combined Model) ?', 'dataSource', '[1, 2]']],
    Spacing: spacing,
    Display: display,
  },
  row: {
    General: [
      ['Number of columns', 'numColumns', 3],
      ['Collapse Row', 'collapse', true],
      ['Horizontal Scroll', 'horizontalScroll', true],
      ['Horizontal Alignment', 'horizontalAlignment', 'align-spaced', 'space around'],
      ['Vertical Alignment', 'verticalAlignment', 'align-stretch', 'stretch'],
      ['Column 1 Class Props', 'column1ClassProps', 'small-2'],
      ['Column 2 Class Props', 'column2ClassProps', 'small-2'],
      ['Column 3 Class Props', 'column3ClassProps', 'small-8'],
    ],
    Spacing: spacing,
    Display: display,
  },
  selector: {
    Databinding: [
      ['Categories Query', 'bindings.$categories.read', '["Tea", "Coffee"]'],
      ['Value Query', 'bindings.$main.read', '"Tea"'],
      ['Value Write Path', 'bindings.$main.write', 'drink'],
      ['Default Filter Label', 'defaultFilterLabel'],
    ],
    Styling: [
      ['Default Tab Theme', 'defaultTheme', 'secondary'],
      ['Active Tab Theme', 'activeTheme', 'primary'],
    ],
    'Item Spacing': spacing,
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
  'splash-page': { '': background },
  text: {
    '': [
      ['Margin', 'margin'],
      ['Link color', 'linkColor'],
    ],
  },
};

/**
 * This only types `inject('blockFiles')`. The list itself has to be supplied by the test run under
 * the same key, with paths that start at the block's folder.
 */
declare module 'vitest' {
  interface ProvidedContext {
    /** All files below `src/widgets`. */
    blockFiles: string[];
  }
}

it('every panel is among these', () => {
  // A path such as "modal/configurator.module.ts" yields "modal". The comparison works both ways:
  // a panel missing from the table fails, and so does an entry whose folder has no panel.
  const files = inject('blockFiles').filter(file => file.endsWith('/configurator.module.ts'));
  expect(files.map(file => file.split('/')[0]).sort()).toEqual(Object.keys(panels).sort());
});

/** Blocks that are not visible at first: they wait for the back end, or lie in a closed dialog. */
const unseen = ['composite', 'data-provider', 'modal'];

/** Draws a block of the type in edit mode, and opens its panel. */
async function open(type: string, options: BlockOptions = {}) {
  // Every block folder must export exactly these two module names and hold a manifest. The cast
  // hides a wrong name from the compiler, which would then arrive as undefined.
  const [{ WidgetModule: module }, { ConfiguratorModule: panel }, { default: manifest }] = (await Promise.all([
    import(`./${type}/widget.module.ts`),
    import(`./${type}/configurator.module.ts`),
    import(`./${type}/manifest.json`),
  ])) as [Record<string, Type<unknown>>, Record<string, Type<unknown>>, { default: BlockTypeConfig }];
  // The page holds a single block with the given options and no nested items. The manifest is
  // spread last, so a key in it would win over `module` or `panel`.
  const page = drawPage({ [type]: { module, panel, ...manifest } }, [{ id: 'block', type, options, items: {} }], {}, [
    importProvidersFrom(PlatformTestingModule, SolvanceModule.forRoot(), OstrelOSModule.forRoot()),
    { provide: QUARL_CONFIG_OPTIONS, useValue: { enableExperimentalBindings: true } },
    provideIonicAngular(),
    provideRouter([]),
  ]);
  page.renderer.configChange.subscribe();
  // Edit mode has to be on before the wait below, which looks for the block inside its editor
  // element.
  TestBed.inject(QuarlConfigService).editMode = true;
  // The click must not come before the block has been drawn, so this waits for a first element
  // within the outlet.
  await expect.poll(() => page.host.querySelector('quarl-block-editor quarl-block-outlet > *')).not.toBeNull();
  // A click with the shift key held opens the panel. The popup is then looked up in the whole
  // document, not in the page's host, and the first one found is taken, so only one panel may be
  // open at a time.
  page.find('quarl-block-outlet').dispatchEvent(new MouseEvent('click', { shiftKey: true }));
  const outlet = page.fixture.debugElement.query(By.directive(WidgetOutletComponent)).componentInstance as WidgetOutletComponent;
  return { host: document.querySelector('.kvr-c-popup') as HTMLElement, outlet, block: page.host, fixture: page.fixture };
}

/**
 * Line breaks and runs of spaces in a template shrink to one space, so that labels can be compared
 * with the table. A field without a label gives an empty string, which the check for unknown
 * fields reports.
 */
const labelOf = (field: Element): string =>
  field.querySelector('.solvance-label, label')?.textContent?.trim().replace(/\s+/g, ' ') ?? '';

it.each(Object.entries(panels))('the panel of the %s block changes it with each field', async (type, tabs) => {
  const { host, outlet, block } = await open(type);
  // Returns a real array, since a NodeList has no `find` or `map`. The root is the popup unless
  // another is given.
  const within = <E extends HTMLElement>(selector: string, root: ParentNode = host): E[] => [
    ...root.querySelectorAll<E>(selector),
  ];
  await expect.poll(() => within('.mp-fields, [role=tab]').length).toBeGreaterThan(0);
  // Taken once the panel has appeared but before anything is entered, so a later difference stems
  // from the fields.
  const before = block.innerHTML;

  for (const [tab, fields] of Object.entries(tabs)) {
    if (tab)
      within('[role=tab]')
        .find(({ textContent }) => textContent?.trim() === tab)
        ?.click();
    // The defaults build on each other: a first row with only a label and a key gets "1px" as its
    // value and as its option text, and 80 gets the text "80". The row `['Size', 'size', 'large',
    // 'Large']` clicks "Large" and expects "large".
    for (const [index, [label, key, value = `${index + 1}px`, option = String(value)]] of fields.entries()) {
      const find = (): HTMLElement | undefined => within('.mp-fields > .columns').find(field => labelOf(field) === label);
      // The field is searched anew at each try, because an earlier entry may bring it up. The pie
      // chart shows one colour field until Data Points is 2, so that row has to stand before
      // "Filled Bar Color 2" in the table.
      await expect.poll(find, { message: `${tab}: ${label}` }).toBeDefined();
      const config = outlet.config;
      const field = find()!;
      const [input] = within<HTMLInputElement>('input, textarea', field);
      const [list] = within('solvance-select', field);
      // Lists are handled first, because a field with a list need not contain an input, and
      // `input.type` would then throw.
      if (list) {
        // The options are searched in the whole document, as an opened list need not lie within
        // the popup.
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
      // `get` follows paths, so `dataPointsColors.0` reads the first entry of a list. Order counts
      // for the input block: "Read from write" turns `read` into an object, and only then does
      // `read.query` exist. A row with an empty key just proves that the field is there and
      // changes the options.
      if (key) expect(get(outlet.config, key), `${tab}: ${label}`).toEqual(value);
      // The block must get a new object, since it ignores one that it has already.
      expect(outlet.config).not.toBe(config);
    }
    // Checked after the fields were filled in, so that fields which appeared on the way must be in
    // the table too. A tab with an empty list, such as Content of the data provider, must show no
    // fields.
    const known = fields.map(([label]) => label);
    expect(
      within('.mp-fields > .columns')
        .map(labelOf)
        .filter(label => !known.includes(label)),
    ).toEqual([]);
  }
  // Names and order of the tabs must both agree. The nameless group drops out, so a panel without
  // tabs expects an empty list.
  expect(within('[role=tab]').map(({ textContent }) => textContent?.trim())).toEqual(Object.keys(tabs).filter(Boolean));
  if (!unseen.includes(type)) expect(block.innerHTML).not.toBe(before);
});

it.each(Object.keys(panels))(
  'the %s block takes emptied options for ones that were never set, now and when it is stored',
  async type => {
    // Set before the first drawing, so that errors from both drawings count in the last check.
    const failed = vi.spyOn(console, 'error');
    const keys = Object.values(panels[type]).flatMap(fields => fields.map(([, key]) => key));
    // Only plain keys can be set directly on the options. Paths such as `bindings.$main.read` and
    // the empty key fail the pattern and are left out.
    const emptied = Object.fromEntries(keys.filter(key => /^\w+$/.test(key)).map(key => [key, null]));
    // Generated ids carry a running number that differs between two drawings of the same block.
    // Cutting it turns "solvance-select-12" into "solvance-select-", so only real differences
    // remain.
    const drawn = (block: Element): string | undefined =>
      block.querySelector('quarl-block-outlet')?.innerHTML.replace(/(?<=(cdk|solvance)-[a-z-]+)\d+/g, '');

    /** The text block loads its editor late. */
    const complete = (block: Element) => vi.waitUntil(() => type !== 'text' || block.querySelector('[contenteditable]'));

    const { block, outlet, fixture } = await open(type);
    await complete(block);
    const asNew = drawn(block);
    // The first half empties the options of a block that is already drawn. It assigns a new
    // object, because the block ignores one that it already has, and the result must equal the
    // untouched block.
    outlet.config = { ...outlet.config, ...emptied };
    fixture.detectChanges();
    expect(drawn(block)).toBe(asNew);

    // The first page has to go before `open` can set up a second one in the same test.
    TestBed.resetTestingModule();
    // The second half starts from the emptied options, as if they had been loaded from storage.
    // Here the bindings and mappings are null as well, and one list holds a null entry.
    const stored = await open(type, { ...emptied, bindings: null, mappings: null, queryMappings: [null] });
    await complete(stored.block);
    expect(drawn(stored.block)).toBe(asNew);
    // Waits for the panel too, since it must also cope with the nulls without logging an error.
    await expect.poll(() => stored.host.querySelectorAll('.mp-fields, [role=tab]').length).toBeGreaterThan(0);
    // Neither drawing the block nor opening its panel may replace the nulls with defaults.
    expect(stored.outlet.config).toMatchObject(emptied);
    expect(failed).not.toHaveBeenCalled();
  },
);

it('no panel takes a number of parts that would freeze the page', async () => {
  const { host, outlet } = await open('accordion');
  const field = await vi.waitUntil(() => host.querySelector<HTMLInputElement>('input[type=number]'));
  // Both numbers are cut to 100, in the field as text and in the options as a number. The second
  // round matters because the stored value is 100 already: the field must correct its text even
  // though the option does not change.
  for (const typed of ['333', '1003']) {
    typeInto(field, typed);
    expect([field.value, get(outlet.config, 'numberOfAccordionItems')]).toEqual(['100', 100]);
  }
});

it('the panel of the input block adds validations, and has the field show what it has written', async () => {
  // The validations start as null, not as a missing key, so the panel has to create the collection
  // when the first one is added.
  const { host, outlet } = await open('input', { bindings: { $main: { writeValidations: null } } });
  const tab = (name: string) =>
    [...host.querySelectorAll<HTMLElement>('[role=tab]')].find(({ textContent }) => textContent === name)!;
  const field = (label: string) => [...host.querySelectorAll('.mp-fields > .columns')].find(each => labelOf(each) === label);
  const type = async (label: string, text: string) =>
    typeInto((await vi.waitUntil(() => field(label))).querySelector('input')!, text);
  await vi.waitUntil(() => tab('Databinding'));
  tab('Databinding').click();
  await type('Query/Transformation', 'name');
  const readFromWrite = field('Read from write')!.querySelector('input')!;
  // Ticking the box wraps the query that was typed, "name", into an object with its source.
  // Unticking it further down must bring back the plain string, without losing the query.
  readFromWrite.click();
  expect(get(outlet.config, 'bindings.$main.read')).toEqual({ source: 'WriteModel', query: 'name' });
  readFromWrite.click();
  expect(get(outlet.config, 'bindings.$main.read')).toBe('name');

  tab('Validation').click();
  const add = await vi.waitUntil(() => host.querySelector<HTMLElement>('button[icon=add]'));
  // Two clicks in a row, with nothing entered between them, must give two separate rows.
  add.click();
  add.click();
  await type('JSONata Validation 1 - Condition', 'one');
  await type('JSONata Validation 1 - Error Text', 'First');
  await type('JSONata Validation 2 - Condition', 'two');
  const conditions = get(outlet.config, 'bindings.$main.writeValidations') as Record<string, string>;
  // The keys are made by the panel and not known here. The test relies on their sorted order being
  // the order in which the rows were added.
  const [first, second] = Object.keys(conditions).sort();
  expect([conditions[first], conditions[second]]).toEqual(['one', 'two']);
  // Error texts are stored under the same keys as their conditions. The second was never typed,
  // yet its entry must exist as an empty string.
  expect(outlet.config).toMatchObject({ validationErrorTextMap: { [first]: 'First', [second]: '' } });
});
