/*
 * Tests the autocomplete in a real browser, through what a member sees and what the screen around
 * it hears. Most tests go through `draw`, which renders the component with extra attributes and
 * returns helpers that read the page afresh at each call. Its outputs land in one shared `heard`
 * array, so the order of events can be checked as well as their content. The tests on sharing text
 * with forms render their own template, because they need Angular's form directives.
 */
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup, FormsModule, ReactiveFormsModule, Validators } from '@angular/forms';
import { userEvent } from 'vitest/browser';
import { render } from '~/testing';
import { KvrConfigService } from '../foundation';
import { OstrelOSModule } from '../ostrelos.module';
import type { KvrAutocompleteRow } from './autocomplete-row';

const fruit = ['Apple', 'Banana', 'Cherry'];
/**
 * The value 0 is deliberate input: it is falsy, yet present.
 */
const records: KvrAutocompleteRow[] = [
  { label: 'Fruit', type: 'header' },
  { label: 'Apple', value: 0 },
  { label: 'Add', type: 'action' },
];

/**
 * The attributes are pasted into the template as text, so names bound in them must exist in
 * `scope`. A `data` in `scope` replaces the fruit, as it is spread last.
 */
function draw<S extends object>(attributes: string, scope = {} as S, version2 = false) {
  // Choices and actions are wrapped in objects, while changed texts are pushed bare, so the three
  // outputs can be told apart.
  const heard: unknown[] = [];
  const page = render(
    `<ostrel-autocomplete [data]="data" (onSelect)="heard.push({ chosen: $event })" (isChanged)="heard.push($event)"
      (actionClick)="heard.push({ action: $event })" ${attributes} />
    <button>Next</button>`,
    { data: fruit as KvrAutocompleteRow[], heard, ...scope },
    { imports: [OstrelOSModule.forRoot()] },
  );
  // The look is set before automatic change detection starts, so that the component does not
  // switch looks halfway through a test.
  TestBed.inject(KvrConfigService).setFormV2(version2);
  page.fixture.autoDetectChanges();
  // Takes the rest of a class name, or more of a selector: "__input" finds
  // ".kvr-c-autocomplete__input".
  const find = <E extends HTMLElement>(part: string) => page.host.querySelector<E>(`.kvr-c-autocomplete${part}`);
  const input = find<HTMLInputElement>('__input')!;
  return {
    ...page,
    heard,
    find,
    input,
    rows: () => [...page.host.querySelectorAll('[role=option]')].map(row => row.textContent!.trim()),
    highlighted: () => find('--selected')?.textContent!.trim(),
    // Compares the whole trimmed text, so "Apple" would not hit a longer row. The first link or
    // button in document order wins.
    click: (text: string) =>
      userEvent.click(
        [...page.host.querySelectorAll('a, button')].find(one => one.textContent!.trim() === text)!,
        { force: true },
      ),
    type: async (keys: string) => {
      // Focusing again is avoided, and an empty `keys` only focuses, which by itself may open the
      // list.
      if (document.activeElement !== input) input.focus();
      if (keys) await userEvent.keyboard(keys);
      // Lets pending work settle, so that callers can check the page right away.
      await page.fixture.whenStable();
    },
  };
}

// Rows without a fourth entry use the fruit. A limit of 2 means that the text must be longer than
// two characters: "an" finds nothing, "ana" finds Banana. Headers and actions stay even when
// nothing matches "zz", and autoscroll keeps the rows that do not match.
it.each<[string, string, string[], KvrAutocompleteRow[]?]>([
  ['', 'AN', ['Banana']],
  ['[queryStartsWith]="true"', 'an', []],
  ['[queryStartsWith]="true" [handleNoResult]="true"', 'an', ['No results found.']],
  ['[queryCheckLimit]="2"', 'an', []],
  ['[queryCheckLimit]="2"', 'ana', ['Banana']],
  ['[handleNoResult]="true"', 'zz', ['Fruit', 'Add'], records],
  ['[immediateListDisplay]="true"', '', fruit],
  ['[immediateListDisplay]="true"', 'b{Backspace}', fruit],
  ['[isAutoScroll]="true"', 'c', fruit],
  ['[isReadOnly]="true" [immediateListDisplay]="true"', '', []],
])('%s suggests for "%s": %j', async (attributes, keys, expected, data = fruit) => {
  const { rows, type } = draw(attributes, { data });
  await type(keys);
  expect(rows()).toEqual(expected);
});

