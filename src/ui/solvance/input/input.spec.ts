import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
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
