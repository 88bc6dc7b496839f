/*
 * Drives the datepicker in a browser, through a form control and through clicks and keys. `draw`
 * renders one picker and returns functions that look up its parts afresh at each call, since the
 * calendar comes and goes. What the picker emits gathers in `heard`, and what its control takes on
 * gathers in `written`. Opening and closing are polled for, because the page may change only after
 * the action that causes it.
 */
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { userEvent } from 'vitest/browser';
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';

/**
 * Midnight UTC of a day in March 2024: `march(5)` is `2024-03-05T00:00:00.000Z`.
 */
const march = (day: number) => `2024-03-${`${day}`.padStart(2, '0')}T00:00:00.000Z`;

/**
 * Puts `attributes` into the template as they stand, so any name they bind, such as `isOff`, must
 * come in through `scope`.
 */
function draw<S extends object>(attributes: string, value: unknown = null, scope = {} as S) {
  const day = new FormControl(value);
  const [heard, written]: unknown[][] = [[], []];
  const page = render(
    `<ostrel-datepicker [formControl]="day" max="2030-12-31" ${attributes}
       (onChange)="heard.push('change')" (onPush)="heard.push('push')" (onClose)="heard.push($event)" />`,
    { day, heard, ...scope },
    { imports: [OstrelOSModule.forRoot(), ReactiveFormsModule] },
  );
  // Without this, a click or a key would change the component but not the page that the polls look
  // at.
  page.fixture.autoDetectChanges();
  // Subscribed after the first rendering, so the starting value is not recorded. A `setValue` by a
  // test is recorded just like a value from the picker.
  day.valueChanges.subscribe(value => written.push(value));
  const find = <E extends HTMLElement>(selector: string) => document.querySelector<E>(selector);
  return {
    ...page,
    day,
    written,
    find,
    // Returns the events since the last call and empties the list in place. The template pushes to
    // this same array, so it must not be replaced by a new one.
    said: () => heard.splice(0),
    calendar: () => find('ostrel-calendar'),
    opener: () => find('[aria-haspopup]')!,
    shown: () => find('.kvr-c-datepicker__input-date')!.textContent!.trim(),
    text: () => find<HTMLInputElement>('.kvr-c-datepicker__key-in')!,
    message: () => find('.kvr-c-datepicker__input-invalid-date-msg')?.textContent,
    // Joins the values of the calendar's lists, for example `2025,January`.
    month: () => [...document.querySelectorAll<HTMLSelectElement>('ostrel-calendar select')].map(({ value }) => value).join(),
    selected: () => find('.kvr-c-calendar--selected')?.textContent!.trim(),
    // Compares the whole text, so `1` does not find `12`. The result is undefined while no
    // calendar is drawn, despite the type.
    cell: (text: string) =>
      [...document.querySelectorAll<HTMLElement>('.kvr-c-calendar__day')].find(cell => cell.textContent === text)!,
  };
}

// Each row: the value written, the text shown, and what the picker writes back at once. The second
// value is 23:00 UTC on March 4, hence `3/4/2024`. Complete timestamps stay as they are, while
// other readable forms are rewritten and unreadable ones become `null`.
it.each([
  [march(5), '3/5/2024', []],
  ['2024-03-05T01:00:00.123+02:00', '3/4/2024', []],
  ['0001-01-01T00:00:00.000Z', '1/1/0001', []],
  ['2024-03-05', '3/5/2024', [march(5)]],
  [new Date(2024, 2, 5, 14, 30), '3/5/2024', ['2024-03-05T14:30:00.000Z']],
  ['soon', 'MM/DD/YYYY', [null]],
  ['2024-13-45', 'MM/DD/YYYY', [null]],
  ['2024-13', 'MM/DD/YYYY', [null]],
  ['2024-03', '3/1/2024', [march(1)]],
  [new Date(2024, 2, 5).getTime(), '3/5/2024', [march(5)]],
  ['2024-02-30T00:00:00.000Z', 'MM/DD/YYYY', [null]],
  [null, 'MM/DD/YYYY', []],
])('reads %s as %s, and tells its form no more than it must know', (value, text, answers) => {
  // Starts from a real date, so that the placeholder in the unreadable rows proves that the old
  // text went away.
  const { day, written, shown, fixture } = draw('', march(1));
  day.setValue(value);
  fixture.detectChanges();
  expect(shown()).toBe(text);
  // The picker answers while `setValue` is still running, so its answer is heard first and the
  // outer call then reports the control's final value. For `2024-03-05` that makes `march(5)`
  // twice; for `null` it is a single `null`.
  expect(written).toEqual([...answers, day.value]);
  expect(day.touched).toBe(false);
});

