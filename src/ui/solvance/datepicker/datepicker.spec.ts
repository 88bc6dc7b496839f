/*
 * Drives the date picker through rendered templates: typed text, keys and clicks go in, and the
 * form control's value, its errors and the drawn text are compared. The tests call show() after an
 * action and before they read what it should have drawn. Focus is polled instead, as it may move
 * later than the drawing.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { userEvent } from 'vitest/browser';
import { mount, render } from '~/testing';
import { SOLVANCE_DATE_LOCALE } from '../calendar';
import { SolvanceFormFieldModule } from '../form-field';
import { SolvanceInputModule } from '../input';
import { SolvanceDatepickerModule } from './datepicker.module';

/**
 * The fixed locale keeps texts such as 03/18/2026 independent of the browser's language.
 */
const setup = {
  imports: [SolvanceDatepickerModule, SolvanceFormFieldModule, SolvanceInputModule, ReactiveFormsModule],
  providers: [{ provide: SOLVANCE_DATE_LOCALE, useValue: 'en-US' }],
};
/**
 * Date counts months from zero, so 2 is March, and march(5) is 5 March 2026 at local midnight.
 */
const march = (day: number) => new Date(2026, 2, day);
/**
 * Searches the whole document, as the open panel need not lie inside the test's host. Null stands
 * for a closed picker.
 */
const calendar = () => document.querySelector('solvance-calendar');

it('takes a typed date or one from the calendar, by keyboard alone', async () => {
  const day = new FormControl<Date | null>(march(18));
  const { host, show } = render(
    `<solvance-control>
      <input solvanceInput [solvanceDatepicker]="picker" [min]="min" [formControl]="day" />
      <solvance-datepicker-toggle [datepicker]="picker" />
    </solvance-control>
    <solvance-datepicker #picker />`,
    { day, min: march(5) },
    setup,
  );
  const input = host.querySelector('input')!;
  expect(input.value).toBe('03/18/2026');

  // The two-digit year is read as 2026. 4 March lies before the minimum of 5 March, yet the date
  // still reaches the form control, together with the error.
  await userEvent.fill(input, '3/4/26');
  expect([day.value, Object.keys(day.errors ?? {})]).toEqual([march(4), ['solvanceDateMin']]);
  // February has no 31st day. The text must not roll over to 3 March, as new Date(2026, 1, 31)
  // would, so the value becomes null with a parse error.
  await userEvent.fill(input, '2/31/2026');
  expect([day.value, Object.keys(day.errors ?? {})]).toEqual([null, ['solvanceDateParse']]);
  await userEvent.fill(input, '3/20/2026');
  expect([day.value, day.valid]).toEqual([march(20), true]);

  host.querySelector<HTMLElement>('solvance-datepicker-toggle button')!.click();
  show();
  // The next key goes to whatever has the focus, so the test first waits until the selected day
  // has it.
  await expect.poll(() => document.activeElement?.getAttribute('aria-label')).toBe('March 20, 2026');
  // One row down is one week later: 20 + 7 = 27. Enter then takes that day, closes the calendar
  // and gives the focus back to the input.
  await userEvent.keyboard('{ArrowDown}');
  show();
  await userEvent.keyboard('{Enter}');
  show();
  expect([day.value, input.value, calendar()]).toEqual([march(27), '03/27/2026', null]);
  expect(document.activeElement).toBe(input);

  // Alt with the down arrow opens the calendar from the input, which still has the focus from the
  // step before.
  await userEvent.keyboard('{Alt>}{ArrowDown}{/Alt}');
  show();
  expect(calendar()).not.toBeNull();
  await expect.poll(() => calendar()!.contains(document.activeElement)).toBe(true);
  // Escape closes without choosing, so the 27th stays.
  await userEvent.keyboard('{Escape}');
  show();
  expect([calendar(), day.value]).toEqual([null, march(27)]);
});

