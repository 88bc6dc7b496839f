/*
 * Tests the select in a real page, inside a form field, by keyboard, by mouse and through its
 * bindings. Each select test calls `draw`, which renders a template and returns helpers bound to
 * that page; the group test renders its own template. Changes reach the page when `show` runs:
 * `press` runs it after the keys and `shown` before reading, while a bare click needs one of them
 * afterwards.
 */
import { FormControl, FormsModule, ReactiveFormsModule } from '@angular/forms';
import { userEvent } from 'vitest/browser';
import { render } from '~/testing';
import { SolvanceFormFieldModule } from '../form-field';
import { SolvanceSelectModule } from './select.module';

const setup = { imports: [SolvanceSelectModule, SolvanceFormFieldModule, FormsModule, ReactiveFormsModule] };
/**
 * Tracked by index, since one test lists the same fruit twice. Cherry is disabled, so moving
 * between Banana and Date has to skip a row.
 */
const options = `
  @for (fruit of fruits; track $index) {
    <solvance-option [value]="fruit" [disabled]="fruit === 'Cherry'">{{ fruit }}</solvance-option>
  }`;
const fruits = ['Apple', 'Banana', 'Cherry', 'Date'];

/**
 * The scope is spread after the default fruits, so a test can pass its own `fruits`. Passing
 * `rows` replaces the option markup altogether.
 */
function draw<S extends object>(attributes: string, scope: S, rows = options) {
  const page = render(
    `<solvance-control><solvance-label>Fruit</solvance-label>
      <solvance-select ${attributes}>${rows}</solvance-select>
    </solvance-control>`,
    { fruits, ...scope },
    setup,
  );
  const select = page.host.querySelector<HTMLElement>('solvance-select')!;
  return {
    ...page,
    select,
    // Looked up in the whole document, because the open panel stands in an overlay outside the
    // select.
    panel: () => document.querySelector<HTMLElement>('.solvance-select__panel'),
    // Finds the first option containing the text, so of two equal rows it is the upper one. The
    // `!` hides a missing row until it is used.
    row: (text: string) =>
      [...document.querySelectorAll<HTMLElement>('solvance-option')].find(row => row.textContent!.includes(text))!,
    shown: () => {
      page.show();
      return select.querySelector('.solvance-select__value')!.textContent!.trim();
    },
    async press(keys: string) {
      await userEvent.keyboard(keys);
      page.show();
    },
  };
}

it('chooses by keyboard alone, and leaves the panel the way it came', async () => {
  const fruit = new FormControl<string | null>(null);
  const { select, panel, press, shown } = draw('[formControl]="fruit" placeholder="Pick one"', { fruit });
  expect(shown()).toBe('Pick one');

  select.focus();
  await press('{Enter}');
  // Enter opens the panel but chooses nothing yet, so the form value is still null.
  expect([panel(), fruit.value]).toEqual([expect.any(HTMLElement), null]);
  await press('{ArrowDown}');
  // Focus stays on the select while the arrows move, so the active row is found through the id in
  // `aria-activedescendant`.
  const active = document.getElementById(select.getAttribute('aria-activedescendant')!);
  expect(active?.textContent).toContain('Banana');
  expect(select.getAttribute('aria-owns')).toContain(active!.id);
  // The arrow key skips the disabled option.
  await press('{ArrowDown}{Enter}');
  expect([fruit.value, shown(), panel()]).toEqual(['Date', 'Date', null]);
  expect(select.getAttribute('aria-owns')).toBeNull();
  expect(document.activeElement).toBe(select);

  // The blank opens the panel, Home moves to the first row, and Escape drops that move: Date stays
  // chosen.
  await press(' {Home}{Escape}');
  expect([fruit.value, panel()]).toEqual(['Date', null]);
  // With the panel closed an arrow changes the value directly: up from Date, past the disabled
  // Cherry, to Banana.
  await press('{ArrowUp}');
  expect(fruit.value).toBe('Banana');
  await press('a');
  // The choice by letter may come after a delay, so the value is polled.
  await expect.poll(() => fruit.value).toBe('Apple');
  await press('{Delete}');
  expect([fruit.value, shown()]).toEqual([null, 'Pick one']);
});

it('chooses by mouse, from a panel as wide as the field, opened anywhere in it', () => {
  const { host, select, panel, row, show, shown } = draw('[(ngModel)]="fruit"', { fruit: 'Apple' });
  const frame = host.querySelector<HTMLElement>('.solvance-control__input-wrapper')!;
  frame.click();
  show();
  // Zero digits of precision allows a difference of less than half a pixel.
  expect(panel()!.getBoundingClientRect().width).toBeCloseTo(frame.getBoundingClientRect().width, 0);
  row('Banana').click();
  expect(shown()).toBe('Banana');
  expect(panel()).toBeNull();

  // Clearing must not count as a click on the field, which would open the panel. With nothing left
  // to clear, the button goes away.
  select.querySelector<HTMLElement>('.solvance-select__clear-wrapper')!.click();
  expect(shown()).toBe('');
  expect(panel()).toBeNull();
  expect(select.querySelector('.solvance-select__clear-wrapper')).toBeNull();

  select.querySelector<HTMLElement>('.solvance-select__trigger')!.click();
  show();
  document.querySelector<HTMLElement>('.cdk-overlay-backdrop')!.click();
  show();
  expect(panel()).toBeNull();
});

