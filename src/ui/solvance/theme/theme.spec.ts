/*
 * Tests the built-in themes as plain data first, and then the service and the directive that write
 * them onto elements. Before each test a detached element and a fresh service are made, so neither
 * the active theme nor the container carries over. Only what is written to the page's root element
 * outlasts a test, and has to be removed there.
 */
import { TestBed } from '@angular/core/testing';
import { render } from '~/testing';
import { SolvanceThemeModule } from './theme.module';
import { SolvanceThemeService } from './theme.service';
import { SOLVANCE_THEMES } from './themes';
import { SOLVANCE_LEGACY_TYPE_NAMES, SOLVANCE_TYPE_NAMES } from './type-names';
import { SolvanceTypographyService, SolvanceTypographyType } from './typography.service';

let element: HTMLElement;
let themes: SolvanceThemeService;

beforeEach(() => {
  element = document.createElement('div');
  themes = TestBed.configureTestingModule({ providers: [SolvanceThemeService] }).inject(SolvanceThemeService);
});

describe('the built-in themes', () => {
  const colorsOf = (key: string) => Object.keys(SOLVANCE_THEMES.get(key)!.colorProps);

  it.each([
    ['solvanceLight', 'solvance-light', 21, '#005A8E'],
    ['solvanceDark', 'solvance-dark', 21, '#76D3FF'],
    ['obbLight', 'obb-light', 26, '#005A8E'],
    ['veskGray', 'vesk-gray', 20, '#52575C'],
    ['vesk', 'vesk', 20, '#ea3745'],
    ['veskDark', 'vesk-dark', 20, '#f14b58'],
    ['wyq', 'wyq', 27, '#005A8E'],
  ])('%s is complete', (key, name, sizes, primary) => {
    const theme = SOLVANCE_THEMES.get(key)!;
    expect(theme.theme).toBe(name);
    // Six font stacks, and three properties for each of the 31 older type names: 6 + 93 = 99.
    expect(Object.keys(theme.typographyProps)).toHaveLength(99);
    // All themes share 20 sizes; "zero" adds one and "mega" six, which makes 26 for obbLight and
    // 27 for wyq.
    expect(Object.keys(theme.sizingProps)).toHaveLength(sizes);
    expect(theme.colorProps['--primary']).toBe(primary);
    // Points on the scale, counted from 0 at `--small`: index 3 gives 8 * 2 = 16, index 19 gives 8
    // * 18 = 144 and index 25 gives 8 * 24 = 192. "--zero" must not take part in the count, or all
    // sizes would move by a step.
    expect(theme.sizingProps['--small-4']).toBe('16px');
    expect(theme.sizingProps['--huge-5']).toBe('144px');
    expect(theme.sizingProps['--mega-6']).toBe(sizes > 25 ? '192px' : undefined);
  });

  it.each(['solvanceLight', 'solvanceDark', 'obbLight', 'vesk', 'veskDark', 'wyq'])(
    '%s has the colours of the light theme in the order that configurators show, and each state of a button',
    key => {
      const names = colorsOf(key);
      // Only the fourth and fifth gradient may be absent, and in wyq not even those.
      const mayLack = key === 'wyq' ? [] : ['--gradient-4', '--gradient-5', '--on-gradient-4', '--on-gradient-5'];
      // The expected list is the light theme's, less the permitted gaps. A missing colour, an
      // additional one or a different order all make the comparison fail.
      expect(names).toEqual(colorsOf('solvanceLight').filter(name => names.includes(name) || !mayLack.includes(name)));

      // Button colours are recognised by their hover state: `--primary-hover` loses its two dashes
      // and the six characters of "-hover" and gives "primary". Text colours and highlights end in
      // "-hover" too, and the pattern leaves them out.
      const ofButtons = names.filter(name => /^--(?!on-).*(?<!-highlight)-hover$/.test(name)).map(name => name.slice(2, -6));
      // If the pattern matched nothing, the check at the end would pass without having looked at
      // any colour.
      expect(ofButtons).toEqual(expect.arrayContaining(['primary', 'secondary-variant']));
      const states = ['', '-hover', '-focus', '-active', '-rest', '-disabled'];
      // Thirteen names for each colour: one ring, and a fill and a text colour for each of six
      // states.
      const needed = ofButtons.flatMap(color => [
        `--${color}-focus-shadow`,
        ...states.flatMap(state => [`--${color}${state}`, `--on-${color}${state}`]),
      ]);
      expect(needed.filter(name => !names.includes(name))).toEqual([]);
    },
  );

  it('define every type name', () => {
    const { typographyProps } = SOLVANCE_THEMES.get('vesk')!;
    for (const name of SOLVANCE_LEGACY_TYPE_NAMES) expect(typographyProps[`--${name}-font-size`]).toMatch(/^\d+px$/);
    expect(SOLVANCE_LEGACY_TYPE_NAMES).toHaveLength(31);
    const scale = Object.values(SolvanceTypographyType).flatMap(type =>
      Object.keys(TestBed.inject(SolvanceTypographyService).getTypographySet(type)),
    );
    // The comparison includes the order, so the type names have to be listed just as the sets
    // follow one another in the enum.
    expect(scale.filter(name => name.startsWith('--font-size-'))).toEqual(SOLVANCE_TYPE_NAMES.map(name => `--font-size-${name}`));
  });
});

