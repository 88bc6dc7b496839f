import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { userEvent } from 'vitest/browser';
import { render } from '~/testing';
import { KvrConfigService } from '../foundation';
import { OstrelOSModule } from '../ostrelos.module';

function draw(value: unknown, attributes = '', version2 = false) {
  const home = new FormControl<unknown>(value);
  const heard: unknown[] = [];
  home.valueChanges.subscribe(next => heard.push(next));
  const page = render(
    `<ostrel-country-select [formControl]="home" ${attributes} (onSelect)="heard.push('select ' + $event)"
      (queryChanged)="heard.push('query ' + $event)">
      @for (name of names; track name) {
        <ostrel-country-select-option [flag]="name.slice(0, 2)" [label]="name" [disabled]="name === 'Bolivia'" />
      }
    </ostrel-country-select>`,
    { home, heard, names: ['Argentina', 'Bolivia', 'Chile', 'France'] },
    { imports: [OstrelOSModule.forRoot(), ReactiveFormsModule] },
  );
  TestBed.inject(KvrConfigService).setFormV2(version2);
  page.fixture.autoDetectChanges();
  const toggle = page.host.querySelector<HTMLElement>('.kvr-c-country-select__toggle')!;
  const all = () => [...document.querySelectorAll<HTMLElement>('[role=option]')];
  return {
    ...page,
    home,
    heard,
    toggle,
    input: toggle.querySelector('input')!,
    rows: () => all().map(row => row.textContent!.trim()),
    row: (name: string) => all().find(row => row.textContent!.includes(name))!,
    text: () => toggle.querySelector('.kvr-c-country-select__toggle-value')?.textContent!.trim(),
  };
}

it('takes one country, and the empty text for none', () => {
  const { home, heard, toggle, rows, row, text, show } = draw('Fr', '', true);
  show();
  expect([text(), toggle.querySelector('img')!.getAttribute('src')]).toEqual(['France', '/ostrel-assets/svg/flags/fr.svg']);
  toggle.click();
  expect(rows()).toEqual(['France']);
  toggle.querySelector<HTMLElement>('.kvr-c-country-select__toggle-clear')!.click();
  expect([text(), home.value]).toEqual(['Select a Country', '']);
  toggle.click();
  row('Chile').click();
  expect([text(), rows(), heard]).toEqual(['Chile', [], ['', 'select Ch', 'Ch']]);
});

it('takes several, in the order of its options', () => {
  const { heard, toggle, row, text } = draw(['Fr'], '[multiple]="true"');
  toggle.click();
  row('Chile').click();
  row('Argentina').click();
  row('France').click();
  expect(heard.filter(Array.isArray)).toEqual([
    ['Ch', 'Fr'],
    ['Ar', 'Ch', 'Fr'],
    ['Ar', 'Ch'],
  ]);
  toggle.click();
  expect(text()).toBe('2 selected');
});

it.each([false, true])('is worked by keyboard (at the end of the page: %s)', async usePortal => {
  const { home, heard, input, rows } = draw('', `[usePortal]="${usePortal}"`);
  const focused = () => document.activeElement!.textContent!.trim();
  input.focus();
  await userEvent.keyboard(' ');
  expect(rows().length).toBe(4);
  await userEvent.keyboard('{ArrowUp}');
  expect(focused()).toBe('France');
  // From the last option to the first, skipping the disabled one.
  await userEvent.keyboard('{ArrowDown}{ArrowDown}');
  expect(focused()).toBe('Chile');
  await userEvent.keyboard('{Enter}');
  expect([home.value, rows(), document.activeElement]).toEqual(['Ch', [], input]);
  await userEvent.keyboard('{Enter} fr {Escape}');
  expect([rows(), heard.at(-1)]).toEqual([[], 'query  fr ']);
  await userEvent.keyboard('{Enter}');
  expect(rows()).toEqual(['France']);
});

it('closes when the focus leaves, and is gone with its screen', async () => {
  const { toggle, rows, fixture } = draw('', '[usePortal]="true"');
  const other = document.body.appendChild(document.createElement('button'));
  toggle.click();
  other.focus();
  await expect.poll(rows).toEqual([]);
  toggle.click();
  expect(document.querySelector('[role=listbox]')!.parentElement).toBe(document.body);
  fixture.destroy();
  expect(rows()).toEqual([]);
  other.remove();
});

it('stays closed while disabled', () => {
  const { home, toggle, rows, input } = draw('Fr');
  home.disable();
  toggle.click();
  expect([rows(), input.disabled]).toEqual([[], true]);
});

it('is cleared by one press, however long the finger stays', async () => {
  const { home, toggle, rows } = draw('', '', true);
  const press = async (icon: string) => {
    const find = () => toggle.querySelector<HTMLElement>(`.kvr-c-country-select__toggle-${icon}`)!;
    await expect.poll(find).not.toBeNull();
    // The icons have no accessible name by which `userEvent` could find them, so they get a test id.
    find().dataset['testid'] = icon;
    await userEvent.click(find(), { delay: 50 });
  };
  for (const isOpen of [false, true]) {
    home.setValue('Fr');
    if (isOpen) await press('arrow');
    expect(rows().length > 0).toBe(isOpen);
    await press('clear');
    expect([home.value, rows()]).toEqual(['', []]);
  }
});
