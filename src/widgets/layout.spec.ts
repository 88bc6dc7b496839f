import { Router } from '@angular/router';
import { NavController } from '@ionic/angular';
import { drawPage, type DrawnPage } from '~/testing/page';
import { QuarlConfigService, type Block, type BlockOptions } from '~/widget-core';
import { TestBed } from '@angular/core/testing';
import card from './card/manifest.json';
import { WidgetModule as CardModule } from './card/widget.module';
import carousel from './carousel/manifest.json';
import { WidgetModule as CarouselModule } from './carousel/widget.module';
import container from './container/manifest.json';
import { WidgetModule as ContainerModule } from './container/widget.module';
import divider from './divider/manifest.json';
import { WidgetModule as DividerModule } from './divider/widget.module';
import labelManifest from './label/manifest.json';
import { WidgetModule as LabelModule } from './label/widget.module';
import pieChart from './pie-chart/manifest.json';
import { WidgetModule as PieChartModule } from './pie-chart/widget.module';
import progressBar from './progress-bar/manifest.json';
import { WidgetModule as ProgressBarModule } from './progress-bar/widget.module';
import row from './row/manifest.json';
import { WidgetModule as RowModule } from './row/widget.module';

const widgets = {
  label: { module: LabelModule, ...labelManifest },
  container: { module: ContainerModule, ...container },
  row: { module: RowModule, ...row },
  card: { module: CardModule, ...card },
  carousel: { module: CarouselModule, ...carousel },
  divider: { module: DividerModule, ...divider },
  'pie-chart': { module: PieChartModule, ...pieChart },
  'progress-bar': { module: ProgressBarModule, ...progressBar },
};
const went = vi.fn();

function draw(type: string, options: BlockOptions, items: Block['items'], data?: unknown): DrawnPage {
  const router = { navigateByUrl: (url: string) => went('route', url) };
  const navigation = { back: () => went('back') };
  vi.spyOn(window, 'open').mockImplementation((address, target) => went(target, address));
  return drawPage(widgets, [{ id: 'block', type, options, items }], data, [
    { provide: Router, useValue: router },
    { provide: NavController, useValue: navigation },
  ]);
}

const label = (labelText: string): Block[] => [{ id: labelText, type: 'label', options: { labelText }, items: {} }];

afterEach(() => vi.restoreAllMocks());

beforeEach(() => {
  went.mockReset();
});

describe('a container', () => {
  it.each([
    [{}, undefined, undefined],
    [{ linkType: 'url' }, '', undefined],
    [{ linkType: 'url' }, 'tasks/list', ['route', 'tasks/list']],
    [{ linkType: 'url' }, `${location.origin}/tasks/list?day=1`, ['route', '/tasks/list?day=1']],
    [{ linkType: 'phone-call' }, 'tasks/list', ['route', 'tasks/list']],
    [{ isExternal: true }, 'https://a.example', ['_system', 'https://a.example']],
    [{}, 'https://a.example', ['_system', 'https://a.example']],
    [{ isExternal: true }, 'javascript:alert(1)', undefined],
    [{ linkType: 'back-button' }, 'tasks/list', ['back']],
  ])('with %j that leads to %j goes to %j', async (options, target, goal) => {
    vi.spyOn(console, 'error').mockReturnValue();
    const config = { ...options, bindings: { $main: { read: 'target' } } };
    const { find, text } = draw('container', config, { content: label('Go') }, { target });
    await expect.poll(text).toBe('Go');
    find('p').click();
    if (goal) expect(went).toHaveBeenCalledExactlyOnceWith(...goal);
    else expect(went).not.toHaveBeenCalled();
  });

  it('can be opened with the keyboard, and not while its page is edited', async () => {
    const options = { bindings: { $main: { read: "'tasks'" } } };
    const { find, text } = draw('container', options, { content: label('Go') });
    await expect.poll(text).toBe('Go');
    const enter = (): boolean => find('[role=link]').dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
    enter();
    expect(went).toHaveBeenCalledExactlyOnceWith('route', 'tasks');
    TestBed.inject(QuarlConfigService).editMode = true;
    enter();
    expect(went).toHaveBeenCalledOnce();
  });

  it.each([
    ['flex', 'flex', 'center'],
    ['block', '', ''],
  ])('with display "%s" lays its blocks out as "%s"', async (display, slotDisplay, justify) => {
    const { find, text } = draw('container', { display, justifyContent: 'center', zIndex: 2 }, { content: label('Go') });
    await expect.poll(text).toBe('Go');
    const { style } = find('quarl-slot[name=content]');
    expect([style.display, style.justifyContent]).toEqual([slotDisplay, justify]);
    expect(find('quarl-slot[name=content]').parentElement?.style.display).toBe(display);
  });
});

