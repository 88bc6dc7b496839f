/*
 * Tests the calendar through its rendered page: layout, limits, first month, events, keyboard and
 * labels. Each test calls `draw`, which binds a calendar to a form control and records two
 * streams: what the output emits and what the control receives. The tests then click, type or
 * change inputs and compare both records with the month and days on show.
 */
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { userEvent } from 'vitest/browser';
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';

/**
 * `attributes` is template text whose names are looked up in `scope`. The limits `min` and `max`
 * are there by default but take effect only if `attributes` binds them, and entries of `scope`
 * replace them because they are spread last.
 */
function draw<S extends object>(attributes = '', scope = {} as S, start: Date | null = null) {
  const day = new FormControl(start);
  const [told, written]: unknown[][] = [[], []];
  const page = render(
    `<ostrel-calendar [formControl]="day" (onDateSelection)="told.push($event)" ${attributes} />`,
    { day, told, min: new Date(2025, 10, 10), max: new Date(2026, 3, 20), ...scope },
    { imports: [OstrelOSModule.forRoot(), ReactiveFormsModule] },
  );
  // From here on, changes such as `day.setValue()` are rendered without a call to `show`.
  page.fixture.autoDetectChanges();
  // Subscribed after the first change detection, so `written` holds only what the control receives
  // from now on.
  day.valueChanges.subscribe(value => written.push(value));
  const all = <E extends HTMLElement>(selector: string) => [...page.host.querySelectorAll<E>(selector)];
  // The year's list comes before the month's. Both elements are looked up once, whereas the arrows
  // and cells are looked up at each call.
  const [year, month] = all<HTMLSelectElement>('select');
  const arrow = (step: -1 | 1) => all<HTMLButtonElement>('button')[step < 0 ? 0 : 1];
  return {
    ...page,
    day,
    told,
    written,
    text: (selector: string) => all(selector).map(element => element.textContent!.trim()),
    shown: () => `${month.value} ${year.value}`,
    // Compares the whole text, so that '5' does not find the 15th.
    cell: (text: string) => all('.kvr-c-calendar__day').find(cell => cell.textContent === text)!,
    arrow,
    year,
    month,
    turn(step: -1 | 1) {
      arrow(step).click();
      page.show();
    },
    async pick(select: HTMLSelectElement, option: string) {
      await userEvent.selectOptions(select, option);
      page.show();
    },
  };
}

// One test fakes the date, and the others need the real one back.
afterEach(() => vi.useRealTimers());

// Months count from 0. February 2026 begins on a Sunday and has 28 days, which fill 4 rows. August
// begins on a Saturday: 6 empty cells and 31 days make 37, which need 6 rows.
it.each([
  [2026, 1, 4, ['1', '2', '3', '4', '5', '6', '7']],
  [2026, 7, 6, ['', '', '', '', '', '', '1']],
  [2026, 8, 5, ['', '', '1', '2', '3', '4', '5']],
])('lays out month %s-%s in %s weeks from Sunday on', (year, month, weeks, firstWeek) => {
  // The late limit keeps these months in reach whatever the current year is.
  const { text } = draw('[max]="max"', { max: new Date(2030, 0) }, new Date(year, month, 15));
  expect(text('tbody tr').length).toBe(weeks);
  expect(text('tbody tr:first-child td')).toEqual(firstWeek);
  expect(text('.kvr-c-calendar--selected')).toEqual(['15']);
});

it('offers only the months between its limits, and steps over the others', async () => {
  const { text, arrow, turn, shown, pick, year, month } = draw('[min]="min" [max]="max"', {}, new Date(2025, 10, 12));
  expect(text('.kvr-c-calendar__selectors-month option')).toEqual(['November', 'December']);
  // The lower limit is 10 November, so no earlier month can be reached and the 9th is the last
  // disabled day.
  expect([arrow(-1).disabled, text('.kvr-c-calendar--disabled').at(-1)]).toEqual([true, '9']);
  // Two steps lead from November over December into the next year.
  turn(1);
  turn(1);
  expect(shown()).toBe('January 2026');
  await pick(month, 'April');
  expect([shown(), arrow(1).disabled]).toEqual(['April 2026', true]);
  // April 2025 lies before the lower limit, so the first month allowed in 2025 appears instead.
  await pick(year, '2025');
  expect(shown()).toBe('November 2025');
});

// The limits run from November 2025 to April 2026. A date outside them leads to the nearer end, a
// year alone to its first month within them, and an unknown month name is ignored.
it.each([
  ['today', new Date(2026, 1, 3), '', 'February 2026'],
  ['the first month', new Date(2020, 1, 3), '', 'November 2025'],
  ['the last month', new Date(2030, 1, 3), '', 'April 2026'],
  ['a given month', new Date(2026, 1, 3), 'selectedMonth="March"', 'March 2026'],
  ['a given year', new Date(2026, 1, 3), 'selectedYear="2026"', 'January 2026'],
  ['a month that exists', new Date(2026, 1, 3), 'selectedMonth="Mars" selectedYear="2025"', 'November 2025'],
])('begins with %s', (_, now, attributes, month) => {
  // Only `Date` is faked, so timers still run. Showing a month must neither select a day nor write
  // to the control.
  vi.useFakeTimers({ now, toFake: ['Date'] });
  const { shown, text, written } = draw(`[min]="min" [max]="max" ${attributes}`);
  expect([shown(), text('.kvr-c-calendar--selected'), written]).toEqual([month, [], []]);
});

