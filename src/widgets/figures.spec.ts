/*
 * Tests widgets that present a value, a text or a picture, by drawing one at a time on a test page
 * and reading the resulting DOM and styles. Bound options take their values from the page data,
 * which a test can replace through `show`. HTTP requests wait in Angular's testing controller
 * until a test flushes them. Widgets and requests may appear late, so helpers poll for them before
 * anything is asserted.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting, type TestRequest } from '@angular/common/http/testing';
import { importProvidersFrom } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { OstrelOSModule } from 'ostrelos-ui-components';
import { drawPage, type DrawnPage } from '~/testing/page';
import type { BlockOptions } from '~/widget-core';
import { WidgetModule as AvatarModule } from './avatar/widget.module';
import { WidgetModule as BadgeModule } from './badge/widget.module';
import { WidgetModule as ImageModule } from './image/widget.module';
import { WidgetModule as PieChartModule } from './pie-chart/widget.module';
import { WidgetModule as ProgressBarModule } from './progress-bar/widget.module';
import { WidgetModule as SelectorModule } from './selector/widget.module';
import { WidgetModule as TextModule } from './text/widget.module';

/**
 * `bindings` names the entries that a block may bind in its options, such as `$main`.
 */
const widgets = {
  avatar: { module: AvatarModule },
  badge: { module: BadgeModule },
  image: { module: ImageModule, bindings: ['$main'] },
  'pie-chart': { module: PieChartModule, bindings: ['$main'] },
  'progress-bar': { module: ProgressBarModule, bindings: ['$main'] },
  selector: { module: SelectorModule, bindings: ['$categories', '$main'] },
  text: { module: TextModule },
};

const providers = [provideHttpClient(), provideHttpClientTesting(), importProvidersFrom(OstrelOSModule.forRoot())];

/**
 * Binds the main value of a widget to `value` in the page data.
 */
const main = { bindings: { $main: { read: 'value' } } };

function draw(type: string, options: BlockOptions, data?: unknown): DrawnPage {
  return drawPage(widgets, [{ id: 'block', type, options, items: {} }], data, providers);
}

/**
 * The widget may not be in the page yet when `drawPage` returns, so the element is awaited before
 * it is handed out.
 */
async function drawn<E extends HTMLElement>({ host, find }: DrawnPage, selector: string): Promise<E> {
  await expect.poll(() => host.querySelector(selector)).not.toBeNull();
  return find<E>(selector);
}

// Widths are set as CSS variables, and the pixel values of this table serve only as keys for
// `names`. An empty width means that none is set, as for 'large' and for an empty size, whereas a
// missing size gives the variable for 40px.
it.each([
  [{}, '40px'],
  [{ size: 'medium-4' }, '56px'],
  [{ size: 'large' }, ''],
  [{ size: '' }, ''],
])('an avatar with %j is %j wide', async (options, width) => {
  const names: Record<string, string> = { '40px': 'var(--medium-2)', '56px': 'var(--medium-4)' };
  const circle = await drawn(draw('avatar', options), '.ostrel-avatar-widget');
  expect(circle.style.width).toBe(names[width] ?? '');
  expect(getComputedStyle(circle).borderRadius).toBe('50%');
});

it('a badge without size and colour has none of its own either', async () => {
  const plain = await drawn(draw('badge', { badgeText: 'New', position: 'absolute', zIndex: 2 }), '.solvance-badge');
  // Browsers report a transparent background as rgba(0, 0, 0, 0), so this is a badge without a
  // colour.
  expect([plain.textContent, plain.style.height, getComputedStyle(plain).backgroundColor]).toEqual([
    'New',
    '',
    'rgba(0, 0, 0, 0)',
  ]);
  expect(plain.parentElement?.style.cssText).toBe('position: absolute; z-index: 2;');
  TestBed.resetTestingModule();
  // The selector also asks for the colour in the style, so the poll waits until that has been
  // applied.
  const full = await drawn(
    draw('badge', { badgeText: 'New', size: 'small', color: 'primary' }),
    '.solvance-badge[style*=primary]',
  );
  expect(full.style.height).not.toBe('');
});

