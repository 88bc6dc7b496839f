/*
 * Draws one layout widget at a time, such as a divider, a header or a carousel, and checks the
 * styles, sizes and events that come out of it. `draw` places a single block with a fixed id and
 * fills its slots with labels, and `box` waits for that block's outermost element, whose inline
 * styles are then compared. Several tests measure real positions or change the size of the window,
 * so they need a real browser. The window outlives a test, which is why its size is set back
 * afterwards.
 */
import { TestBed } from '@angular/core/testing';
import { drawPage, type DrawnPage } from '~/testing/page';
import { QuarlConfigService, type Block, type BlockOptions } from '~/widget-core';
import { page } from 'vitest/browser';
import accordion from './accordion/manifest.json';
import { WidgetModule as AccordionModule } from './accordion/widget.module';
import cardPage from './card-page/manifest.json';
import { WidgetModule as CardPageModule } from './card-page/widget.module';
import carousel from './carousel/manifest.json';
import { WidgetModule as CarouselModule } from './carousel/widget.module';
import divider from './divider/manifest.json';
import { WidgetModule as DividerModule } from './divider/widget.module';
import header from './header/manifest.json';
import { WidgetModule as HeaderModule } from './header/widget.module';
import { WidgetModule as LabelModule } from './label/widget.module';
import spacer from './spacer/manifest.json';
import { WidgetModule as SpacerModule } from './spacer/widget.module';
import splashPage from './splash-page/manifest.json';
import { WidgetModule as SplashPageModule } from './splash-page/widget.module';

/**
 * `label` has no manifest here; it only supplies the text in the slots, and no test listens for an
 * event from it.
 */
const widgets = {
  accordion: { module: AccordionModule, ...accordion },
  'card-page': { module: CardPageModule, ...cardPage },
  carousel: { module: CarouselModule, ...carousel },
  divider: { module: DividerModule, ...divider },
  header: { module: HeaderModule, ...header },
  label: { module: LabelModule },
  spacer: { module: SpacerModule, ...spacer },
  'splash-page': { module: SplashPageModule, ...splashPage },
};

/**
 * A slot takes a list of blocks, hence the array. The text doubles as the id, so slots drawn
 * together need different texts.
 */
const label = (labelText: string): Block[] => [{ id: labelText, type: 'label', options: { labelText }, items: {} }];

/**
 * `items` maps the name of a slot to its text. The id 'block' is relied on by the selector in
 * `box` and by the event name that the card page test expects.
 */
function draw(type: string, options: BlockOptions, items: Record<string, string> = {}): DrawnPage {
  const slots = Object.fromEntries(Object.entries(items).map(([slot, text]) => [slot, label(text)]));
  return drawPage(widgets, [{ id: 'block', type, options, items: slots }]);
}

/** The outermost element that a block draws. */
async function box({ host }: DrawnPage): Promise<HTMLElement> {
  // Matches only the end of the attribute, so whatever stands before the block's id doesn't
  // matter. The first match in document order is the outer element.
  const find = (): HTMLElement | null => host.querySelector('[component-id$=":block"] div');
  await expect.poll(find).not.toBeNull();
  return find()!;
}

// An unknown alignment such as 'middle' centres the line. Centred, a left margin of 40px is
// dropped but a bottom margin of 4px is kept, which gives '0px auto 4px' for top, sides and
// bottom. Only 'custom' makes use of a top margin here.
it.each<[BlockOptions, string]>([
  [{}, '0px auto'],
  [{ align: 'middle', marginTop: '9px' }, '0px auto'],
  [{ align: 'left', marginLeft: '16px', marginTop: '' }, '0px auto 0px 16px'],
  [{ align: 'center', marginLeft: '40px', marginBottom: '4px' }, '0px auto 4px'],
  [{ align: 'right', marginRight: '8px' }, '0px 8px 0px auto'],
  [{ align: 'custom', marginTop: '12px' }, '12px 0px 0px'],
])('a divider with %j has the margin %s', async (options, margin) => {
  const { style } = await box(draw('divider', options));
  // Inline styles keep `var(--border)` as written, so the check doesn't depend on a theme that
  // defines it.
  expect([style.margin, style.borderTopWidth, style.borderTopColor]).toEqual([margin, '1px', 'var(--border)']);
});