it('is worked by keyboard, without sending the form around it', async () => {
  const sent = vi.fn();
  // The list has three rows, and the highlight stops at its ends: the fourth ArrowDown stays on
  // Cherry, so the last ArrowUp leads to Banana.
  const { type, heard, highlighted, rows, input, host } = draw('[immediateListDisplay]="true"');
  const form = document.createElement('form');
  form.addEventListener('submit', event => {
    // Without this, a submission would navigate away from the test page.
    event.preventDefault();
    sent();
  });
  host.before(form);
  // Puts the whole component inside a form, where Enter in a text input would normally submit it.
  form.append(host);
  await type('{ArrowUp}{ArrowDown}{ArrowDown}{ArrowDown}{ArrowDown}{ArrowUp}');
  expect(highlighted()).toBe('Banana');
  await type('{Enter}');
  // Choosing by Enter fills in the text, closes the list and is heard once, with no separate
  // change event.
  expect([input.value, rows(), heard, sent.mock.calls.length]).toEqual(['Banana', [], [{ chosen: 'Banana' }], 0]);
  await type('{Backspace}');
  // The text is now "Banan", which still matches.
  expect(rows()).toEqual(['Banana']);
  await type('{ArrowDown}{Escape}');
  expect(rows()).toEqual([]);
  // The host was moved into this form, so both leave the page together.
  form.remove();
});

it('takes the highlighted row when the member leaves, unless they come back at once', async () => {
  const { type, heard, input, rows, host } = draw('[immediateListDisplay]="true"');
  const next = host.querySelector('button')!;
  await type('{ArrowDown}');
  next.focus();
  input.focus();
  // Waits long enough for a delayed reaction to the lost focus to have shown itself.
  await new Promise(done => setTimeout(done, 150));
  expect([heard, rows()]).toEqual([[], fruit]);
  // Highlights Apple again rather than Banana, since the highlight starts over after the return.
  await type('{ArrowDown}');
  next.focus();
  await expect.poll(() => heard).toEqual([{ chosen: 'Apple' }]);
  // The list closes and the text is rendered only after that event.
  await expect.poll(() => [input.value, rows()]).toEqual(['Apple', []]);
});

it('keeps its list open for a click on its label', async () => {
  const { type, rows, input, highlighted, host, heard } = draw('label="Fruit" version2="true"');
  await type('an{ArrowDown}');
  expect(highlighted()).toBe('Banana');
  // Pressing on a label takes the focus from the input before the click gives it back, which must
  // not count as leaving.
  await userEvent.click(host.querySelector('label')!);
  expect([input.value, rows(), document.activeElement]).toEqual(['an', ['Banana'], input]);
  expect(heard).not.toContainEqual({ chosen: 'Banana' });
});

it('scrolls to the first match, and on with the highlight', async () => {
  // Only "Row 9" and "Row 19" contain a 9, so the first match lies well down the list and needs
  // scrolling.
  const data = Array.from({ length: 20 }, (_, index) => `Row ${index}`);
  const { type, find, highlighted } = draw('[isAutoScroll]="true"', { data });
  // Rounded, because positions on the page may differ by fractions of a pixel.
  const top = (part: string) => Math.round(find(part)!.getBoundingClientRect().top);
  await type('9');
  expect(top('--autoscroll-selected')).toBe(top('__list__container'));
  await type('{ArrowDown}{ArrowUp}');
  // The match is marked but not yet highlighted: ArrowDown lands on Row 9 itself, and ArrowUp then
  // on Row 8.
  expect([highlighted(), top('--selected')]).toEqual(['Row 8', top('__list__container')]);
});