it('counts several choices, and names them all when read-only', () => {
  const heard: unknown[] = [];
  const { select, row, show, shown, panel } = draw(
    'multiple [value]="value" [readonly]="readonly" (valueChange)="changed($event)"',
    { value: ['Apple', 'Elderberry'], readonly: false, changed: (value: unknown) => heard.push(value) },
    `<solvance-option selectAll>All</solvance-option>${options}`,
  );
  // Elderberry is in the value but not among the options, so it has no text to show.
  expect(shown()).toBe('Apple');
  select.querySelector<HTMLElement>('.solvance-select__trigger')!.click();
  show();
  row('Date').click();
  row('Banana').click();
  // Apple, Banana and Date are counted; the unlisted Elderberry is not.
  expect(shown()).toBe('3 selected');
  row('Apple').click();
  // The first click on All adds the missing Apple, the second takes away all the listed fruits.
  // Cherry is disabled and never gets in.
  row('All').click();
  row('All').click();
  expect(panel()).not.toBeNull();
  // What is chosen but not listed at the moment is not lost.
  expect(heard).toEqual([
    ['Apple', 'Date', 'Elderberry'],
    ['Apple', 'Banana', 'Date', 'Elderberry'],
    ['Banana', 'Date', 'Elderberry'],
    ['Apple', 'Banana', 'Date', 'Elderberry'],
    ['Elderberry'],
  ]);
  // The texts follow the order of the options, not that of the value.
  show({ value: ['Banana', 'Apple'], readonly: true });
  expect(shown()).toBe('Apple, Banana');
});

it('goes on by keyboard from the row that was clicked', async () => {
  const { select, row, press, show } = draw('multiple', {});
  select.querySelector<HTMLElement>('.solvance-select__trigger')!.click();
  show();
  row('Banana').click();
  // The arrow starts from the clicked Banana and skips Cherry. Starting from the first row it
  // would reach Banana instead.
  await press('{ArrowDown}');
  expect(row('Date').className).toContain('solvance-option--active');
});

it.each([
  ['', 'Apple'],
  ['multiple', ['Apple']],
])('counts a value once that stands twice among the options: %s', (attributes, value) => {
  const { select, row, show, shown } = draw(`${attributes} [(value)]="value"`, { fruits: ['Apple', 'Apple', 'Date'], value });
  expect(shown()).toBe('Apple');
  select.querySelector<HTMLElement>('.solvance-select__trigger')!.click();
  show();
  // Clicking one of the twins takes Apple out of a multiple choice, leaving nothing, but keeps it
  // chosen in a single one.
  row('Apple').click();
  expect(shown()).toBe(attributes ? '' : 'Apple');
});

it('opens above the dialog that it stands in', () => {
  const { host, select, panel, show } = draw('', {});
  // The overlay container has to land one above the surrounding z-index, hence 2001.
  host.style.zIndex = '2000';
  select.querySelector<HTMLElement>('.solvance-select__trigger')!.click();
  show();
  expect(panel()!.closest<HTMLElement>('.cdk-overlay-container')!.style.zIndex).toBe('2001');
});

it('follows options and texts that arrive later', () => {
  const { shown, show } = draw(
    'value="b"',
    { rows: [] as { value: string; text: string }[] },
    `
    @for (row of rows; track row.value) { <solvance-option [value]="row.value">{{ row.text }}</solvance-option> }`,
  );
  expect(shown()).toBe('');
  show({ rows: [{ value: 'b', text: 'two' }] });
  expect(shown()).toBe('two');
  // The row keeps its track key 'b', so the same option stays and just its text changes.
  show({ rows: [{ value: 'b', text: 'zwei' }] });
  expect(shown()).toBe('zwei');
});

it('reports what the member types, while a panel with typeahead is open', async () => {
  const heard: string[] = [];
  const { select, press, row, show } = draw('typeahead (typeaheadChange)="typed($event)"', {
    typed: (text: string) => heard.push(text),
  });
  select.focus();
  await press('{Enter}');
  await press('da');
  // The comma expression renders before each reading, so every poll sees the current class.
  await expect.poll(() => (show(), row('Date').className)).toContain('solvance-option--active');
  expect(select.querySelector('input')!.getAttribute('aria-activedescendant')).toBe(row('Date').id);
  // A blank is part of the search, not a choice.
  await press(' ');
  // Each key reports the whole text so far, not the single letter.
  expect(heard).toEqual(['d', 'da', 'da ']);
  await press('{Enter}');
  expect(select.querySelector('input')).toBeNull();
  expect(select.textContent).toContain('Date');
});

it.each(['disabled', 'readonly'])('does nothing while %s', async state => {
  const { select, panel, press, shown } = draw(`value="Apple" ${state}`, {});
  select.querySelector<HTMLElement>('.solvance-select__trigger')!.click();
  select.focus();
  await press('{Enter}{ArrowDown}{Delete}');
  expect([panel(), shown()]).toEqual([null, 'Apple']);
});

it('disables the options of a disabled group, whose label names it', () => {
  const { host, show } = render(
    `<solvance-option-group label="Nuts" [disabled]="disabled"><solvance-option>Almond</solvance-option></solvance-option-group>`,
    { disabled: '' as unknown },
    setup,
  );
  const group = host.querySelector('[role=group]')!;
  const state = () => [group, host.querySelector('[role=option]')!].map(element => element.getAttribute('aria-disabled'));
  expect(state()).toEqual(['true', 'true']);
  // The text 'false' must count as false, while the empty string above, as from a bare attribute,
  // counts as true.
  show({ disabled: 'false' });
  expect(state()).toEqual(['false', 'false']);
  expect(document.getElementById(group.getAttribute('aria-labelledby')!)?.textContent).toBe('Nuts ');
});
