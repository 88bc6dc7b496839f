import { placeTooltip } from './place-tooltip';

const box = (left: number, top: number, width: number, height: number) => ({
  left,
  top,
  width,
  height,
  right: left + width,
  bottom: top + height,
});

/** A bubble of 200 by 50 for a host of 40 by 20 in a page of 1000 by 800. */
const place = (side: string, left: number, top: number, { width = 200, height = 50, scrolled = 0 } = {}) =>
  placeTooltip(side, {
    host: box(left, top, 40, 20),
    body: box(0, -scrolled, 1000, 800 + scrolled),
    bubble: { width, height },
    windowHeight: 800,
    pageHeight: 800 + scrolled,
  });

it.each([
  // The wanted side, with the arrow at the host's middle.
  ['top', 480, 400, { side: 'top', left: 400, top: 400, arrow: { left: 100 } }],
  ['top-left', 480, 400, { side: 'top-left', left: 460, top: 400, arrow: { left: 40 } }],
  ['bottom-right', 480, 400, { side: 'bottom-right', left: 340, top: 400, arrow: { left: 160 } }],
  ['left', 480, 400, { side: 'left', left: 480, top: 385, arrow: { top: 25 } }],
  ['right', 480, 400, { side: 'right', left: 480, top: 385, arrow: { top: 25 } }],
  ['above', 480, 400, { side: 'above', left: 400, top: 400, arrow: { left: 100 } }],
  // No room there: the first side that has some.
  ['right', 900, 400, { side: 'top', left: 790, arrow: { left: 130 } }],
  ['top', 480, 20, { side: 'bottom' }],
  ['top-left', 100, 400, { side: 'top', left: 20 }],
  ['above', 480, 65, { side: 'bottom' }],
  // Held within the page, the arrow stays at the host.
  ['top', 20, 400, { left: 10, arrow: { left: 30 } }],
  ['left', 480, 5, { top: 10, arrow: { top: 5 } }],
])('%s of a host at %i, %i', (side, left, top, expected) => {
  expect(place(side, left, top)).toMatchObject(expected);
});

it('measures from the page, not from the window', () => {
  expect(place('right', 480, 400, { scrolled: 500 })).toMatchObject({ top: 885, transform: 'translateX(50px)' });
});

it('stands at the page’s edge when nothing fits', () => {
  expect(place('top', 480, 400, { width: 2000, height: 900 })).toMatchObject({ side: 'bottom-right', left: 10, top: 400 });
});