it('tells the value of a clicked row, and the row itself where there is none', async () => {
  const { click, type, heard, input, find } = draw('[immediateListDisplay]="true"', { data: records });
  await type('');
  await click('Fruit');
  await click('Apple');
  expect([input.value, find('--focused')]).toEqual(['Apple', null]);
  await type('{Backspace}');
  await click('Add');
  // The header leaves no entry. Apple, whose value is 0, is told as its whole row, and an action
  // is told through its own output.
  expect(heard).toEqual([{ chosen: records[1] }, 'Apple', 'Appl', { action: records[2] }]);
});

it('waits for the rows of the screen, and shows them only to a member who is still there', async () => {
  const found: string[] = [];
  const { type, rows, show, find, heard, click } = draw(
    '[isExternalFilter]="true" [filteredList]="found" [handleNoResult]="true"',
    { found },
  );
  const isWaiting = () => !!find('__container ostrel-preloader');
  await type('b');
  // Focusing already reports the empty text, before the "b" does.
  expect([isWaiting(), heard]).toEqual([true, ['', 'b']]);
  // A new array counts as an answer even when it is as empty as the one before.
  show({ found: [] });
  expect([isWaiting(), rows()]).toEqual([false, ['No results found.']]);
  await type('a');
  show({ found: ['Banana'] });
  await type('{ArrowDown}{Enter}');
  expect(heard.at(-1)).toEqual({ chosen: 'Banana' });
  await type('s');
  await click('Next');
  // Leaving ends the wait, so the answer that comes next must not open the list.
  await expect.poll(isWaiting).toBe(false);
  show({ found: ['Bananas'] });
  expect(rows()).toEqual([]);
});

it('does not wait for an answer that it has', async () => {
  // The rows are there from the start, so focusing has nothing to wait for; only a new text does.
  const { type, rows, show, find, input } = draw('[isExternalFilter]="true" [filteredList]="found"', { found: fruit }, true);
  const isWaiting = () => !!find('__container ostrel-preloader');
  await type('');
  expect([isWaiting(), rows()]).toEqual([false, fruit]);
  await type('b');
  expect(isWaiting()).toBe(true);
  show({ found: ['Banana'] });
  input.blur();
  await expect.poll(rows).toEqual([]);
  await type('');
  expect([isWaiting(), rows()]).toEqual([false, ['Banana']]);
  // The list still belongs to "b", and the texts typed in between get no answer of their own.
  for (const keys of ['a{Backspace}', '{Backspace}b']) {
    // The first run passes through "ba", the second through the empty text, and both end at "b"
    // again.
    await type(keys);
    expect([input.value, isWaiting(), rows()]).toEqual(['b', false, ['Banana']]);
  }
});

it('refuses rows that it would not look for', () => {
  // Silences the expected warning: rows from outside are given here without `isExternalFilter`.
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  draw('[filteredList]="data"');
  expect(warn).toHaveBeenCalledOnce();
});

it('has an arrow, a clear icon and more in the second look, unless the screen says otherwise', async () => {
  // An undefined `clears` leaves the choice to the look, while `false` overrides it further down.
  const { type, rows, find, show, input, click } = draw(
    '[clearEnabled]="clears" query="x"',
    { clears: undefined as unknown },
    true,
  );
  await type('');
  expect(rows()).toEqual(['No results found.']);
  await userEvent.click(find('__input-close')!);
  expect([input.value, rows()]).toEqual(['', fruit]);
  await click('Cherry');
  await userEvent.click(find('__input-arrow')!);
  // The arrow opens the list for the current text, so only the matching row shows.
  expect(rows()).toEqual(['Cherry']);
  show({ clears: false });
  show({ data: [] });
  // `expect.anything()` fails on null, so the arrow must still be there, though the list has no
  // rows.
  expect([find('__input-close'), find('__input-arrow-drop-up')]).toEqual([null, expect.anything()]);
});

