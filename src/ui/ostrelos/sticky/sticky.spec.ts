/*
 * Checks the sticky helper on boxes whose window positions are set by hand, then the directive on
 * a page that really scrolls. The results depend on measured layout, so the elements have to be
 * attached to the document. `helper()` builds a reference, a sticky element and a renderer whose
 * style writes are counted.
 */
import { Renderer2, RendererFactory2 } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { render } from '~/testing';
import { KvrStickyHelper, type KvrStickyOptions } from './sticky-helper';
import { KvrStickyModule } from './sticky.module';

/**
 * The helper answers scroll events in an animation frame, so a test has to wait for one before it
 * looks at the result.
 */
const frame = () => new Promise(requestAnimationFrame);

/** A box at a place of the window. */
function box(top: number, bottom: number): HTMLElement {
  const element = document.createElement('div');
  document.body.append(element);
  move(element, top, bottom);
  return element;
}

function move(element: HTMLElement, top: number, bottom: number): void {
  // Fixed positioning makes the measured top and bottom equal the arguments, wherever the element
  // stands in the document. Assigning `cssText` replaces all earlier inline styles. The half pixel
  // in the width shows whether `syncWidth` keeps fractions.
  element.style.cssText = `position: fixed; left: 0; width: 200.5px; top: ${top}px; height: ${bottom - top}px`;
}

function helper(options: Partial<KvrStickyOptions> = {}) {
  const renderer: Renderer2 = TestBed.inject(RendererFactory2).createRenderer(null, null);
  const reference = box(0, 300);
  const sticky = document.createElement('div');
  sticky.append(box(0, 50));
  // A fixed child would add nothing to its parent's height; as a static one it makes the sticky
  // element 50 px high.
  (sticky.firstElementChild as HTMLElement).style.position = 'static';
  document.body.append(sticky);
  // Counts what the helper writes; `move()` sets styles directly and does not show up here.
  const write = vi.spyOn(renderer, 'setStyle');
  return {
    reference,
    sticky,
    write,
    helper: new KvrStickyHelper(renderer, { refFactory: () => reference, stickyFactory: () => sticky, ...options }),
    state: () => [sticky.style.cssText, sticky.className],
  };
}

afterEach(() => document.body.replaceChildren());

// Each row goes on from the one above. The element is 50 px high.
const places: [
  what: string,
  reference: [number, number],
  container: [number, number],
  ofReference: string,
  inContainer: string,
][] = [
  ['in its place', [0, 300], [0, 300], 'display: table;', 'display: table;'],
  [
    'scrolled past',
    [-10, 300],
    [-10, 300],
    'display: table; position: fixed; top: 0px; kvr-u-sticky',
    'display: table; position: fixed; top: 0px; kvr-u-sticky',
  ],
  [
    'at the end',
    [-260, 40],
    [-250, 50],
    'display: table; position: absolute; bottom: 0px; top: inherit; kvr-u-sticky',
    'display: table; position: absolute; bottom: 0px; kvr-u-sticky',
  ],
  ['back again', [0, 300], [0, 300], 'display: table;', 'display: table;'],
  ['in a low container', [-10, 300], [0, 49], 'display: table; position: fixed; top: 0px; kvr-u-sticky', ''],
];

it.each(['ofReference', 'inContainer'] as const)('pins the element, and leaves it at the end (%s)', mode => {
  const container = box(0, 300);
  const {
    helper: sticky,
    reference,
    state,
  } = helper({
    display: 'table',
    ...(mode === 'inContainer' && { containerFactory: () => container }),
  });
  // One helper goes through all rows, so each step also checks that the styles of the one before
  // are gone. At the end the reference's bottom is 40 and the container's exactly 50: neither
  // exceeds the height of 50, so the element is left there. In the container of 49 px it does not
  // fit and gets no styles at all, not even `display`.
  for (const [what, ofReference, inContainer, first, second] of places) {
    move(reference, ...ofReference);
    move(container, ...inContainer);
    sticky.refreshPosition();
    expect(state().join(' ').trim(), what).toBe(mode === 'ofReference' ? first : second);
  }
});