// The value is a percentage of the width: '42' of 200px gives 84px. Zero counts as a value and 150
// is not capped, but missing, empty, negative or non-numeric input falls back to half the bar,
// 100px.
it.each([
  [0, '0px'],
  ['42', '84px'],
  [150, '300px'],
  [undefined, '100px'],
  ['', '100px'],
  [-5, '100px'],
  ['much', '100px'],
])('a progress bar of 200 px filled by %j ends at %s', async (value, width) => {
  const page = draw('progress-bar', { ...main, width: '200px', borderWidth: '2px', borderColor: 'red' }, { value });
  const bar = await drawn(page, '.progress-bar-widget__filled-bar');
  await expect.poll(() => getComputedStyle(bar).width).toBe(width);
  // The border is a box shadow, which takes no room in the layout and leaves the measured width as
  // it is.
  expect(bar.style.boxShadow).toBe('red 0px 0px 0px 2px');
});

describe('a pie chart', () => {
  const chart = { ...main, chartSize: 100, lineWidth: 10, dataPoints: 3, dataPointsColors: ['red', 'green', 'orange'] };
  // Reads the arcs back as percentages. The dash array holds the whole length and the offset the
  // part that is not drawn: an offset of 70% of the length means an arc of 100 - 70 = 30.
  const arcs = ({ host }: DrawnPage) =>
    [...host.querySelectorAll('circle')].map(circle => {
      const length = Number(circle.getAttribute('stroke-dasharray'));
      return [circle.getAttribute('stroke'), Math.round(100 - (100 * Number(circle.getAttribute('stroke-dashoffset'))) / length)];
    });

  // Arcs run up to the sum of the values so far and the longest comes first, so that the shorter
  // ones are painted over it: 30, 50 and 20 give 100, 80 and 30. A fourth value is ignored with
  // three data points, and arcs without a colour of their own turn blue. A single number is a list
  // of one and fills the circle. A sum of zero, a value that is no number or a missing count draws
  // nothing.
  it.each([
    [
      [30, 50, 20],
      {},
      [
        ['orange', 100],
        ['green', 80],
        ['red', 30],
      ],
    ],
    [
      [30, 50, 20, 900],
      { dataPointsColors: ['pink'] },
      [
        ['pink', 100],
        ['blue', 80],
        ['blue', 30],
      ],
    ],
    [7, { dataPointsColors: undefined }, [['blue', 100]]],
    [[30, 50], { dataPoints: null }, []],
    [[0, 0], {}, []],
    [[1, 'many'], {}, []],
    [undefined, {}, []],
  ])('of %j with %j', async (value, options, expected) => {
    const page = draw('pie-chart', { ...chart, ...options }, { value });
    const svg = await drawn(page, 'svg');
    // The size of 100 and the line width of 10 add up to 110, which leaves room for the half of
    // the stroke that lies outside the circle on either side.
    expect(svg.getAttribute('viewBox')).toBe('0 0 110 110');
    await expect.poll(() => arcs(page)).toEqual(expected);
    if (Array.isArray(value)) expect(page.fixture.componentInstance.data).toEqual({ value });
  });
});