it('shows the columns of its choice, also of one that was there first', async () => {
  const data = [
    { label: 'Aspirin', id: 1, fields: { dose: '100 mg' } },
    { label: 'Aspirin', id: 2, fields: { dose: '500 mg' } },
    { label: 'Insulin', id: 3, fields: { dose: '3 ml' } },
  ];
  // Two rows share the label Aspirin, so only the starting id can tell that the columns are those
  // of 500 mg.
  const { type, find, click } = draw(
    `[isMultiField]="true" [fieldList]="['dose']" [startingId]="2" query="Aspirin" [immediateListDisplay]="true"`,
    { data },
  );
  const columns = () => find('__input__multi--fields')?.textContent!.trim();
  expect(columns()).toBe('500 mg');
  await userEvent.click(find('__input__multi--display')!);
  expect(columns()).toBeUndefined();
  // Replaces the whole text. All three labels contain an "i", so Insulin is the last row.
  await type('{Control>}a{/Control}i');
  await userEvent.click(find('__list li:last-child a')!);
  expect(columns()).toBe('3 ml');
  await type('');
  // The columns give way to the input while it has the focus, and return once the member leaves.
  expect(columns()).toBeUndefined();
  await click('Next');
  await expect.poll(columns).toBe('3 ml');
});

it.each([
  ['[formControl]="form.controls.fruit"'],
  ['formControlName="fruit"'],
  ['[(ngModel)]="model" [ngModelOptions]="{ standalone: true }"'],
])('shares its text with %s', async attributes => {
  // Control and model both start as "Ch", though each case binds only one of them.
  const form = new FormGroup({ fruit: new FormControl('Ch') });
  const queries: unknown[] = [];
  const { host, fixture, component } = render(
    `<div [formGroup]="form"><ostrel-autocomplete ${attributes} (queryChange)="queries.push($event)" /></div>`,
    { form, model: 'Ch', queries },
    { imports: [OstrelOSModule.forRoot(), FormsModule, ReactiveFormsModule] },
  );
  fixture.autoDetectChanges();
  // `ngModel` writes its first value asynchronously, so the input may still be empty before this.
  await fixture.whenStable();
  const input = host.querySelector('input')!;
  expect(input.value).toBe('Ch');
  await userEvent.fill(input, 'Apple');
  // Only the bound side changes; sorting makes one expectation fit all three cases. The starting
  // text must not be reported as a query.
  expect([form.value.fruit, component.model].sort()).toEqual(['Apple', 'Ch']);
  expect(queries).toEqual(['Apple']);
});

// Rendered without Angular's form directives, whose own `required` rule would hide that of the component.
it.each([
  ['required', true],
  ['required [required]="false"', false],
  ['[required]="true"', false],
])('%s: asks for a value: %s', (attribute, isRequired) => {
  const control = new FormControl('');
  const { find, fixture } = draw(`[formControl]="control" ${attribute} label="Fruit" [version2]="true"`, { control });
  // The plain attribute is needed, and a binding can only switch it off. The mark in the label has
  // to agree with the control.
  expect([control.invalid, !!find('__label span')]).toEqual([isRequired, isRequired]);
  fixture.destroy();
  // The control outlives the component and is still empty, so it is valid only if the rule was
  // removed.
  expect(control.valid).toBe(true);
});

it('takes back its own rule, not that of the screen, from the control that has it', () => {
  const [first, second] = [new FormControl('', Validators.required), new FormControl('')];
  const { show } = draw('[formControl]="control" required [required]="needed"', { control: first, needed: true });
  show({ control: second });
  expect(second.invalid).toBe(true);
  show({ needed: false });
  // The first control stays invalid through its own validator, while the second had only the
  // component's rule.
  expect([first.invalid, second.valid]).toEqual([true, true]);
  first.setValidators(null);
  // Changing validators does not recompute the status by itself.
  first.updateValueAndValidity();
  expect(first.valid).toBe(true);
});