it('opens its calendar at the date, and closes it by a click elsewhere', async () => {
  const { opener, selected, calendar, cell, day, said, shown } = draw('', march(5));
  opener().click();
  await expect.poll(selected).toBe('5');
  // Empties the list, so that the next check hears only what the choice itself causes.
  expect(said()).toEqual(['change', 'push']);
  cell('12').click();
  await expect.poll(shown).toBe('3/12/2024');
  expect([day.value, day.touched, said()]).toEqual([march(12), true, ['change', 'push']]);
  // Without `closeOnSelect` a choice leaves the calendar open.
  expect(calendar()).not.toBeNull();
  document.body.click();
  await expect.poll(calendar).toBeNull();
  // `onClose` carries `false` here; `true` is for a date accepted in the dialog.
  expect(said()).toEqual([false]);
});

it('closes with a choice if it should, and gives the focus back', async () => {
  const { opener, cell, calendar, day, said } = draw('[closeOnSelect]="true"', march(5));
  opener().focus();
  await userEvent.keyboard('{Enter}');
  // Waits until the calendar is drawn and the chosen day is the cell that can be reached by Tab.
  await expect.poll(() => cell('5')?.tabIndex).toBe(0);
  cell('5').focus();
  await userEvent.keyboard('{ArrowRight}');
  await expect.poll(() => document.activeElement).toBe(cell('6'));
  await userEvent.keyboard('{Enter}');
  await expect.poll(calendar).toBeNull();
  // The opener must have the focus again, or the next Enter would not reopen the calendar.
  expect([day.value, document.activeElement, said().at(-1)]).toEqual([march(6), opener(), false]);
  await userEvent.keyboard('{Enter}');
  await expect.poll(calendar).not.toBeNull();
  await userEvent.keyboard('{Escape}');
  await expect.poll(calendar).toBeNull();
});

it('closes when the keyboard goes on to the next field', async () => {
  const { opener, calendar, host } = draw('');
  const next = host.appendChild(document.createElement('button'));
  opener().focus();
  await userEvent.keyboard('{Enter}');
  await expect.poll(calendar).not.toBeNull();
  next.focus();
  await expect.poll(calendar).toBeNull();
  // Unlike after a choice, the focus must stay where the member went and not be pulled back to the
  // opener.
  expect(document.activeElement).toBe(next);
});

it('takes a date from its dialog only once it is accepted', async () => {
  const { opener, cell, find, day, said, selected, written } = draw('[isModal]="true"');
  const [cancel, accept] = ['Cancel', 'Continue'].map(
    text => () => [...document.querySelectorAll('button')].find(button => button.textContent!.trim() === text)!,
  );
  opener().click();
  await expect.poll(() => find('.kvr-c-modal.visible')).not.toBeNull();
  // With no date chosen yet there is nothing to accept.
  expect(accept().disabled).toBe(true);
  cell('12').click();
  cancel().click();
  await expect.poll(() => find('.kvr-c-modal')).toBeNull();
  // The 12th was clicked but then cancelled, so neither the value nor a change reaches the form.
  expect([day.value, said()]).toEqual([null, [false]]);

  opener().click();
  await expect.poll(() => find('.kvr-c-modal.visible')).not.toBeNull();
  // A value that the form writes while the dialog is open shows in its calendar.
  day.setValue(march(5));
  await expect.poll(selected).toBe('5');
  cell('12').click();
  // Waits for the choice to show before accepting it.
  await expect.poll(selected).toBe('12');
  accept().click();
  await expect.poll(() => find('.kvr-c-modal')).toBeNull();
  // `march(5)` comes from the test's own `setValue`. The click on the 12th adds nothing until the
  // dialog is accepted, and then `onClose` carries `true`.
  expect([written, said()]).toEqual([
    [march(5), march(12)],
    ['change', 'push', true],
  ]);
});

