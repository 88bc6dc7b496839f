/*
 * Drives the calendar in a real browser through clicks, keys and pointer events, and reads the
 * result from the rendered cells, their ARIA attributes and the emitted events. The tests of the
 * calendar go through `draw`, which mounts it with a fixed locale. The last test needs no
 * component and takes the date adapter straight from the injector.
 */
import { TestBed } from '@angular/core/testing';
import { userEvent } from 'vitest/browser';
import { mount } from '~/testing';
import { moveTo } from '~/testing/time-zone';
import { SolvanceDateRange } from './calendar-views.component';
import { SolvanceCalendarComponent } from './calendar.component';
import { SolvanceCalendarModule } from './calendar.module';
import {
  SOLVANCE_DATE_LOCALE,
  SOLVANCE_NATIVE_DATE_FORMATS,
  SolvanceDateAdapter,
  SolvanceNativeDateAdapter,
} from './date-adapter';

/**
 * Months count from 0, so 2 is March.
 */
const march = (day: number) => new Date(2026, 2, day);

/**
 * Mounts a calendar and adds helpers that query the page anew at each call, so they stay right
 * after a new rendering. The British locale fixes the first weekday and the wording of the labels,
 * whatever the machine's language.
 */
function draw(inputs: Partial<SolvanceCalendarComponent>) {
  const page = mount(SolvanceCalendarComponent, inputs, {
    imports: [SolvanceCalendarModule],
    providers: [{ provide: SOLVANCE_DATE_LOCALE, useValue: 'en-GB' }],
  });
  const all = (selector: string) => [...page.host.querySelectorAll<HTMLElement>(selector)];
  return {
    ...page,
    all,
    text: (selector: string) => all(selector).map(element => element.textContent!.trim()),
    cell: (text: string) => all('.solvance-calendar-body-cell').find(cell => cell.textContent!.trim() === text)!,
    focused: () => document.activeElement!.getAttribute('aria-label'),
    // Takes keys separated by spaces and renders after each one. The calendar moves the focus only
    // once the view has been checked, so without this the next key would go to the old cell.
    async press(keys: string) {
      for (const key of keys.split(' ')) {
        await userEvent.keyboard(key);
        page.show();
      }
    },
  };
}

it('begins a month under its weekday, with one tab stop', () => {
  const { all, text, host } = draw({ selected: march(18) });
  // March 2026 begins on a Sunday, which closes the week in Britain.
  expect(text('.solvance-calendar-table-header-day')).toEqual(['M', 'T', 'W', 'T', 'F', 'S', 'S']);
  // Sunday is the seventh column, so the first cell spans the six before it and the 1st follows
  // with no colspan.
  expect(all('tbody tr:first-child td').map(cell => cell.getAttribute('colspan'))).toEqual(['6', null]);
  expect(all('td[tabindex="0"]').map(cell => cell.getAttribute('aria-label'))).toEqual(['18 March 2026']);
  expect(host.querySelector('[aria-selected=true]')!.textContent!.trim()).toBe('18');
});

it('marks the chosen day of a month that begins at one, since the clocks skip midnight', async () => {
  // The zone has to change before the date below is built, so that its midnight is the local one.
  // In October 2023 the month began at 01:00 there, so only 16 full days and 23 hours lie between
  // its start and the 18th.
  await moveTo('America/Asuncion');
  const { host } = draw({ selected: new Date(2023, 9, 18) });
  expect(host.querySelector('[aria-selected=true]')?.textContent?.trim()).toBe('18');
});

// Two weeks after the 18th is day 32 of March, hence 1 April. End leads to the 31st, and a month
// before that is cut to 28 February, the last day there is.
it.each([
  ['{ArrowRight}', '19 March 2026'],
  ['{ArrowUp}', '11 March 2026'],
  ['{ArrowDown} {ArrowDown}', '1 April 2026'],
  ['{Home} {ArrowLeft}', '28 February 2026'],
  ['{End} {PageUp}', '28 February 2026'],
  ['{Alt>}{PageDown}{/Alt}', '18 March 2027'],
])('%s leads from 18 March 2026 to %s', async (keys, day) => {
  const { cell, press, focused } = draw({ selected: march(18) });
  cell('18').focus();
  await press(keys);
  expect(focused()).toBe(day);
});