it('a spacer puts room and lines around its blocks', async () => {
  const drawn = draw('spacer', { margin: '8px 16px', padding: '4px', borderTopWidth: '2px' }, { spacer: 'Inside' });
  await expect.poll(drawn.text).toBe('Inside');
  const { margin, padding, borderWidth } = (await box(drawn)).style;
  // The browser gives the short form of a border width only if all four sides are set, so this
  // also shows that the sides without an option are written as 0.
  expect([margin, padding, borderWidth]).toEqual(['8px 16px', '4px', '2px 0px 0px']);
});

describe('on a phone and on a wider screen', () => {
  // Without this, the size chosen by one test would carry over into the next.
  afterEach(() => page.viewport(414, 896));

  it('a header has borders of its own', async () => {
    // 600px is the last width that counts as a phone, and 601px the first that counts as wider.
    await page.viewport(600, 800);
    const band = await box(draw('header', { borderTopWidthDesktop: '4px', borderTopWidthMobile: '', paddingLeft: '3px' }));
    expect([band.style.borderTopWidth, band.style.paddingLeft]).toEqual(['', '3px']);
    await page.viewport(601, 800);
    // `band` was looked up before the resize, so the widget has to restyle the same element rather
    // than draw a new one. The change arrives some time after the resize, hence the poll.
    await expect.poll(() => band.style.borderTopWidth).toBe('4px');
  });

  it('a card page has room of its own, and leaves the way back to its host', async () => {
    await page.viewport(600, 800);
    const drawn = draw('card-page', { heading: 'Card', subHeading: 'Yours' }, { 'card-contents': 'Inside' });
    await expect.poll(drawn.text).toBe('CardYoursInside');
    // The band has no name of its own to look for, so it is found as the `div` right after the
    // back button.
    const band = drawn.find('ostrel-app-back-button + div');
    expect(band.style.padding).toBe('var(--medium)');
    expect(band.style.backgroundImage).toBe('var(--gradient-3)');
    await page.viewport(601, 800);
    await expect.poll(() => band.style.padding).toBe('var(--medium-2)');

    // The key press below is checked by what the page was told, so the event has to be registered
    // first.
    await expect.poll(() => drawn.renderer.getRegisteredEvents()?.size).toBe(1);
    const back = page.elementLocator(drawn.host).getByRole('button', { name: 'Back' }).element();
    back.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
    // Going back is only told as an event with an empty payload.
    expect(drawn.component.events).toEqual([
      expect.objectContaining({ eventTypeUnique: 'card-page:backAction:block', payload: {} }),
    ]);
  });
});

// A colour alone takes the place of the gradient. A picture does so too, but is painted over the
// colour, which stays set beneath it.
it.each<[BlockOptions, string, string]>([
  [{}, 'var(--gradient-3)', ''],
  [{ backgroundColor: '', backgroundUrl: '' }, 'var(--gradient-3)', ''],
  [{ backgroundColor: 'red' }, '', 'red'],
  [{ backgroundColor: 'red', backgroundUrl: '/a.png' }, 'url("/a.png")', 'red'],
])('a splash page with %j is painted with "%s" on "%s"', async (options, image, color) => {
  const slots = { 'splash-bottom-contents': 'Bottom', 'splash-top-contents': 'Top' };
  const drawn = draw('splash-page', options, slots);
  // The slots are given bottom first, so the order on the page comes from the widget.
  await expect.poll(drawn.text).toBe('TopBottom');
  const { style, offsetHeight } = await box(drawn);
  expect([style.backgroundImage, style.backgroundColor]).toEqual([image, color]);
  // Two short labels wouldn't fill the window, so the page has to stretch to its height by itself.
  expect(offsetHeight).toBeGreaterThanOrEqual(innerHeight);
});

it('an accordion shows which of its items is open', async () => {
  // Slot names count from 0. The first item has a header but no content, and still has to open and
  // close.
  const slots = { 'accordion-item-header-0': 'One', 'accordion-item-header-1': 'Two', 'accordion-item-content-1': 'More' };
  const { host, text } = draw('accordion', { numberOfAccordionItems: 2 }, slots);
  await expect.poll(text).toBe('OneTwoMore');
  // Reduces an icon's address to the part after '#keyboard_arrow_': 'down' for a closed item, 'up'
  // for an open one.
  const marks = (): (string | undefined)[] =>
    [...host.querySelectorAll('use')].map(use => use.getAttribute('xlink:href')?.split('#keyboard_arrow_')[1]);
  expect(marks()).toEqual(['down', 'down']);
  const [one, two] = host.querySelectorAll<HTMLElement>('solvance-accordion-item-header');
  // The right edge of the arrow may not pass the left edge of the text, so the arrow stands before
  // the text without covering it.
  expect(one.querySelector('svg')!.getBoundingClientRect().right).toBeLessThanOrEqual(
    one.querySelector('p')!.getBoundingClientRect().left,
  );
  one.click();
  await expect.poll(marks).toEqual(['up', 'down']);
  two.click();
  // Opening the second item has closed the first.
  await expect.poll(marks).toEqual(['down', 'up']);
});

