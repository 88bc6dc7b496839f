import { floatBeside, keepInWindow, levelAbove } from './float-beside';

const box = (style: string, parent: HTMLElement = document.body) => {
  const element = parent.appendChild(document.createElement('div'));
  element.style.cssText = style;
  return element;
};

afterEach(() => document.body.replaceChildren());

it.each([
  ['opens below', 'top: 50px', 100, {}, 'bottom-start'],
  ['flips where there is more room', 'bottom: 50px', 100, {}, 'top-start'],
  ['scrolls in the room that is left', 'top: 50px', 5000, { flips: false }, 'bottom-start'],
  ['covers its anchor rather than leave the window', 'bottom: 20px', 5000, { flips: false }, 'bottom-start'],
  ['takes its anchor’s width', 'top: 50px; width: 300px', 100, { width: 'same' }, 'bottom-start'],
] as const)('%s', async (_, place, height, options, placement) => {
  const anchor = box(`position: fixed; left: 20px; width: 100px; height: 20px; ${place}`);
  const panel = box('max-height: var(--room); overflow: auto');
  box(`width: 200px; height: ${height}px`, panel);
  const stop = floatBeside(anchor, panel, options);
  await expect.poll(() => panel.dataset['placement']).toBe(placement);

  const { left, top, bottom, width } = panel.getBoundingClientRect();
  expect([left, width]).toEqual([20, 'width' in options ? 300 : 200]);
  expect(top).toBeGreaterThanOrEqual(8);
  expect(bottom).toBeLessThanOrEqual(innerHeight - 8);
  expect(bottom - top).toBeGreaterThanOrEqual(100);
  stop();
});

it('breaks long lines rather than leave the window', async () => {
  const anchor = box('position: fixed; top: 50px; right: 20px');
  const panel = box('max-width: 2000px');
  panel.textContent = 'A very long entry '.repeat(50);
  const stop = floatBeside(anchor, panel);
  await expect.poll(() => panel.dataset['placement']).toBeDefined();
  const { left, right } = panel.getBoundingClientRect();
  expect([left, right]).toEqual([8, innerWidth - 8]);
  stop();
});

it('is as wide as an anchor without margins, and begins where that does', async () => {
  const anchor = box('position: fixed; top: 50px; left: 0; right: 0; height: 20px');
  const panel = box('');
  const stop = floatBeside(anchor, panel, { width: 'least' });
  await expect.poll(() => panel.dataset['placement']).toBeDefined();
  const { left, right } = panel.getBoundingClientRect();
  expect([left, right]).toEqual([0, innerWidth]);
  stop();
});

it('goes out of the window with its anchor', async () => {
  const anchor = box('position: fixed; top: -400px; left: 20px; width: 100px; height: 20px');
  const panel = box('');
  box('width: 200px; height: 100px', panel);
  const stop = floatBeside(anchor, panel);
  await expect.poll(() => panel.dataset['placement']).toBeDefined();
  expect(panel.getBoundingClientRect().bottom).toBeLessThan(0);
  stop();
});

it.each([
  ['stays where it fits', 'left: 50px; top: 50px; height: 100px', 50, 50, false],
  ['comes back from the left and below', 'left: -50px; bottom: -50px; height: 100px', 8, innerHeight - 108, true],
  ['shows its beginning where it is too high', 'right: -50px; top: 100px; height: 5000px', innerWidth - 108, 8, true],
])('a panel that has its place %s', (_, style, left, top, moved) => {
  const panel = box(`position: fixed; width: 100px; ${style}`);
  keepInWindow(panel);
  const rect = panel.getBoundingClientRect();
  expect([rect.left, rect.top, panel.hasAttribute('data-moved')]).toEqual([left, top, moved]);
});

it.each([
  ['1003', '1004'],
  ['-5', '-4'],
  ['-1', ''],
  ['0', ''],
  ['auto', ''],
  ['', '8'],
])('lies above the nearest z-index: %s', (zIndex, level) => {
  const outer = box('z-index: 7');
  expect(levelAbove(box('', box(`z-index: ${zIndex}`, outer)))).toBe(level);
});
