/*
 * Checks the shared helpers by their results: the CSS that style keys leave on an element, the
 * addresses that may be opened, what counts as page data, the number of slides, and the address
 * and headers of a request. Each row of a table runs as a test of its own.
 */
import { render } from '~/testing';
import { isSafeAddress, openOutside } from './links';
import { isModelEmpty } from './nested-page';
import { getPlatformApiContext, platformHeaders, platformUrl } from './platform';
import { entries } from './slots';
import {
  getDisplayStyles,
  getFlexBoxStyles,
  getFontStyles,
  getPositionStyles,
  getSpacingStyles,
  type DisplayStyleConfig,
  type FlexBoxStyleConfig,
  type FontStyleConfig,
  type PositionStyleConfig,
  type SpacingStyleConfig,
} from './styles';

type Styled = FontStyleConfig & SpacingStyleConfig & DisplayStyleConfig & PositionStyleConfig & FlexBoxStyleConfig;

// In the second row, 100 lacks a unit and align-items takes no space-between; neither is valid
// CSS, so neither is expected. Null and empty text set nothing.
it.each<[Styled, string]>([
  [{}, ''],
  [
    { width: '100px', height: '100', fontColor: 'red', zIndex: 3, alignItems: 'space-between' },
    'width: 100px; color: red; z-index: 3;',
  ],
  [
    { marginTop: '1px', paddingLeft: '2px', top: '3px', zIndex: null, rotate: '' },
    'margin-top: 1px; padding-left: 2px; top: 3px;',
  ],
  [
    { textOverflow: 'trim', lineClamp: 2, rotate: '45deg', textWrap: 'wrap' },
    'text-overflow: ellipsis; -webkit-box-orient: vertical; -webkit-line-clamp: 2; flex-wrap: wrap; transform: rotate(45deg);',
  ],
  [{ textOverflow: 'show', lineClamp: '2', float: 'left' }, 'float: left; -webkit-line-clamp: 2;'],
])('the style keys %j set "%s"', (config, css) => {
  const styles = {
    ...getFontStyles(config),
    ...getSpacingStyles(config),
    ...getDisplayStyles(config),
    ...getPositionStyles(config),
    ...getFlexBoxStyles(config),
  };
  const { host, show } = render<{ styles: object }>('<p [style]="styles"></p>', { styles });
  // Sorted, so that the order of the declarations doesn't matter. The final semicolon leaves an
  // empty string on both sides.
  const declarations = (text: string): string[] => text.split(/;\s*/).sort();
  const box = host.querySelector('p') as HTMLElement;
  expect(declarations(box.style.cssText)).toEqual(declarations(css));
  // Keys that are gone from the config must also clear what they had set on the same element.
  show({ styles: {} });
  expect(box.style.cssText).toBe('');
});

// The URL parser drops leading spaces and line breaks and puts the scheme in lower case, so the
// broken and capitalised spellings are refused like the plain one. Comparing the raw text would
// miss them.
it.each([
  ['tasks/list', true],
  ['https://ostrel.example/a?b=c', true],
  ['tel:+1555', true],
  ['other-app://open', true],
  ['javascript:alert(1)', false],
  [' java\nscript:alert(1)', false],
  ['JavaScript:alert(1)', false],
  ['data:text/html,<script></script>', false],
  ['vbscript:x', false],
])('%j may be opened: %s', (address, safe) => expect(isSafeAddress(address)).toBe(safe));

it('gives a page outside the app no hold of it', () => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  openOutside('https://ostrel.example', '_system');
  expect(open).toHaveBeenCalledExactlyOnceWith('https://ostrel.example', '_system', 'noopener');
});

// The check goes one level deep: an output with the key `a` counts as data although its value is
// null, while 0 and empty text don't.
it.each([
  [undefined, true],
  [{ input: {}, output: [], form: '', rate: 0 }, true],
  [{ input: {}, output: { a: null } }, false],
  [{ input: 'text' }, false],
])('the page data %j count as none: %s', (model, empty) => expect(isModelEmpty(model)).toBe(empty));

// A missing count gives one slide, and so does the text 3; a number is cut to a whole one and goes
// no lower than zero.
it.each([
  [undefined, 1],
  [null, 1],
  ['3', 1],
  [0, 0],
  [-2, 0],
  [2.7, 2],
])('a block that is to have %j slides has %i', (count, length) => expect(entries(count)).toHaveLength(length));

describe('the app tells widgets who they work for', () => {
  const forget = (): void => {
    sessionStorage.clear();
    localStorage.clear();
  };
  // Earlier tests may have left keys in the storage.
  beforeEach(forget);
  afterEach(forget);

  // `jwtPath` names the local storage key that holds the token: token leads to abc, which is sent
  // as Bearer abc. A token that already starts with Bearer gets no second prefix.
  it.each([
    [{}, {}, '/proxy/a', { 'x-kvr-app-id': '', 'x-kvr-scope': '', 'x-kvr-variation': '' }],
    [
      { jwtPath: 'token', api: 'http://back.end/api/', appId: 'care', variation: 'US:ACME' },
      { token: 'abc' },
      'http://back.end/api/proxy/a',
      { 'x-kvr-app-id': 'care', 'x-kvr-scope': 'care', 'x-kvr-variation': 'US:ACME', Authorization: 'Bearer abc' },
    ],
    [
      { jwtPath: 'token', appId: 'care', client: 'admin' },
      { token: 'Bearer abc' },
      'proxy/a',
      { 'x-kvr-app-id': 'care', 'x-kvr-scope': 'admin', 'x-kvr-variation': '', Authorization: 'Bearer abc' },
    ],
  ])('%j and %j', (session, local, url, headers) => {
    Object.entries(session).forEach(([key, value]) => sessionStorage.setItem(key, value));
    Object.entries(local).forEach(([key, value]) => localStorage.setItem(key, value));
    const context = getPlatformApiContext();
    // Without a base address the path has no leading slash, so the one in the first row is dropped
    // before comparing.
    expect(platformUrl(context, 'proxy', 'a')).toBe(url.replace(/^\//, ''));
    expect(platformHeaders(context)).toEqual(headers);
  });
});