it('takes typed dates, and none that may not be chosen', async () => {
  const { text, day, message, said } = draw(
    '[keyIn]="true" [errorMessageOnKeyIn]="true" min="2024-03-05" [isDateDisabled]="isOff"',
    march(7),
    { isOff: (date: Date) => date.getDate() === 13 },
  );
  expect(text().value).toBe('3/7/2024');
  said();
  // March 4 lies a day before `min` and March 13 is ruled out by `isOff`, yet while typing both
  // get the same message. An empty text clears the value without a complaint.
  for (const [typed, value, problem] of [
    ['March 5, 2024', march(5), undefined],
    ['3/4/2024', null, 'Invalid Date'],
    ['3/13/2024', null, 'Invalid Date'],
    ['3/14/2024', march(14), undefined],
    ['', null, undefined],
  ] as const) {
    await userEvent.fill(text(), typed);
    await expect.poll(message).toBe(problem);
    // The text must stay as typed: `March 5, 2024` is not rewritten as `3/5/2024`.
    expect([day.value, text().value]).toEqual([value, typed]);
  }
  // One `change` for each of the five texts, even where the value stays `null`, and no `push`.
  expect(said()).toEqual(Array(5).fill('change'));
});

it('says what is wrong with a typed date when the calendar opens, and turns to a typed month', async () => {
  const { text, month, message, calendar } = draw('[keyIn]="true" min="2024-03-05" max="2025-02-10"');
  // `2025` means January 1, 2025, which is within the limits, so the calendar turns to that month.
  // With no text it shows the month of `max`.
  for (const [typed, problem, shown] of [
    ['3/4/2024', 'Precedes Min Date', undefined],
    ['2/11/2025', 'Exceeds Max Date', undefined],
    ['2/30/2024', 'Invalid Date', undefined],
    ['2025', undefined, '2025,January'],
    ['', undefined, '2025,February'],
  ] as const) {
    await userEvent.fill(text(), typed);
    // Typing closes the calendar that the row before left open.
    await expect.poll(calendar).toBeNull();
    // Without `errorMessageOnKeyIn` the message waits until the calendar opens.
    expect(message()).toBeUndefined();
    await userEvent.keyboard('{Enter}');
    await expect.poll(calendar).not.toBeNull();
    expect(message()).toBe(problem);
    if (shown) expect(month()).toBe(shown);
  }
});

it('lets its host repeat what it was told while the member types', async () => {
  const { host, component, fixture } = render(
    '<ostrel-datepicker #picker [keyIn]="true" [value]="value" (onChange)="value = picker.value" />',
    { value: new Date(2024, 2, 5) as Date | null },
    { imports: [OstrelOSModule.forRoot()] },
  );
  fixture.autoDetectChanges();
  const input = host.querySelector('input')!;
  expect(input.value).toBe('3/5/2024');
  // The unfinished year makes the value `null`, and the host hands that `null` straight back. It
  // must not wipe the text, or the next digits could not complete `3/5/2025`.
  await userEvent.fill(input, '3/5/20');
  expect([component.value, input.value]).toEqual([null, '3/5/20']);
  await userEvent.type(input, '25');
  expect([component.value, input.value]).toEqual([new Date(2025, 2, 5), '3/5/2025']);
});

it.each(['disabled', 'readonly', '[isDisabled]="true"', '[isReadOnly]="true"', ''])(
  'does not open while it is fixed: %s',
  attribute => {
    const { opener, calendar, day, fixture } = draw(attribute);
    // The empty attribute stands for the case in which the form, not the template, disables the
    // field.
    if (!attribute) day.disable();
    opener().click();
    fixture.detectChanges();
    expect([calendar(), opener().ariaDisabled]).toEqual([null, 'true']);
  },
);

it('takes no date from a calendar that was open when the form disabled the field', async () => {
  const { opener, calendar, cell, day } = draw('', march(5));
  opener().click();
  await expect.poll(calendar).not.toBeNull();
  day.disable();
  // Clicked right after disabling, without a wait, while the cell is still there to be clicked.
  cell('12').click();
  await expect.poll(calendar).toBeNull();
  expect(day.value).toBe(march(5));
});
