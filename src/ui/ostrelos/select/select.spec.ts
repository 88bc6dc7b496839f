import { TestBed } from '@angular/core/testing';
import { FormControl, FormsModule, ReactiveFormsModule } from '@angular/forms';
import { userEvent } from 'vitest/browser';
import { render } from '~/testing';
import { KvrConfigService } from '../foundation';
import { OstrelOSModule } from '../ostrelos.module';

const names = ['Chile', 'Ecuador', 'Peru'];
const options = `@for (name of names; track $index) {
  <ostrel-option [value]="name" [label]="name" [disabled]="name === off">{{ name }}</ostrel-option>
}`;

function draw<S extends object>(attributes: string, scope: S, { tag = 'ostrel-select', rows = options, version2 = false } = {}) {
  const heard: unknown[] = [];
  const page = render(
    `<${tag} ${attributes}>${rows}</${tag}>`,
    { names, off: '', heard, ...scope },
    { imports: [OstrelOSModule.forRoot(), FormsModule, ReactiveFormsModule] },
  );
  TestBed.inject(KvrConfigService).setFormV2(version2);
  const { host, show, fixture } = page;
  const find = (selector: string) => document.querySelector<HTMLElement>(selector);
  const click = (element: HTMLElement | null) => {
    element!.click();
    fixture.detectChanges();
  };
  show();
  return {
    ...page,
    heard,
    find,
    click,
    toggle: () => click(host.querySelector('.kvr-c-multi-select__toggle')),
    text: () => host.querySelector('.kvr-c-multi-select__toggle__container__placeholder')!.textContent,
    panel: () => find('.kvr-c-multi-select__dropdown-box'),
    choose: (name: string) =>
      click([...document.querySelectorAll('label')].find(label => label.textContent!.trim() === name)!.control),
  };
}

it.each([false, true])('has a list as its value, even for one choice (second style: %s)', version2 => {
  const country = new FormControl<unknown>('');
  const heard: unknown[] = [];
  country.valueChanges.subscribe(value => heard.push(value));
  const { toggle, choose, text, panel, host } = draw('[formControl]="country"', { country }, { version2 });
  expect([text(), host.querySelector('.kvr-c-multi-select--disabled')]).toEqual(['Select', expect.anything()]);
  for (const name of ['Peru', 'Peru']) {
    toggle();
    choose(name);
    expect([text(), panel()]).toEqual(['Peru', null]);
  }
  expect(heard).toEqual([[], ['Peru'], [], ['Peru']]);
  country.reset();
  country.disable();
  toggle();
  expect([text(), panel()]).toEqual(['Select', null]);
});

it('counts several choices, and selects all that can be', () => {
  const { toggle, choose, text, show, find, component } = draw(
    'multiple [canSelectAll]="true" allSelectedLabel="Everywhere" [truncatedList]="short" [(ngModel)]="value"',
    { names: [...names, 'Chile'], off: 'Peru', value: null as string[] | null, short: false },
  );
  toggle();
  choose('Select All');
  expect([text(), component.value]).toEqual(['Everywhere', ['Chile', 'Ecuador']]);
  choose('Chile');
  expect([text(), find('[id$=select-all]')!.matches(':checked')]).toEqual(['Ecuador', false]);
  choose('Chile');
  show({ short: true });
  expect(text()).toBe('Ecuador,Chile');
});

it('shows what its options say of their values, also of records', () => {
  const phone = { name: 'Phone' };
  const rows = `<ostrel-option [value]="phone">P</ostrel-option><ostrel-option [value]="mail" selectedValue="E-mail">M</ostrel-option>`;
  const scope = { phone, mail: 'M', value: [phone] as unknown[] };
  const { text, show } = draw('displayKey="name" [value]="value"', scope, { rows });
  expect(text()).toBe('Phone');
  for (const mail of ['M', 'N']) {
    show({ mail, value: [mail] });
    expect(text()).toBe('E-mail');
  }
});

it('lists the choices of a filter above its options, and asks for more of these', async () => {
  const page = { query: '', offset: 0, limit: 3, remaining: 5 };
  const { toggle, choose, find, click, heard, show, panel } = draw(
    `multiple [filter]="true" [viewMoreOptions]="true" [ostrelSelectPaginationInfo]="page"
     (ostrelSelectPaginationInfoRequest)="heard.push($event)" (selectOption)="heard.push($event)"`,
    { page },
  );
  toggle();
  await userEvent.type(find('.kvr-c-multi-select__filter-input')!, 'u');
  choose('Peru');
  expect(find('.kvr-c-multi-option--clear-all-selections')!.textContent!.trim()).toBe('Clear selected items (1)');
  click(find('.kvr-c-multi-option--view-more'));
  // Whatever the options are now, the choice stays.
  show({ names: [], page: { ...page, remaining: 0 } });
  expect(panel()!.textContent).not.toContain('View More');
  choose('Peru');
  expect(heard).toEqual([
    { query: '', offset: 0, limit: 3 },
    { query: 'u', offset: 0, limit: 3 },
    [{ value: 'Peru', label: 'Peru' }],
    { query: 'u', offset: 3, limit: 3, remaining: 5 },
    [],
  ]);
});