describe('side by side with others', () => {
  const right = (element: Element): number => Math.round(element.getBoundingClientRect().right);

  it('a hidden block has no place', async () => {
    const [one, two, gone] = ['One', 'Two', 'Gone'].flatMap(label);
    const hidden = { ...gone, options: { hideIf: 'true' } };
    const options = { display: 'flex', justifyContent: 'space-between' };
    const { find, host, text } = draw('container', options, { content: [one, two, hidden] });
    await expect.poll(text).toBe('OneTwo');
    expect(right(host.querySelectorAll('p')[1])).toBe(right(find('quarl-slot[name=content]')));
  });

  it('a carousel has what room there is', async () => {
    const slides: Block = { id: 'slides', type: 'carousel', options: { numberOfSlides: 2 }, items: {} };
    const { find, host } = draw('container', { display: 'flex' }, { content: [...label('Go'), slides] });
    await expect.poll(() => host.querySelector('.carousel-widget')).not.toBeNull();
    expect(find('.carousel-widget').offsetWidth).toBeGreaterThan(100);
    expect(right(find('.carousel-widget'))).toBe(right(find('quarl-slot[name=content]')));
  });

  it('a rule has its share of it', async () => {
    const rule: Block = { id: 'rule', type: 'divider', options: { width: '50%', align: 'right' }, items: {} };
    const { find, host } = draw('container', { display: 'flex' }, { content: [...label('Go'), rule] });
    const line = () => host.querySelector<HTMLElement>('[component-id="divider:rule"] div');
    await expect.poll(line).not.toBeNull();
    expect(line()!.offsetWidth).toBeGreaterThan(100);
    expect(right(line()!)).toBe(right(find('quarl-slot[name=content]')));
  });

  it('a ring has the middle of its share', async () => {
    const ring: Block = { id: 'ring', type: 'pie-chart', options: { width: '50%' }, items: {} };
    const { find, host } = draw('container', { display: 'flex', width: '400px' }, { content: [ring] });
    await expect.poll(() => host.querySelector('svg')).not.toBeNull();
    expect(right(find('svg')) - right(find('quarl-slot[name=content]'))).toBe(100 + 80 - 400);
  });

  it.each(['absolute', 'fixed'])('a block in the position %s is no wider than it says', async position => {
    const badge: Block = { id: 'badge', type: 'container', options: { position, width: '50%' }, items: {} };
    // With a transformation, a box is what its fixed contents refer to.
    const options = { display: 'flex', width: '400px', rotate: '0deg' };
    const { host } = draw('container', options, { content: [badge, ...label('Go')] });
    await expect.poll(() => host.querySelector<HTMLElement>('[component-id$=":badge"] div')?.offsetWidth).toBe(200);
  });

  it('two halves fill a box that itself has a share and margins', async () => {
    const halves = ['One', 'Two'].flatMap(label).map(block => ({ ...block, options: { ...block.options, width: '50%' } }));
    const options = { display: 'flex', width: '50%', marginLeft: '60px' };
    const inner: Block = { id: 'inner', type: 'container', options, items: { content: halves } };
    const { host } = draw('container', { display: 'flex', width: '400px' }, { content: [inner] });
    await expect.poll(() => [...host.querySelectorAll('p')].map(half => half.offsetWidth)).toEqual([100, 100]);
  });

  it.each([
    ['divider', undefined, 'A text', 300],
    ['progress-bar', undefined, 'A text', 300],
    ['progress-bar', '100%', 'A text', 300],
    ['progress-bar', '50%', 'A text', 200],
    ['container', '100%', 'A text', 300],
    ['progress-bar', 100, 'A text', 300],
    ['divider', 100, 'A text', 300],
    ['divider', '100px', 'A text', 100],
    ['progress-bar', undefined, 'A text that is too long for the line. '.repeat(3), 64],
  ])('a %s with the width %j leaves "%s" its room', async (type, width, text, room) => {
    const bar: Block = { id: 'bar', type, options: { width }, items: {} };
    const [words] = label(text);
    words.options = { ...words.options, lineHeight: '20px' };
    const { find, host } = draw('container', { display: 'flex', width: '400px' }, { content: [words, bar] });
    const drawn = () => host.querySelector<HTMLElement>('[component-id$=":bar"] div');
    await expect.poll(drawn).not.toBeNull();
    await expect.poll(() => host.querySelector('p')).not.toBeNull();
    const free = 400 - find('p').offsetWidth;
    expect([drawn()!.offsetWidth, text.length < 10 && find('p').offsetHeight]).toEqual([
      room === 300 ? free : room,
      text.length < 10 && 20,
    ]);
  });

  it('a bar in a column keeps its height', async () => {
    const bar: Block = { id: 'bar', type: 'progress-bar', options: {}, items: {} };
    const options = { display: 'flex', flexDirection: 'column', height: '20px' };
    const { host } = draw('container', options, { content: [...label('One'), bar, ...label('Two')] });
    await expect.poll(() => host.querySelector<HTMLElement>('.progress-bar-widget')?.offsetHeight).toBe(16);
  });
});

