/*
 * Checks the pages of several carousels, and that moving on or back visits the same pages in a
 * circle.
 */
import { nextStart, pageStarts, previousStart } from './carousel-pages';

it.each([
  // slides, seen at a time, step, first slides of the pages
  [5, 1, 1, [0, 1, 2, 3, 4]],
  [5, 2, 2, [0, 2, 3]],
  [6, 2, 2, [0, 2, 4]],
  [5, 3, 1, [0, 1, 2]],
  [2, 3, 1, [0]],
  [0, 1, 1, []],
])('%i slides, %i at a time, by steps of %i, turn page by page and round the ends', (count, visible, step, starts) => {
  const size = { count, visible, step };
  expect(pageStarts(size)).toEqual(starts);
  starts.forEach((start, page) => {
    expect(nextStart(start, size)).toBe(starts[(page + 1) % starts.length]);
    // On page 0 this reads `at(-1)`, the last page.
    expect(previousStart(start, size)).toBe(starts.at(page - 1));
  });
});
