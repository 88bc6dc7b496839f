/*
 * Checks how typed text is read, once as a yes or no while the member types and once as its final
 * meaning. Both are asked about the same rows, because they may differ. The limits and the clock
 * are fixed, so the results do not depend on the day of the run.
 */
import {
  readTypedDate,
  type TypedDate,
  validateFormat,
  validateMonthFormat,
  validateSecondaryFormat,
  validateTypedText,
  validateYearFormat,
} from './typed-dates';

/**
 * `min` lies amid a year on purpose: `2000` passes as a year while being typed, but it means
 * January 1, 2000, which is `early`.
 */
const limits = {
  min: new Date(2000, 5, 15),
  max: new Date(2024, 11, 31),
  // Rules out a day within the limits, so `3/13/2024` is `invalid` and neither `early` nor `late`.
  isDateDisabled: (date: Date) => date.getDate() === 13,
};
const march5 = { date: new Date(2024, 2, 5) };
const [invalid, early, late] = (['invalid', 'early', 'late'] as const).map(problem => ({ problem }));

// A bare month name takes the current year, so `march` means March 2024 only under this clock.
// Only `Date` is replaced; timers run as usual.
beforeEach(() => void vi.useFakeTimers({ now: new Date(2024, 7, 1), toFake: ['Date'] }));
afterEach(() => vi.useRealTimers());

// Each row: a text, the date format, whether the text is valid while being typed, and what it means in the end.
it.each<[string, string, boolean, TypedDate]>([
  ['3/5/2024', 'M/D/YYYY', true, march5],
  ['03/05/2024', 'M/D/YYYY', true, march5],
  ['March 5, 2024', 'M/D/YYYY', true, march5],
  ['MARCH 5, 2024', 'YYYYMMDD', true, march5],
  ['3/5/2024', 'MM/DD/YYYY', false, invalid],
  ['05-mar-2024', 'DD-MMM-YYYY', true, march5],
  ['05-MAR-2024', 'DD-MMM-YYYY', true, march5],
  ['05-3-2024', 'DD-MMM-YYYY', true, march5],
  ['05-marc-2024', 'DD-MMM-YYYY', false, invalid],
  ['5.3.2024', 'D.M.YYYY', true, march5],
  ['3/5/24', 'M/D/YY', false, early],
  ['2/29/2024', 'M/D/YYYY', true, { date: new Date(2024, 1, 29) }],
  ['2/29/2023', 'M/D/YYYY', false, invalid],
  ['2/30/2024', 'M/D/YYYY', false, invalid],
  ['0/5/2024', 'M/D/YYYY', false, invalid],
  ['13/5/2024', 'M/D/YYYY', false, invalid],
  ['3/5', 'M/D/YYYY', false, invalid],
  ['3/5/202', 'M/D/YYYY', false, invalid],
  ['3/5.5/2024', 'M/D/YYYY', false, invalid],
  ['March 32, 2024', 'M/D/YYYY', false, invalid],
  ['6/14/2000', 'M/D/YYYY', false, early],
  ['6/15/2000', 'M/D/YYYY', true, { date: limits.min }],
  ['12/31/2024', 'M/D/YYYY', true, { date: limits.max }],
  ['1/1/2025', 'M/D/YYYY', false, late],
  ['3/13/2024', 'M/D/YYYY', false, invalid],
  ['march', 'M/D/YYYY', true, { month: new Date(2024, 2) }],
  ['Mar', 'M/D/YYYY', false, invalid],
  ['2010', 'M/D/YYYY', true, { month: new Date(2010, 0) }],
  ['2000', 'M/D/YYYY', true, early],
  ['1950', 'M/D/YYYY', false, early],
  [' 2010', 'M/D/YYYY', true, invalid],
  ['soon', 'M/D/YYYY', false, invalid],
])('%j by %s', (text, format, canStand, meaning) => {
  expect(validateTypedText(text, format, limits)).toBe(canStand);
  expect(readTypedDate(text, format, limits)).toEqual(meaning);
});

it.each([
  ['3/5/2024', [true, false, false, false]],
  ['March 5, 2024', [false, true, false, false]],
  ['march', [false, false, true, false]],
  ['2010', [false, false, false, true]],
])('%j is of one kind', (text, kinds) => {
  // Listed in the order of the expected flags: by the format, by the long form, as a month, as a
  // year. Just one of them accepts each text.
  const checks = [validateFormat(text, 'M/D/YYYY', limits), validateSecondaryFormat(text, limits)];
  expect([...checks, validateMonthFormat(text), validateYearFormat(text, limits)]).toEqual(kinds);
});