describe('a row', () => {
  it.each([
    [{}, ['column small-6', 'column small-6']],
    [{ numColumns: undefined }, []],
    [{ numColumns: -1 }, []],
    [{ numColumns: 3 }, ['column small-4', 'column small-4', 'column small-4']],
    [{ numColumns: '2', column1ClassProps: '', column2ClassProps: 'small-8 medium-6' }, ['column', 'column medium-6 small-8']],
    [{ numColumns: 5, column1ClassProps: null }, Array(5).fill('column small-2.4')],
  ])('of %j has the columns %j', async (options, classes) => {
    const { host } = draw('row', { ...options, horizontalAlignment: 'align-spaced', collapse: true }, {});
    await expect
      .poll(() => host.querySelector('.ostrel-row-widget')?.className)
      .toMatch(/row expanded.* align-spaced is-collapse-child/);
    expect([...host.querySelectorAll('.column')].map(({ className }) => className)).toEqual(classes);
  });

  it('scrolls over blocks that each fill it', async () => {
    const pages = ['One', 'Two'].map<Block>(id => ({
      id,
      type: 'container',
      options: { width: '100%' },
      items: { content: label(id) },
    }));
    const { find, host, text } = draw('row', { numColumns: 1, horizontalScroll: true }, { col0: pages });
    await expect.poll(text).toBe('OneTwo');
    const { offsetWidth } = find('.column > quarl-slot');
    expect([...host.querySelectorAll('p')].map(page => page.offsetWidth)).toEqual([offsetWidth, offsetWidth]);
  });

  it('draws its blocks again when a column comes back', async () => {
    const items = { col0: label('one'), col1: label('two') };
    const { text, renderer, host } = draw('row', { numColumns: 2, paddingLeft: '8px', horizontalScroll: true }, items);
    await expect.poll(text).toBe('onetwo');
    const slots = [...host.querySelectorAll<HTMLElement>('.column > quarl-slot')];
    expect(slots.map(({ className, style }) => [className, style.paddingLeft])).toEqual(
      Array(2).fill(['qrl-c-slot ostrel-row-widget__horizontal-scroll', '8px']),
    );
    const [row] = [...renderer._configManagerService['blocks']].filter(({ type }) => type === 'row');
    row.config = { numColumns: 1 };
    await expect.poll(text).toBe('one');
    row.config = { numColumns: 2 };
    await expect.poll(text).toBe('onetwo');
  });
});

describe('a card', () => {
  const items = {
    'card-header-content': label('Head'),
    'card-content': label('Body'),
    'card-footer-content': label('Foot'),
  };

  it('draws no padding, height or border without being told', async () => {
    const { text, find } = draw('card', { overflow: 'visible' }, items);
    await expect.poll(text).toBe('HeadBodyFoot');
    const { paddingTop, minHeight, borderTopStyle } = getComputedStyle(find('.solvance-card__header'));
    expect([paddingTop, ['0px', 'auto'].includes(minHeight), borderTopStyle]).toEqual(['0px', true, 'none']);
    expect(find('solvance-card').style.overflow).toBe('hidden');
  });

  it('hands on design tokens, and leaves hidden sections out with their blocks', async () => {
    const options = { headerHidden: true, contentPaddingTop: 'small-5', contentMinHeight: 'huge', width: '50%' };
    const { text, find, renderer } = draw('card', options, items);
    await expect.poll(text).toBe('BodyFoot');
    expect(find('.solvance-card__content').style.paddingTop).toBe('var(--small-5)');
    expect(find('.solvance-card__content').style.minHeight).toBe('var(--huge)');
    expect(find('solvance-card').style.width).toBe('50%');
    const [card] = [...renderer._configManagerService['blocks']].filter(({ type }) => type === 'card');
    card.config = { footerHidden: true };
    await expect.poll(text).toBe('HeadBody');
  });
});