it('lists the choices that its form writes while it is open', () => {
  const country = new FormControl(['Peru']);
  const { toggle, find, fixture } = draw('multiple [filter]="true" [formControl]="country"', { country });
  toggle();
  country.setValue(['Chile', 'Ecuador']);
  fixture.detectChanges();
  const chosen = find('.kvr-c-multi-select__current-selected--container')!.querySelectorAll('label');
  expect([...chosen].map(label => label.textContent)).toEqual(['Chile', 'Ecuador']);
});

it('names the choices of a filter that is open from the start', () => {
  const rows = '@for (name of names; track name) { <ostrel-option [value]="name" [label]="`In ${name}`" /> }';
  const country = new FormControl(['Peru']);
  const { find } = draw('[filter]="true" [dropdownVisible]="true" [formControl]="country"', { country }, { rows });
  expect(find('.kvr-c-multi-select__current-selected--container label')!.textContent!.trim()).toBe('In Peru');
});

it('closes when its form disables it', () => {
  const country = new FormControl(['Peru']);
  const { toggle, panel, fixture } = draw('[formControl]="country"', { country });
  toggle();
  expect(panel()).not.toBeNull();
  country.disable();
  fixture.detectChanges();
  expect(panel()).toBeNull();
});

it('may lie at the end of the page, and goes with its screen', async () => {
  const { toggle, panel, choose, fixture, click } = draw('[popupDropdown]="true"', {});
  toggle();
  expect(panel()!.parentElement).toBe(document.body);
  choose('Peru');
  expect(panel()).toBeNull();
  fixture.autoDetectChanges();
  toggle();
  click(document.body);
  await expect.poll(panel).toBeNull();
  toggle();
  fixture.destroy();
  expect(panel()).toBeNull();
});

it('is worked by keyboard', async () => {
  const { find, text, fixture, panel } = draw('label="Country"', {});
  fixture.autoDetectChanges();
  const shown = find('[aria-haspopup]')!;
  shown.focus();
  await userEvent.keyboard('{Enter}{ArrowDown}{ArrowDown}{ArrowDown}{ArrowDown} ');
  expect([text(), panel(), document.activeElement]).toEqual(['Ecuador', null, shown]);
  await userEvent.keyboard('{Enter}{Escape}');
  expect([panel(), document.activeElement]).toEqual([null, shown]);

  await userEvent.keyboard('{Enter}');
  const next = document.body.appendChild(document.createElement('button'));
  document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key: 'Tab', bubbles: true }));
  next.focus();
  await expect.poll(panel).toBeNull();
  expect(find('.kvr-c-multi-select--focus')).toBeNull();
  next.remove();
});

it('chooses an option, too, when a link in it is followed', () => {
  const rows = '<ostrel-option value="Help"><a href="/help">Help</a></ostrel-option>';
  const { toggle, text, panel, click, find } = draw('', {}, { rows });
  toggle();
  let isFollowed = false;
  const follow = (event: Event) => {
    isFollowed = !event.defaultPrevented;
    event.preventDefault();
  };
  window.addEventListener('click', follow, { once: true });
  click(find('ostrel-option a'));
  expect([text(), panel(), isFollowed]).toEqual(['Help', null, true]);
});

it('refuses to select all where there is one choice', () => {
  expect(() => draw('[canSelectAll]="true"', {})).toThrow('Should not include `Select All` option');
});

it('allows several choices under its older name', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const { toggle, choose, text } = draw('', {}, { tag: 'kvr-multi-select', rows: options.replaceAll('ostrel-', 'kvr-multi-') });
  toggle();
  choose('Peru');
  choose('Chile');
  expect([text(), warn.mock.calls.length]).toEqual(['2 selected', 1]);
});

it('no longer says that all are selected once its form has written others', () => {
  const choice = new FormControl<string[]>([]);
  const { toggle, choose, find, fixture } = draw('multiple [canSelectAll]="true" [formControl]="choice"', { choice });
  const isTicked = () => find('[id$=select-all]')!.matches(':checked');
  toggle();
  choose('Select All');
  expect(isTicked()).toBe(true);
  choice.setValue(['Peru']);
  fixture.detectChanges();
  expect(isTicked()).toBe(false);
  choose('Select All');
  expect(choice.value).toEqual(names);
});

it('keeps its choice from the Delete key while it can only be read', async () => {
  const { find, text } = draw(`[isReadOnly]="true" [value]="['Peru']"`, {});
  find('[aria-haspopup]')!.focus();
  await userEvent.keyboard('{Delete}');
  expect(text()).toBe('Peru');
});

it('marks only the chosen row, also in a dialog', async () => {
  const { fixture } = render(
    `<ostrel-modal #modal><ostrel-modal-content>
       <ostrel-select [value]="['Peru']" [dropdownVisible]="true">${options}</ostrel-select>
     </ostrel-modal-content></ostrel-modal><button (click)="modal.open()"></button>`,
    { names, off: '' },
    { imports: [OstrelOSModule.forRoot()] },
  );
  fixture.autoDetectChanges();
  fixture.nativeElement.querySelector('button').click();
  const letters = () =>
    [...document.querySelectorAll('.kvr-c-multi-option__label')].map(row => /semibold/.test(getComputedStyle(row).fontFamily));
  await expect.poll(letters).toEqual([false, false, true]);
});
