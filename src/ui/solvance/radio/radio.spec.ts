import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { userEvent } from 'vitest/browser';
import { render } from '~/testing';
import { SolvanceRadioModule } from './radio.module';

const setup = { imports: [SolvanceRadioModule, ReactiveFormsModule] };
const checked = (host: HTMLElement) =>
  [...host.querySelectorAll('solvance-radio-button')]
    .filter(button => button.querySelector('input')!.checked)
    .map(button => button.textContent!.trim());

it('is one choice in a form, by mouse, keyboard and program', async () => {
  const way = new FormControl<string | null>(null);
  const heard: unknown[] = [];
  const { host, show } = render(
    `<solvance-radio-group [formControl]="way">
      <solvance-radio-button value="SMS" (change)="changed($event)">Text</solvance-radio-button>
      <solvance-radio-button value="PHONE" (change)="changed($event)">Call</solvance-radio-button>
      <solvance-radio-button value="POST" disabled>Letter</solvance-radio-button>
    </solvance-radio-group>`,
    { way, changed: (event: { value: unknown }) => heard.push(event.value) },
    setup,
  );
  expect(checked(host)).toEqual([]);

  host.querySelector('label')!.click();
  expect(way.value).toBe('SMS');
  host.querySelector('input')!.focus();
  await userEvent.keyboard('{ArrowDown}');
  show();
  expect([way.value, ...checked(host)]).toEqual(['PHONE', 'Call']);
  await userEvent.keyboard('{ArrowDown}');
  expect(way.value).toBe('SMS');
  expect(heard).toEqual(['SMS', 'PHONE', 'SMS']);
  expect(way.touched).toBe(true);

  way.setValue('POST');
  show();
  expect(checked(host)).toEqual(['Letter']);
  way.reset();
  way.disable();
  show();
  expect(checked(host)).toEqual([]);
  expect(host.querySelectorAll('input:disabled').length).toBe(3);
  expect(heard.length).toBe(3);
});

it('follows a bound state, in a group and among buttons of one name', () => {
  const { host, show } = render(
    `<solvance-radio-group><solvance-radio-button [checked]="on" value="a">A</solvance-radio-button></solvance-radio-group>
     <solvance-radio-button name="size" [checked]="on">S</solvance-radio-button>
     <solvance-radio-button name="size">M</solvance-radio-button>
     <solvance-radio-button name="colour" checked>Red</solvance-radio-button>`,
    { on: true },
    setup,
  );
  expect(checked(host)).toEqual(['A', 'S', 'Red']);
  host.querySelectorAll('input')[2].click();
  show();
  expect(checked(host)).toEqual(['A', 'M', 'Red']);
  show({ on: false });
  expect(checked(host)).toEqual(['M', 'Red']);
});

it('keeps the accessible names on the native input', () => {
  const { host } = render(`<solvance-radio-button aria-label="Left" aria-describedby="hint" />`, {}, setup);
  const names = (element: Element) => ['aria-label', 'aria-describedby'].map(name => element.getAttribute(name));
  expect(names(host.querySelector('solvance-radio-button')!)).toEqual([null, null]);
  expect(names(host.querySelector('input')!)).toEqual(['Left', 'hint']);
});