describe('activating a theme', () => {
  it('writes all of its tokens and the type scale', () => {
    themes.setActiveTheme('solvanceLight', element);
    const { colorProps, typographyProps, sizingProps } = SOLVANCE_THEMES.get('solvanceLight')!;
    const tokens = Object.entries({ ...colorProps, ...typographyProps, ...sizingProps });
    // Collects the tokens that differ instead of comparing one by one, so a failure names all of
    // them.
    expect(tokens.filter(([name, value]) => element.style.getPropertyValue(name) !== value)).toEqual([]);
    // This one comes from the type scale of the typography service, the next from the theme's own
    // older type names.
    expect(element.style.getPropertyValue('--font-family-title-1')).toBe('BFC Display');
    expect(element.style.getPropertyValue('--h1-font-family')).toBe('grifo_sbold, Helvetica, Arial, sans-serif');
  });

  it('keeps what only the theme before had', () => {
    themes.setThemeContainerElement(element);
    themes.setActiveTheme('wyq');
    themes.setActiveTheme('obbLight');
    // obbLight has no `--zero`, so the value from wyq is still there.
    expect(element.style.getPropertyValue('--zero')).toBe('0px');
    expect(element.style.getPropertyValue('--secondary')).toBe('#275D38');
  });

  // Keys are case-sensitive. "constructor" would find an inherited member if the themes were
  // looked up in a plain object; a Map knows only its own entries.
  it.each(['secondary', '', 'SolvanceLight', 'constructor'])('writes nothing for the unknown key "%s"', key => {
    // The light theme counts as active from the start, although nothing has been written yet.
    expect(themes.getActiveTheme()).toBe(SOLVANCE_THEMES.get('solvanceLight'));
    themes.setActiveTheme(key, element);
    expect(themes.getActiveTheme()).toBeUndefined();
    expect(element.style).toHaveLength(0);
  });

  it('goes back to the page itself when no container is set', () => {
    themes.setThemeContainerElement(element);
    themes.restoreDefaultThemeContainerElement();
    themes.setActiveTheme('vesk');
    expect(element.style).toHaveLength(0);
    expect(document.documentElement.style.getPropertyValue('--primary')).toBe('#ea3745');
    // The root element is shared by all tests in the page, so its tokens must not stay behind.
    document.documentElement.removeAttribute('style');
  });
});

it('writes given tokens over those of the theme', () => {
  element.style.setProperty('--danger', 'red');
  // `--info` keeps its name although it is nested, whereas `size` is named after the `h1` around
  // it. The red set before has to disappear, as an empty colour clears its property.
  themes.setProps(
    element,
    { '--primary': 'teal', '--danger': '', more: { '--info': 'blue' } },
    { '--a': '', h1: { size: '9px' } },
  );
  expect(element.style.cssText).toBe('--primary: teal; --info: blue; --h1-size: 9px;');
});

it('finds the tokens of one type name', () => {
  const typography = TestBed.inject(SolvanceTypographyService);
  expect(typography.getTypography('button', 'button-2')).toEqual({
    '--font-family-button-2': 'Noto Sans',
    '--font-style-button-2': 'normal',
    '--font-weight-button-2': '600',
    '--font-size-button-2': '14px',
    '--line-height-button-2': '20px',
    '--letter-spacing-button-2': 'normal',
  });
  // A name that belongs to another type still yields six entries, each without a value; only an
  // unknown type has no set at all.
  expect(Object.values(typography.getTypography('body', 'button-1')!)).toEqual(Array(6).fill(undefined));
  expect(typography.getTypographySet('constructor')).toBeUndefined();
});

it('themes single elements by their attribute', () => {
  // The setup before each test has already injected a service, which fixes the test module. It
  // must be reset before another can be configured.
  TestBed.resetTestingModule();
  const { host, show } = render(
    '<p theme="vesk"></p><p [theme]="theme"></p><p theme="secondary"></p>',
    { theme: 'solvanceDark' },
    {
      imports: [SolvanceThemeModule],
    },
  );
  const primaries = () => [...host.querySelectorAll('p')].map(p => p.style.getPropertyValue('--primary'));
  expect(primaries()).toEqual(['#ea3745', '#76D3FF', '']);
  // Only the bound paragraph may change: each directive has a service of its own, and with it its
  // own container.
  show({ theme: 'wyq' });
  expect(primaries()).toEqual(['#ea3745', '#005A8E', '']);
});
