import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { userEvent } from 'vitest/browser';
import { render } from '~/testing';
import { SolvanceInputModule } from './input.module';

const setup = { imports: [SolvanceInputModule, ReactiveFormsModule] };

it('tells assistive technology its state', () => {
  const control = new FormControl('', Validators.required);
  const { host, show } = render(
    `<input solvanceInput [formControl]="control" [readonly]="fixed" required placeholder="Name" /><input solvanceInput id="plain" />`,
    { control, fixed: true },
    setup,
  );
  const [input, plain] = host.querySelectorAll('input');
  const state = () => ['readonly', 'aria-required', 'aria-invalid', 'placeholder'].map(name => input.getAttribute(name));
  expect(state()).toEqual(['true', 'true', 'true', 'Name']);
  expect(plain.id).toBe('plain');
  expect(plain.getAttribute('aria-invalid')).toBeNull();

  control.setValue('Ada');
  control.disable();
  show({ fixed: false });
  expect(state()).toEqual([null, 'true', 'false', 'Name']);
  expect(input.disabled).toBe(true);
});

it('passes a bound type to the element, and refuses types that are no text', () => {
  const { host, show } = render(`<input solvanceInput [type]="type" />`, { type: 'email' }, setup);
  expect(host.querySelector('input')!.type).toBe('email');
  expect(() => show({ type: 'checkbox' })).toThrow('"checkbox"');
});

it('keeps its number and the focus while the page scrolls', async () => {
  const { host } = render(`<div style="height: 300vh"><input solvanceInput type="number" /></div>`, {}, setup);
  const input = host.querySelector('input')!;
  await userEvent.type(input, '1');
  await userEvent.wheel(input, { delta: { y: 5 }, times: 3 });
  await expect.poll(() => scrollY).toBeGreaterThan(0);
  await userEvent.keyboard('0');
  expect(input.value).toBe('10');
});
