import { movePage } from './move-page';

it.each([
  // offset, pages, limit, the offset it leads to, of 57 entries
  [0, 1, 10, 10],
  [50, 1, 10, undefined],
  [10, -1, 10, 0],
  [0, -1, 10, 0],
  [15, -1, 10, 0],
  [40, 0, 25, 0],
  [50, 0, 25, 50],
])('from %i, %i pages of %i on, comes to %s', (offset, pages, limit, expected) => {
  expect(movePage({ offset, totalCount: 57 }, pages, limit)?.offset).toBe(expected);
});
