import { floatBeside, levelAbove } from './float-beside';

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