describe('a selector', () => {
  // The choice is read from `chosen` but written to `topic`, so what the widget writes does not
  // come back as its own bound value.
  const bindings = { $categories: { read: 'topics' }, $main: { read: 'chosen', write: 'topic' } };
  const chips = ({ host }: DrawnPage) => [...host.querySelectorAll('ostrel-chip')].map(chip => chip.textContent);

  // A single text is offered like a list of one. Elements without a label are shown as text, an
  // object as its JSON. The default chip comes first and is the pressed one as long as nothing is
  // chosen.
  it.each([
    [undefined, ['All']],
    ['Cardiology', ['All', 'Cardiology']],
    [
      [{ label: 'A', value: 1 }, { value: 3 }, 5, true, null],
      ['All', 'A', '{"value":3}', '5', 'true', 'null'],
    ],
  ])('offers %j', async (topics, labels) => {
    const page = draw('selector', { defaultFilterLabel: 'All', bindings }, { topics });
    await expect.poll(() => chips(page)).toEqual(labels);
    expect(page.host.querySelector('[aria-pressed=true]')?.textContent).toBe('All');
  });

  it('writes what is chosen, by tap or key, and null when it is chosen again', async () => {
    const page = draw('selector', { defaultFilterLabel: 'All', activeTheme: 'primary', bindings }, { topics: ['a', 'b'] });
    await expect.poll(() => chips(page)).toHaveLength(3);
    const chip = (index: number) => page.host.querySelectorAll<HTMLElement>('ostrel-chip')[index];
    // The page collects what widgets write, and the last entry is the current choice.
    const topic = () => page.fixture.componentInstance.written.at(-1);
    chip(1).click();
    await expect.poll(topic).toEqual({ topic: 'a' });
    await expect.poll(() => chip(1).querySelector('.kvr-t-chip--primary')).not.toBeNull();
    chip(2).dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
    await expect.poll(topic).toEqual({ topic: 'b' });
    // Tapping the chosen chip again takes the choice back: null is written, and the default chip
    // is pressed once more.
    chip(2).click();
    await expect.poll(topic).toEqual({ topic: null });
    expect(chip(0).getAttribute('aria-pressed')).toBe('true');
  });

  it('gives up a choice that is no longer offered', async () => {
    const page = draw('selector', { bindings }, { topics: ['a', 'b'], chosen: 'b' });
    await expect.poll(() => page.host.querySelector('[aria-pressed=true]')?.textContent).toBe('b');
    // 'b' is still the bound choice but no longer among the topics. The widget has to write null
    // by itself, without a tap.
    page.show({ data: { topics: ['a'], chosen: 'b' } });
    await expect.poll(() => page.fixture.componentInstance.written.at(-1)).toEqual({ topic: null });
  });
});

it('a text keeps its classes and styles, gets its margin, and loses what runs', async () => {
  const text =
    '<h2 class="brand-typography-h2">News</h2><p style="color: red">Red</p><ul><li>One</li></ul><img src="x" onerror="alert(1)"><script>alert(1)</script>';
  const content = await drawn(draw('text', { text, margin: '8px', linkColor: 'green' }), '.ostrel-text-widget__content');
  // The margin is added to the heading, whose class survives, but not to the list item checked
  // below. The inline colour of the paragraph stays, while the event handler and the script are
  // removed.
  expect(content.querySelector('h2')?.outerHTML).toBe('<h2 class="brand-typography-h2" style="margin: 8px;">News</h2>');
  expect(content.querySelector('p')?.style.color).toBe('red');
  expect(content.querySelector('li')?.getAttribute('style')).toBeNull();
  expect(content.innerHTML).not.toMatch(/onerror|script/);
  // The link colour is passed on by redefining `--primary` for the content element, so it holds
  // for what is inside and not for the rest of the page.
  expect(content.style.getPropertyValue('--primary')).toBe('green');
});