describe('a carousel', () => {
  const slots = { 'carousel-slide-0': 'One', 'carousel-slide-1': 'Two', 'carousel-slide-2': 'Three' };
  const options = { numberOfSlides: 3, pagination: true };

  it('turns to a slide by its dot and by the mouse, which then clicks nothing', async () => {
    const { host, text, find } = draw('carousel', options, slots);
    await expect.poll(text).toBe('OneTwoThree');
    const dots = [...host.querySelectorAll<HTMLElement>('.carousel-widget__dot')];
    const active = (): number => dots.findIndex(dot => dot.getAttribute('aria-current') === 'true');
    expect(active()).toBe(0);
    dots[2].click();
    await expect.poll(active).toBe(2);

    const track = find('.carousel-widget__track');
    // Gives the distance in pixels between the centre of the second slide and the centre of the
    // track, so 0 means that this slide has come to rest in the middle.
    const middle = (): number => {
      const [slide, room] = [track.children[1], track].map(element => element.getBoundingClientRect());
      return Math.abs(Math.round(slide.left + slide.width / 2 - room.left - room.width / 2));
    };
    const clicked = vi.fn();
    track.children[1].addEventListener('click', clicked);
    /** Fires a mouse event on a slide, and gives whether the browser would follow a link there. */
    const mouse = (type: string, clientX: number): boolean =>
      track.children[1].dispatchEvent(new MouseEvent(type, { clientX, bubbles: true, cancelable: true }));
    // The dot has moved the row to the last slide, index 2. Pulling 200px to the right goes back
    // by one, so index 1 is expected.
    mouse('mousedown', 100);
    mouse('mousemove', 300);
    mouse('mouseup', 300);
    // `dispatchEvent` gives false when the click was cancelled. It must also be stopped before it
    // gets to the listener on the slide, or the end of a pull would count as a click on its
    // content.
    expect(mouse('click', 300)).toBe(false);
    await expect.poll(middle).toBe(0);
    expect(active()).toBe(1);
    expect(clicked).not.toHaveBeenCalled();
    // A link can also be followed by key, without a press of the mouse before.
    expect(mouse('click', 0)).toBe(true);
    expect(clicked).toHaveBeenCalledOnce();
  });

  it('lets go of a row that was pulled beyond its end', async () => {
    const { text, find } = draw('carousel', options, slots);
    await expect.poll(text).toBe('OneTwoThree');
    const track = find('.carousel-widget__track');
    const held = (): boolean => track.matches('.carousel-widget__track--held');
    // The row still stands at its first slide, so a pull to the right has nothing to scroll to,
    // and the hold has to end all the same. `as const` keeps each pair typed as a name and a
    // number.
    for (const [type, clientX] of [
      ['mousedown', 100],
      ['mousemove', 300],
    ] as const) {
      track.dispatchEvent(new MouseEvent(type, { clientX, bubbles: true }));
    }
    expect(held()).toBe(true);
    track.dispatchEvent(new MouseEvent('mouseup', { clientX: 300, bubbles: true }));
    await expect.poll(held).toBe(false);
  });

  it('has arrows in place of touch while its page is edited', async () => {
    const { host, text, find } = draw('carousel', { ...options, pagination: false }, slots);
    await expect.poll(text).toBe('OneTwoThree');
    const arrows = () => host.querySelectorAll('.carousel-widget__arrow');
    expect(arrows()).toHaveLength(0);
    // Set after the carousel is drawn, so the widget has to follow the change while it is on the
    // page.
    TestBed.inject(QuarlConfigService).editMode = true;
    await expect.poll(arrows).toHaveLength(2);
    // Hidden overflow keeps the row from being scrolled by touch, which leaves the arrows to move
    // it.
    expect(getComputedStyle(find('.carousel-widget__track')).overflowX).toBe('hidden');
    TestBed.inject(QuarlConfigService).editMode = false;
    await expect.poll(arrows).toHaveLength(0);
  });
});
