import { fittingCount } from './fitting-count';

it.each([
  ['all of them', [50, 100, 150], 151, 3],
  ['fewer, when the last one touches the end', [50, 100, 150], 150, 2],
  ['what leaves room for the button', [50, 100, 150, 200], 170, 2],
  ['none when the first one is too long', [200, 250], 180, 0],
  ['nothing of nothing', [], 100, 0],
])('fits %s', (_, edges, rowEnd, count) => expect(fittingCount(edges, rowEnd, 40)).toBe(count));
