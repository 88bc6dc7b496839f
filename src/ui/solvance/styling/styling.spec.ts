/*
 * Checks the token helpers as plain functions and the styling directives through small rendered
 * templates. For the directives, `draw` renders a template with the whole module, and `show`
 * renders it again, with a changed scope where one is given. The checks read classes and inline
 * styles from the elements, so they pin down the `var(--…)` references and not the values behind
 * them.
 */
import { render } from '~/testing';
import { SolvanceModule } from '../solvance.module';
import { buttonColorVar, toCssVarMap } from './css-vars';
import { nextSolvanceId } from './ids';
import { SOLVANCE_SIZEABLE, type SolvanceSizeable } from './size';
import { SOLVANCE_BADGE_SIZES } from './size-tables';
import { SolvanceSpacing } from './spacing';
import { SolvanceResizeService } from './window-events.service';

/**
 * `element` is the first element of the template; tests with several elements query `host`
 * instead.
 */
const draw = <S extends object>(template: string, scope: S) => {
  const { host, show } = render(template, scope, { imports: [SolvanceModule], providers: SolvanceModule.forRoot().providers });
  return { element: host.firstElementChild as HTMLElement, host, show };
};

describe('tokens', () => {
  it('turns token names into references, once', () => {
    // A name that already starts with dashes gets no second pair: "--mine" becomes "var(--mine)",
    // while "small-3" becomes "var(--small-3)".
    expect(toCssVarMap({ ...SOLVANCE_BADGE_SIZES.medium, width: '--mine' })).toEqual({
      paddingLeft: 'var(--small-3)',
      paddingRight: 'var(--small-3)',
      height: 'var(--small-4)',
      fontSize: 'var(--helper-text-font-size)',
      fontFamily: 'var(--helper-text-font-family)',
      borderRadius: 'var(--small-5)',
      width: 'var(--mine)',
    });
    expect(toCssVarMap(SOLVANCE_BADGE_SIZES.xlarge)).toEqual({});
  });

  // The flags are spread as separate arguments behind the state, so a short list such as `[true]`
  // leaves the later ones out. An undefined state is named "rest".
  it.each([
    [undefined, [false, false, true], 'var(--primary-rest)'],
    [undefined, [false, true, true], 'var(--on-primary-rest)'],
    ['hover', [false, false, true], 'var(--primary-hover)'],
    ['focus', [true], 'var(--primary-focus-shadow)'],
    ['hover', [true, true], 'var(--on-primary-hover)'],
  ] as const)('names the colour of state %s with %j', (state, flags, expected) => {
    expect(buttonColorVar('primary', state, ...flags)).toBe(expected);
  });

  it('counts each kind for itself', () => {
    // Made-up kinds, since other tests may have used ids of the real ones.
    const ids = ['solvance-this', 'solvance-this', 'solvance-that'] as const;
    // `map` also passes the index, which must not count: the third id ends in 0, not 2, because
    // its kind is new.
    expect(ids.map(nextSolvanceId)).toEqual(['solvance-this-0', 'solvance-this-1', 'solvance-that-0']);
  });

  it('has 50 spacing steps, without s96', () => {
    const steps = Object.values(SolvanceSpacing);
    expect(steps).toHaveLength(50);
    expect([steps[0], steps[3], steps.at(-1)]).toEqual(['auto', 's4', 's192']);
    // S92 and S100 are neighbours in the list, which shows that the step between them is left out
    // and not merely renamed.
    expect(steps.indexOf(SolvanceSpacing.S100) - steps.indexOf(SolvanceSpacing.S92)).toBe(1);
  });
});

// Short and long keys mean the same, and a value keeps its letter case in the class name. Unknown
// keys and steps are dropped without an error. `constructor` is among them because every plain
// object inherits a member of that name, so a careless lookup would find it.
it.each([
  [{ mt: 's32' }, 'solvance-margin-top-s32'],
  [{ paddingX: 's16', py: 's8' }, 'solvance-padding-x-s16 solvance-padding-y-s8'],
  [{ margin: 's4', mx: 'auto' }, 'solvance-margin-s4 solvance-margin-x-auto'],
  [{ m: 'S16' }, 'solvance-margin-S16'],
  [{ mt: 's96', top: 's8', m: 'big', constructor: 's8' }, ''],
  [undefined, ''],
])('spacing %j adds "%s"', (map, expected) => {
  expect(draw('<p [solvanceSpacing]="map"></p>', { map }).element.className).toBe(expected);
});