it('follows the page once a frame while somebody subscribes, then cleans up', async () => {
  const { helper: sticky, reference, state, write } = helper({ syncWidth: true });
  const scroll = async () => {
    // Three events fall into one frame: the first to be handled writes the styles, and the others
    // find them unchanged.
    for (let times = 0; times < 3; times++) window.dispatchEvent(new Event('scroll'));
    expect(write).not.toHaveBeenCalled();
    await frame();
    await frame();
    const { length } = write.mock.calls;
    write.mockClear();
    return length;
  };
  move(reference, -10, 300);
  // Without a subscriber nothing listens to the window, although the reference has already
  // scrolled past.
  expect(await scroll()).toBe(0);

  // The second round shows that the helper can be subscribed to again after it has cleaned up.
  for (let times = 0; times < 2; times++) {
    const subscriptions = [sticky.subscribe(), sticky.subscribe()];
    // The four writes are `display`, `position`, `top` and `width`; the next scroll gives the same
    // styles and writes none.
    expect(await scroll()).toBe(4);
    expect(await scroll()).toBe(0);
    // The subscribers share one source, so the first to leave must not clean up; the styles go
    // with the last.
    subscriptions[0].unsubscribe();
    expect(state()).toEqual(['display: inline-block; position: fixed; top: 0px; width: 200.5px;', 'kvr-u-sticky']);
    subscriptions[1].unsubscribe();
    expect(state()).toEqual(['', '']);
  }

  // After a position that `refreshPosition()` has set, the next scroll must still take effect.
  const subscription = sticky.subscribe();
  await scroll();
  // A top of exactly 0 still counts as in its place, so the refresh unpins the element.
  move(reference, 0, 300);
  sticky.refreshPosition();
  write.mockClear();
  move(reference, -10, 300);
  // `refreshPosition()` records the styles it sets. Were the pinned ones still on record, this
  // scroll would seem to change nothing and would write nothing.
  expect(await scroll()).toBe(4);
  subscription.unsubscribe();
});

it('makes the columns of the header as wide as those of the body', () => {
  const { host } = render(
    `<table style="width: 121px"><tbody><tr><td style="width: 50px"></td><td style="width: 71px"></td></tr></tbody></table>
     <div><div class="kvr-u-table__header-container"><b></b><b></b><b style="width: 9px"></b></div></div>`,
    {},
  );
  const body = host.querySelector('tbody')!;
  const { helper: sticky } = helper({ stickyFactory: () => host.querySelector('div')!, tbodyFactory: () => body });
  sticky.applyTableHeadWidths();
  const widths = () => [...host.querySelectorAll('b')].map(cell => parseFloat(cell.style.width));
  // The third header cell has no column in the body and keeps its own 9 px.
  expect(widths()).toEqual([50, 71, 9]);
  // Without a first row there is nothing to measure, and the header keeps the widths it has.
  body.rows[0].remove();
  sticky.applyTableHeadWidths();
  expect(widths()).toEqual([50, 71, 9]);
});

it('sticks to the top of the window while its parent is there', async () => {
  const { host, show, fixture } = render(
    `<section style="position: relative; height: 3000px">@if (on) { <b ostrel-sticky>January</b> }</section>
     <p style="height: 3000px"></p>`,
    { on: true },
    { imports: [KvrStickyModule] },
  );
  const title = host.querySelector('b')!;
  const top = () => Math.round(title.getBoundingClientRect().top);
  window.scrollTo(0, 1000);
  // Polls because the element is pinned in a later frame than the scroll.
  await expect.poll(top).toBe(0);
  window.scrollTo(0, 3500);
  // The section of 3000 px has now scrolled out above the window, and the title went with its
  // bottom edge instead of staying at 0.
  await expect.poll(top).toBeLessThan(-100);
  window.scrollTo(0, 0);
  await expect.poll(() => title.style.position).toBe('');
  show({ on: false });
  // A count of 0 also proves that the directive removed its marker, which stood beside the title
  // in the section.
  expect(host.querySelector('section')!.childElementCount).toBe(0);
  fixture.destroy();
});