it('chooses a range, whose end comes after its start', async () => {
  const trip = new FormGroup({ from: new FormControl<Date | null>(null), to: new FormControl<Date | null>(null) });
  // Both dates start out null, so startAt decides that the calendar opens on March 2026. The
  // required attribute stands on the range, not on its inputs, and still has to mark the label.
  const { host, show } = render(
    `<solvance-control>
      <solvance-label>Journey</solvance-label>
      <solvance-date-range-input [formGroup]="trip" [rangePicker]="picker" required>
        <input solvanceStartDate placeholder="From" formControlName="from" />
        <input solvanceEndDate placeholder="To" formControlName="to" />
      </solvance-date-range-input>
      <solvance-datepicker-toggle [datepicker]="picker" />
    </solvance-control>
    <solvance-date-range-picker #picker [startAt]="start" />`,
    { trip, start: march(1) },
    setup,
  );
  const [from, to] = host.querySelectorAll('input');
  // Compares the whole trimmed text, so that 1 would not match 10 or 12, and searches anew at each
  // call, since a choice may redraw the cells.
  const day = (number: number) =>
    [...document.querySelectorAll<HTMLElement>('.solvance-calendar-body-cell')].find(
      cell => cell.textContent!.trim() === `${number}`,
    )!;
  const mirror = host.querySelector('.solvance-date-range-input__mirror')!;
  expect([mirror.textContent, host.querySelector('label')!.textContent]).toEqual(['From', '* Journey']);

  from.focus();
  await userEvent.keyboard('{Alt>}{ArrowDown}{/Alt}');
  show();
  // 12 becomes the start. 10 lies before it and therefore replaces it instead of ending the range.
  // 17 then completes 10 to 17 and closes the calendar.
  for (const choice of [12, 10, 17]) {
    day(choice).click();
    show();
  }
  expect(trip.value).toEqual({ from: march(10), to: march(17) });
  expect([mirror.textContent, to.value, calendar()]).toEqual(['03/10/2026', '03/17/2026', null]);

  // The start moves to the 20th, past the end on the 17th. The error is expected on the end's
  // control, though the start was edited.
  await userEvent.fill(from, '3/20/2026');
  expect(trip.controls.to.errors).toHaveProperty('solvanceDateRange');
  trip.disable();
  show();
  // Two inputs and the toggle's button make three.
  expect(host.querySelectorAll(':is(input, button):disabled').length).toBe(3);
  expect(host.querySelector('solvance-control')!.className).toContain('solvance-control--disabled');
});

it('shows its button disabled while the form disables the input, also on a screen that is seldom drawn', () => {
  // An OnPush host is not checked again just because a form control changed, so the toggle has to
  // learn of enable() without help from a binding of this template.
  @Component({
    imports: setup.imports,
    template: `
      <input [solvanceDatepicker]="picker" [formControl]="day" />
      <solvance-datepicker-toggle [datepicker]="picker" />
      <solvance-datepicker #picker />
    `,
    changeDetection: ChangeDetectionStrategy.OnPush,
  })
  class Host {
    readonly day = new FormControl({ value: null, disabled: true });
  }
  const { host, component, fixture } = mount(Host, {}, { providers: setup.providers });
  const button = host.querySelector('button')!;
  expect(button.disabled).toBe(true);
  component.day.enable();
  fixture.detectChanges();
  expect(button.disabled).toBe(false);
});

// Date objects and ISO text are shown, while unreadable text, an invalid Date and null leave the
// input blank. The control stays valid in each row: unlike typed text, a value written by the form
// raises no parse error.
it.each([
  [march(18), '03/18/2026'],
  ['2026-03-18', '03/18/2026'],
  ['soon', ''],
  [new Date(NaN), ''],
  [null, ''],
])('shows %s, as its form writes it, as "%s"', (value, text) => {
  const day = new FormControl<unknown>(value);
  const { host } = render(
    '<input [solvanceDatepicker]="picker" [formControl]="day" /><solvance-datepicker #picker />',
    { day },
    setup,
  );
  expect([host.querySelector('input')!.value, day.valid]).toEqual([text, true]);
});

// Intl may write these locales with other calendars or digits. In th-TH, for example, 2026 is the
// Buddhist year 2569.
it.each(['th-TH', 'fa-IR', 'ar-SA', 'ja-JP-u-ca-japanese'])('reads the date that it has written: %s', locale => {
  const day = new FormControl<Date | null>(march(18));
  const { host } = render(
    '<input [solvanceDatepicker]="picker" [formControl]="day" /><solvance-datepicker #picker />',
    { day },
    { ...setup, providers: [{ provide: SOLVANCE_DATE_LOCALE, useValue: locale }] },
  );
  // The event is sent without changing the text, so the directive has to parse its own output and
  // arrive at the same day.
  host.querySelector('input')!.dispatchEvent(new Event('input'));
  expect(day.value).toEqual(march(18));
});

it('takes no date from a calendar that was open when the form disabled the input', () => {
  const day = new FormControl<Date | null>(march(18));
  const { host, show } = render(
    `<input [solvanceDatepicker]="picker" [formControl]="day" />
     <solvance-datepicker-toggle [datepicker]="picker" />
     <solvance-datepicker #picker />`,
    { day },
    setup,
  );
  host.querySelector('button')!.click();
  show();
  // No show() follows here on purpose: the calendar is still drawn, and the click below lands on a
  // day that could be chosen a moment ago.
  day.disable();
  calendar()!.querySelector<HTMLElement>('[aria-label="March 20, 2026"]')!.click();
  show();
  expect([calendar(), day.value]).toEqual([null, march(18)]);
});