// Both classes stand after the change. With equal selectors, the order of the rules in the sheet
// decides between them, not their order in the attribute.
it('keeps the spacing classes of earlier maps', () => {
  const { element, show } = draw('<p [solvanceSpacing]="map"></p>', { map: { pt: 's8' } });
  show({ map: { pt: 's16' } });
  expect(element.className).toBe('solvance-padding-top-s8 solvance-padding-top-s16');
});

it('sets text in a named type, or in the tokens of a name that it does not know', () => {
  const { host } = draw('<p solvanceType="body"></p><p solvanceType="h3"></p><p solvanceType="note"></p>', {});
  const [body, h3, note] = host.querySelectorAll('p');
  // "note" is in neither list of type names, so it gets no class and its tokens are set inline.
  expect([body.className, h3.className, note.className]).toEqual(['solvance-typography-body', 'solvance-h3', '']);
  expect(note.style.fontSize).toBe('var(--font-size-note)');
  expect(note.style.letterSpacing).toBe('var(--letter-spacing-note)');
});

it('paints colours, gradients and layers', () => {
  const { host } = draw(
    `<p solvanceColor="primary"></p><p solvanceGradient="gradient-2"></p><p [overlay]="{ color: 'overlay', opacity: 0 }"></p>`,
    {},
  );
  const [color, gradient, layer] = host.querySelectorAll('p');
  // A single colour name sets two properties: the background, and the text colour from the
  // matching "on-" token.
  expect([color.style.color, color.style.background]).toEqual(['var(--on-primary)', 'var(--primary)']);
  expect([gradient.style.backgroundImage, gradient.className]).toEqual(['var(--gradient-2)', 'solvance-gradient-text']);
  expect([layer.style.background, layer.style.opacity, layer.style.position]).toEqual(['var(--overlay)', '1', 'absolute']);
});

it('follows a style map that changes in place, with units and custom properties', () => {
  // The keys cover the accepted forms: a unit behind a dot, a custom property, camel case and
  // dashes.
  const styles: Record<string, string | number | null> = {
    'width.px': 20,
    '--gap': '4px',
    borderTopWidth: '1px',
    'min-width': '2px',
  };
  const { element, show } = draw('<p [solvanceStyle]="styles"></p>', { styles });
  expect(element.style.cssText).toBe('width: 20px; --gap: 4px; border-top-width: 1px; min-width: 2px;');

  delete styles['--gap'];
  // Null removes a property just as a deleted key does, so both `--gap` and the border go.
  Object.assign(styles, { 'width.px': 30, borderTopWidth: null });
  // The map is still the same object, so a comparison by reference would miss the change; the
  // directive has to look at its entries.
  show();
  expect(element.style.cssText).toBe('width: 30px; min-width: 2px;');

  show({ styles: undefined });
  expect(element.style.cssText).toBe('');
});

it('sizes the sizeable component on its element, or the one around it', () => {
  const sizes: unknown[] = [];
  // Records what it is handed, so the check also shows that each value is passed on once.
  const sizeable: SolvanceSizeable = { setSize: size => sizes.push(size) };
  const { show } = render(
    '<p><b [solvanceSize]="size"></b></p>',
    { size: 'large' },
    {
      imports: [SolvanceModule],
      providers: [{ provide: SOLVANCE_SIZEABLE, useValue: sizeable }],
    },
  );
  show({ size: 'small' });
  expect(sizes).toEqual(['large', 'small']);
});

it('switches a password between masked and plain', () => {
  const { element, show } = draw(
    '<input solvancePasswordRedaction #mask="solvancePasswordRedaction" (click)="mask.toggleMaskField()" />',
    {},
  );
  // Each round reads the type before it clicks, so the list shows the state after 0, 1 and 2
  // clicks.
  const types = [0, 1, 2].map(() => {
    const type = element.getAttribute('type');
    element.click();
    show();
    return type;
  });
  expect(types).toEqual(['password', 'text', 'password']);
});

it('gives each subscriber a window listener of its own', () => {
  const { resizeObservable$ } = new SolvanceResizeService();
  const heard: string[] = [];
  const first = resizeObservable$.subscribe(() => heard.push('first'));
  const second = resizeObservable$.subscribe(() => heard.push('second'));
  window.dispatchEvent(new Event('resize'));
  // Only the first listener may go: the second event is then heard by "second" alone, which makes
  // three entries in all.
  first.unsubscribe();
  window.dispatchEvent(new Event('resize'));
  second.unsubscribe();
  expect(heard).toEqual(['first', 'second', 'second']);
});