it('leads from a month over the years to another month', async () => {
  const { component, host, press, focused, text } = draw({ selected: march(18) });
  const views: string[] = [];
  component.viewChanged.subscribe(view => views.push(view));
  // Neither `click()` nor `switchView` moves the focus into the grid, so the Tabs below have to
  // lead there. The years stand four to a row, which takes ArrowDown from 2026 to 2030.
  host.querySelector<HTMLElement>('.solvance-calendar-period-button')!.click();
  await press('{Tab} {Tab} {Tab} {Tab} {ArrowDown}');
  expect(focused()).toBe('2030');
  await press('{Enter}');
  expect(focused()).toBe('January 2030');
  expect(text('td').slice(0, 2)).toEqual(['Jan', 'Feb']);
  await press('{ArrowRight} {Enter}');
  expect(focused()).toBe('1 February 2030');
  expect(views).toEqual(['multi-year', 'year', 'month']);
});

// The 9th and the 21st lie outside the limits and the filter refuses the 12th, so of the four
// clicks only the one on the 13th emits.
it('chooses only what is allowed', async () => {
  const { component, cell, host, press } = draw({
    startAt: march(18),
    minDate: march(10),
    maxDate: march(20),
    dateFilter: day => day.getDate() !== 12,
  });
  const chosen: Date[] = [];
  component.selectedChange.subscribe(day => chosen.push(day));
  for (const day of ['9', '12', '13', '21']) cell(day).click();
  expect(chosen).toEqual([march(13)]);
  expect(['12', '13'].map(day => cell(day).getAttribute('aria-disabled'))).toEqual(['true', null]);
  // Both turning buttons are off: 10 March is not before the start of the month, and 20 March is
  // before 1 April, where the next period begins.
  expect(host.querySelectorAll('button:disabled').length).toBe(2);
  cell('18').focus();
  // A month further on lies past `maxDate`, so the setter of `activeDate` pulls the date back to
  // 20 March, which Enter then chooses.
  await press('{PageDown} {Enter}');
  expect(chosen).toEqual([march(13), march(20)]);
});

it('marks the chosen range, the one to compare with, and the one that the pointer would choose', () => {
  const { all, show, cell, text } = draw({
    selected: new SolvanceDateRange(march(10), march(12)),
    comparisonStart: march(12),
    comparisonEnd: march(14),
  });
  const days = (state: string) => text(`.solvance-calendar-body-${state}`).join();
  // The first and last day of a range carry the in-range mark as well as their own.
  expect([days('range-start'), days('in-range'), days('range-end')]).toEqual(['10', '10,11,12', '12']);
  expect([days('in-comparison-range'), days('comparison-identical')]).toEqual(['12,13,14', '12']);

  // Without an end there is no range to mark; only the pointer on the 12th gives the span a second
  // limit, shown as a preview from the 10th.
  show({ selected: new SolvanceDateRange(march(10), null) });
  expect(all('.solvance-calendar-body-in-range')).toEqual([]);
  cell('12').dispatchEvent(new MouseEvent('mouseenter'));
  show();
  expect(days('in-preview')).toBe('10,11,12');
});

// Covers the order of the locale, a two-digit year (26 becomes 2026), year first in any locale, a
// day that would roll over into March, and text without digits.
it.each([
  ['en-US', '03/07/2026', march(7)],
  ['de-DE', '7.3.26', march(7)],
  ['de-DE', '2026-03-07', march(7)],
  ['en-US', '02/30/2026', null],
  ['en-US', 'tomorrow', null],
])('in %s, %s is read as %s', (locale, text, date) => {
  const providers = [
    { provide: SolvanceDateAdapter, useClass: SolvanceNativeDateAdapter },
    { provide: SOLVANCE_DATE_LOCALE, useValue: locale },
  ];
  const adapter = TestBed.configureTestingModule({ providers }).inject(SolvanceDateAdapter);
  expect(adapter.parse(text)).toEqual(date);
  // What the adapter writes into a date input must be readable by its own `parse`, or a shown date
  // would be lost when read back.
  if (date) expect(adapter.parse(adapter.format(date, SOLVANCE_NATIVE_DATE_FORMATS.display.dateInput))).toEqual(date);
});