// A click emits a plain date, even when the day is already chosen. A selected day that comes into
// view emits an object with `isInternal`.
it('tells a choice of the member apart from one that came back into view', async () => {
  const { cell, turn, told, written, day, text } = draw('[min]="min" [max]="max"', {}, new Date(2026, 2, 18, 15, 30));
  const march = (date: number) => new Date(2026, 2, date);
  cell('5').click();
  cell('5').click();
  turn(1);
  expect(text('.kvr-c-calendar--selected')).toEqual([]);
  turn(-1);
  // `splice(0)` also empties the record, so that the last check sees later events only. The start
  // value had the time 15:30, but the event carries midnight.
  expect(told.splice(0)).toEqual([
    { currentDate: march(18), isInternal: true },
    march(5),
    march(5),
    { currentDate: march(5), isInternal: true },
  ]);
  // One value for each click, and one for the return to March.
  expect(written).toEqual([march(5), march(5), march(5)]);

  // Writing the chosen day again changes nothing, a day beyond the limits clears the choice, and neither emits an event.
  day.setValue(new Date(2026, 2, 5, 9));
  await expect.poll(() => text('.kvr-c-calendar--selected')).toEqual(['5']);
  day.setValue(new Date(2026, 4, 5));
  await expect.poll(() => text('.kvr-c-calendar--selected')).toEqual([]);
  expect(told).toEqual([]);
});

// The 7th and 8th exist in every month, so the result does not depend on the current date.
it('shows days that cannot be chosen, and chooses none when read-only', () => {
  const { cell, show, written } = draw('[readOnly]="readOnly" [isDateDisabled]="isOff"', {
    readOnly: false,
    isOff: (date: Date) => date.getDate() === 7,
  });
  cell('7').click();
  expect([written, cell('7').ariaDisabled]).toEqual([[], 'true']);
  show({ readOnly: true });
  cell('8').click();
  expect(written).toEqual([]);
});

it('shows a month within new limits', () => {
  const { show, shown } = draw('[min]="min" [max]="max"', {}, new Date(2026, 2, 18));
  // March 2026 is now beyond the upper limit, so the view moves to that limit's month.
  show({ min: new Date(2010, 3, 5), max: new Date(2012, 5, 5) });
  expect(shown()).toBe('June 2012');
});

// Each key starts from the day that the one before it reached. A week after 26 March is 2 April,
// and steps that would pass a limit stop at 20 April 2026 or 10 November 2025.
it('is worked by keyboard, within its limits', async () => {
  const { cell, written, told } = draw('[min]="min" [max]="max"', {}, new Date(2026, 2, 18));
  const focused = () => document.activeElement!.getAttribute('aria-label');
  cell('18').focus();
  for (const [key, day] of [
    ['{ArrowRight}', '19 March 2026'],
    ['{ArrowDown}', '26 March 2026'],
    ['{ArrowDown}', '2 April 2026'],
    ['{ArrowUp}', '26 March 2026'],
    ['{PageDown}', '20 April 2026'],
    ['{End}', '20 April 2026'],
    ['{Alt>}{PageUp}{/Alt}', '10 November 2025'],
  ]) {
    await userEvent.keyboard(key);
    // Polls, as the focus may move only after the new month is rendered.
    await expect.poll(focused).toBe(day);
  }
  // Drops the events of the moves, so that only the one from the space bar remains. The array is
  // emptied in place because the template pushes to this same one.
  told.length = 0;
  await userEvent.keyboard(' ');
  expect([written.at(-1), told]).toEqual([new Date(2025, 10, 10), [new Date(2025, 10, 10)]]);
});

it('takes translated labels only if they are complete', () => {
  vi.spyOn(console, 'log').mockReturnValue();
  // The keys run from `calendar_SUN` to `calendar_SAT`, a full set of days. Of the months, only
  // January gets a label, so the English names stay.
  const labels = Object.fromEntries(['SUN', 'MON', 'TUE', 'WED', 'THU', 'FRI', 'SAT'].map(day => [`calendar_${day}`, `${day}.`]));
  const { text } = draw('[labels]="labels" [monthsLabels]="short"', {
    labels: { ...labels, calendar_JAN: 'Januar' },
    short: ['Only one'],
  });
  expect(text('th')).toEqual(['SUN.', 'MON.', 'TUE.', 'WED.', 'THU.', 'FRI.', 'SAT.']);
  expect(text('.kvr-c-calendar__selectors-month option')[0]).toBe('January');
});
