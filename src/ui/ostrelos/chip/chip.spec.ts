import { userEvent } from 'vitest/browser';
import { mount, render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';
import { KvrChipManagerComponent } from './chip-manager.component';
import { KvrChipComponent } from './chip.component';

const imports = [OstrelOSModule.forRoot()];

it('can be dismissed by mouse and keyboard, even while it looks disabled', () => {
  const { component, host } = mount(KvrChipComponent, { isDisabled: true, theme: '' }, { imports });
  let dismissals = 0;
  component.onDismissClick.subscribe(() => dismissals++);
  const close = host.querySelector('a')!;
  close.click();
  close.dispatchEvent(new KeyboardEvent('keydown', { key: ' ' }));
  expect(dismissals).toBe(2);
  expect(getComputedStyle(host.querySelector('.kvr-c-chip')!).backgroundColor).toBe('rgb(248, 248, 248)');
});

it.each([
  ['<ostrel-chip />', 'rgb(64, 64, 64)'],
  ['<ostrel-chip [isDark]="true" />', 'rgb(0, 0, 0)'],
  ['<ostrel-social-badge icon="share" />', 'rgb(255, 255, 255)'],
])('keeps the colour of the icon under the pointer: %s', async (tag, color) => {
  const { host } = render(tag, {}, { imports });
  // The page's hover colour for links, which must not reach the icon.
  host.style.setProperty('--primary-hover', 'red');
  await userEvent.hover(host.querySelector('a')!);
  expect(getComputedStyle(host.querySelector('a svg')!).color).toBe(color);
});

it('finds the flag of a country', () => {
  const { host } = mount(KvrChipComponent, { flag: 'IT' }, { imports });
  expect(host.querySelector('img')!.getAttribute('src')).toBe('/ostrel-assets/svg/flags/it.svg');
});

function manage(inputs: Partial<KvrChipManagerComponent>) {
  const drawn = mount(KvrChipManagerComponent, inputs, { imports });
  const told: unknown[] = [];
  drawn.component.onChange.subscribe(chips => told.push([...chips]));
  drawn.component.onChipRemoved.subscribe(index => told.push(index));
  const bank = () =>
    [...drawn.host.querySelectorAll('.kvr-c-chip-manager__chip-bank ostrel-chip')].map(chip =>
      chip.textContent!.replace(/close/, '').trim(),
    );
  const dismiss = (index: number) => {
    drawn.host.querySelectorAll<HTMLElement>('.kvr-c-chip-manager__chip-bank .kvr-c-chip__dismiss')[index].click();
    drawn.show();
  };
  return { ...drawn, told, bank, dismiss };
}

it('takes typed chips, each text once', () => {
  const { host, show, told, bank, dismiss } = manage({ userInputChips: ['Tea'] });
  const field = host.querySelector<HTMLInputElement>('.textfield')!;
  const add = host.querySelector('button')!;
  expect(add.disabled).toBe(true);
  for (const text of ['Tea', 'tea', '  ', ' Rye ']) {
    field.value = text;
    field.dispatchEvent(new Event('input'));
    show();
    expect(add.disabled).toBe(false);
    add.click();
    show();
    expect(field.value).toBe('');
  }
  dismiss(0);
  expect(bank()).toEqual(['tea', 'Rye']);
  expect(told).toEqual([
    ['Tea', 'tea'],
    ['Tea', 'tea', ' Rye '],
    ['tea', ' Rye '],
  ]);
});

it('offers chips to pick, all or none', () => {
  const data = [{ label: 'Tea' }, { label: 'Water', dismissDisabled: true }, { label: 'Juice' }];
  const { host, show, told, bank, dismiss } = manage({
    isUserInput: false,
    data,
    selectAllOption: true,
    deselectAllOption: true,
  });
  const select = host.querySelector('select')!;
  const pick = (text: string) => {
    const option = [...select.options].find(({ textContent }) => textContent === text)!;
    if (option.disabled) return;
    select.value = option.value;
    select.dispatchEvent(new Event('change'));
    show();
    expect(select.selectedOptions[0].textContent).toBe('Add a Chip');
  };
  pick('Juice');
  pick('Juice');
  expect(bank()).toEqual(['Juice']);
  pick('--Select All--');
  dismiss(1);
  dismiss(0);
  expect(bank()).toEqual(['Water', 'Juice']);
  pick('--Deselect All--');
  expect(told).toEqual([[data[2]], data, [data[1], data[2]], 0, []]);
});