describe('an image', () => {
  const api = 'https://care.example/api';
  beforeEach(() => {
    // The widget takes its surroundings from these entries: `api` is put in front of relative
    // addresses, `variation` goes out as a header, and `jwtPath` names the localStorage key that
    // holds the token.
    Object.entries({ api, appId: 'care', variation: 'US:ACME', jwtPath: 'token' }).forEach(pair =>
      sessionStorage.setItem(...pair),
    );
    localStorage.setItem('token', 'secret');
  });
  afterEach(() => {
    sessionStorage.clear();
    localStorage.removeItem('token');
  });

  // `match` takes the requests it returns out of the controller. A request is therefore seen once,
  // and a later call finds only those made since.
  const requests = (): TestRequest[] => TestBed.inject(HttpTestingController).match(() => true);
  // The result is kept during the poll, because a second look would no longer find the request.
  async function asked(): Promise<TestRequest> {
    let found: TestRequest[] = [];
    await expect.poll(() => (found = requests()).length).toBe(1);
    return found[0];
  }
  const source = ({ host }: DrawnPage) => host.querySelector('img')?.getAttribute('src');

  it('shows the bound address, once there is one, and stays with it', async () => {
    const page = draw('image', { ...main, actionUrl: '/news' }, { value: '' });
    await drawn(page, 'a[href="/news"] img');
    page.show({ data: { value: 'data:,one' } });
    await expect.poll(() => source(page)).toBe('data:,one');
    // The first address that is not empty is final. A later one must not replace the picture
    // already shown.
    page.show({ data: { value: 'data:,two' } });
    expect(source(page)).toBe('data:,one');
  });

  // A relative path is completed with the address of the back end and sent with the token. A full
  // address elsewhere is fetched without the token, though the variation header goes along.
  it.each([
    ['/pictures/1', `${api}/pictures/1`, 'Bearer secret'],
    ['https://elsewhere.example/1', 'https://elsewhere.example/1', null],
  ])('fetches %s for members, with the token for the back end alone', async (value, url, token) => {
    const page = draw('image', { ...main, usePlatformHeaders: true }, { value });
    // `flush` is bound to its request, since it would lose `this` when taken out of the object.
    const { request, flush } = await asked().then(test => ({ request: test.request, flush: test.flush.bind(test) }));
    expect([request.url, request.headers.get('Authorization'), request.headers.get('x-kvr-variation')]).toEqual([
      url,
      token,
      'US:ACME',
    ]);
    flush(new Blob(['picture']));
    await expect.poll(() => source(page)).toMatch(/^blob:/);
  });

  // The second attempt carries the token that was stored in the meantime, but again only when it
  // goes to the back end.
  it.each([
    ['/pictures/1', 'Bearer back again'],
    ['https://elsewhere.example/1', null],
  ])('asks once more for %s when it was refused without a token', async (value, token) => {
    vi.spyOn(console, 'error').mockReturnValue();
    localStorage.removeItem('token');
    draw('image', { ...main, usePlatformHeaders: true }, { value });
    const refused = { status: 401, statusText: 'Unauthorized' };
    (await asked()).flush(null, refused);
    localStorage.setItem('token', 'back again');
    const second = await asked();
    expect(second.request.headers.get('Authorization')).toBe(token);
    second.flush(null, refused);
    // After the second refusal there may be no third attempt. The pause gives one the time to
    // appear before the list is checked.
    await new Promise(resolve => setTimeout(resolve, 500));
    expect(requests()).toEqual([]);
  });

  // The thumbnail is preferred to the full picture, and its address is sent as an encoded
  // parameter, with %2F for the slash. Without a file, the request for the dimensions remains the
  // only one.
  it.each([
    [{ url: '/big.png', formats: { thumbnail: { url: '/small.png' } } }, '%2Fsmall.png'],
    [{ url: '/big.png' }, '%2Fbig.png'],
    [undefined, undefined],
  ])('finds the logo of a company with the file %j', async (file, path) => {
    const page = draw('image', { useCompanyLogo: true });
    const dimensions = await asked();
    expect(dimensions.request.url).toBe(`${api}/views/dimensions`);
    dimensions.flush({ company: { file } });
    if (!path) return expect(requests()).toEqual([]);
    const logo = await asked();
    expect(logo.request.url).toBe(`${api}/image/strapi?url=${path}`);
    logo.flush(new Blob(['logo']));
    await expect.poll(() => source(page)).toMatch(/^blob:/);
  });

  it('keeps the request of a cover through redraws, and asks again after a failure', async () => {
    const complaint = vi.spyOn(console, 'error').mockImplementation(() => undefined);
    const options = { ...main, isBackgroundCover: true, usePlatformHeaders: true, backgroundColor: 'red' };
    const page = draw('image', options, { value: '/cover', other: 1 });
    const first = await asked();
    page.show({ data: { value: '/cover', other: 2 } });
    // Only `other` has changed, so the pending request must go on and no second one may start. The
    // count is 0 because `asked` has already taken the first out of the controller.
    expect([first.cancelled, requests().length]).toEqual([false, 0]);
    first.flush(null, { status: 500, statusText: 'broken' });
    expect(complaint).toHaveBeenCalledWith('Http error', expect.anything());

    // The failed request must not block the widget: a new address leads to a new request.
    page.show({ data: { value: '/other' } });
    (await asked()).flush(new Blob(['cover']));
    const box = page.find('.ostrel-image-widget');
    await expect.poll(() => box.style.backgroundImage).toMatch(/^url\("blob:/);
    // A cover is drawn as a background of the box, so there is no img element and `source` yields
    // undefined.
    expect([box.style.backgroundColor, box.style.backgroundSize, source(page)]).toEqual(['red', 'cover', undefined]);
  });
});
