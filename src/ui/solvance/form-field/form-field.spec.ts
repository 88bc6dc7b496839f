/*
 * Checks how a form field follows the control inside it: its label, its state classes, and the
 * hints or errors below. Templates are rendered with real inputs and form controls, whose state is
 * changed from outside. The field is OnPush, so several tests depend on it noticing a change that
 * no binding announces.
 */
import { FormControl, FormsModule, ReactiveFormsModule, Validators } from '@angular/forms';
import { render } from '~/testing';
import { SolvanceInputModule } from '../input';
import { SolvanceFormFieldModule } from './form-field.module';

const setup = { imports: [SolvanceFormFieldModule, SolvanceInputModule, FormsModule, ReactiveFormsModule] };
/**
 * Gives undefined when nothing matches, so a missing element fails the comparison instead of
 * throwing.
 */
const text = (host: HTMLElement, selector: string) => host.querySelector(selector)?.textContent;

it('names its control with the label, and marks a required one', () => {
  const { host, show } = render(
    `<solvance-control [hideRequiredMarker]="hide">
      <solvance-label>Name</solvance-label>
      <input solvanceInput [required]="required" [disabled]="disabled" />
    </solvance-control>`,
    { hide: '' as unknown, required: true, disabled: false },
    setup,
  );
  const label = host.querySelector('label')!;
  // The browser itself resolves label.control, so this proves that the native link between label
  // and input works.
  expect(label.control).toBe(host.querySelector('input'));

  expect(label.textContent).toBe('Name');
  // The transform booleanAttribute reads the text 'false' as false, so the marker is no longer
  // hidden.
  show({ hide: 'false' });
  expect(label.textContent).toBe('* Name');
  // A disabled control loses the marker although it is still required.
  show({ disabled: true });
  expect(label.textContent).toBe('Name');
  show({ disabled: false, required: false });
  expect(label.textContent).toBe('Name');
});

it('shows hints until an invalid control was touched, then the errors', () => {
  const name = new FormControl('', Validators.required);
  const { host, show } = render(
    `<solvance-control>
      <input solvanceInput [formControl]="name" />
      <solvance-hint>As on your passport</solvance-hint>
      @if (!lenient) { <solvance-error>Please fill in</solvance-error> }
    </solvance-control>`,
    { name, lenient: false },
    setup,
  );
  const field = host.querySelector('solvance-control')!;
  // A function, so that each check reads the text as it is drawn at that moment.
  const below = () => text(host, '.solvance-control__subscript-wrapper');
  expect(below()).toBe('As on your passport');
  expect(field.className).toContain('ng-invalid');
  expect(field.className).toContain('ng-pristine');
  // The control is invalid from the start, but this class also needs it to be touched.
  expect(field.className).not.toContain('solvance-control--invalid');

  // What a screen does when a member sends an unfinished form.
  name.markAllAsTouched();
  show();
  expect(below()).toBe('Please fill in');
  expect(field.className).toContain('solvance-control--invalid');
  expect(field.className).toContain('ng-touched');

  // Without an error element to show, the hint comes back even though the control is still invalid
  // and touched.
  show({ lenient: true });
  expect(below()).toBe('As on your passport');
  show({ lenient: false });
  // The control stays touched, but a filled value satisfies the validator, so the error gives way
  // to the hint.
  name.setValue('Ada');
  show();
  expect(below()).toBe('As on your passport');
  expect(field.className).toContain('ng-valid');
});

it('follows the focus of its control, which a click anywhere in the frame gives', () => {
  const { host, show } = render(
    `<solvance-control><input solvanceInput /><solvance-suffix><i>kg</i></solvance-suffix></solvance-control>`,
    {},
    setup,
  );
  // The click lands on the suffix, not on the input, so the field itself has to pass the focus on.
  host.querySelector('i')!.click();
  show();
  expect(document.activeElement).toBe(host.querySelector('input'));
  expect(host.querySelector('solvance-control')!.className).toContain('solvance-control--focused');

  host.querySelector('input')!.blur();
  show();
  expect(host.querySelector('solvance-control')!.className).not.toContain('solvance-control--focused');
});

it('follows a control that takes the place of another', () => {
  // The condition swaps the input for a textarea inside the same field. The read-only state, the
  // required marker and the label's target must all come from the new control.
  const { host, show } = render(
    `<solvance-control>
      <solvance-label>Note</solvance-label>
      @if (long) { <textarea solvanceInput required></textarea> } @else { <input solvanceInput readonly /> }
    </solvance-control>`,
    { long: false },
    setup,
  );
  const field = host.querySelector('solvance-control')!;
  expect(field.className).toContain('solvance-control--readonly');
  show({ long: true });
  expect(field.className).not.toContain('solvance-control--readonly');
  expect(text(host, 'label')).toBe('* Note');
  expect(host.querySelector('label')!.control).toBe(host.querySelector('textarea'));
});

it('listens to the form control that takes the place of another', () => {
  // The first control has no validator and can't become invalid, so the message can only come from
  // the second.
  const [old, name] = [new FormControl(''), new FormControl('', Validators.required)];
  const { host, show, fixture } = render(
    `<solvance-control><input solvanceInput [formControl]="name" /><solvance-error>Please fill in</solvance-error></solvance-control>`,
    { name: old },
    setup,
  );
  show({ name });
  // This changes no binding. The field is drawn again only if it has subscribed to the events of
  // the new form control instead of those of the old one.
  name.markAsTouched();
  fixture.detectChanges();
  expect(host.textContent).toContain('Please fill in');
});

it('keeps a message of several lines below the frame', () => {
  // The narrow field and a sentence repeated 20 times force the message to wrap.
  const { host } = render(
    `<solvance-control style="width: 200px"><input solvanceInput [formControl]="name" />
      <solvance-error>{{ message }}</solvance-error></solvance-control>`,
    { name: new FormControl('', Validators.required), message: 'Please fill in. '.repeat(20) },
    setup,
  );
  // Leaving the input marks the empty, required control as touched, which brings up the error.
  host.querySelector('input')!.dispatchEvent(new Event('blur'));
  const box = (selector: string) => host.querySelector(selector)!.getBoundingClientRect();
  // The message must begin at or below the lower edge of the frame, so the two boxes can't overlap
  // however many lines it takes.
  expect(box('.solvance-control__subscript-wrapper').top).toBeGreaterThanOrEqual(box('.solvance-control__input-wrapper').bottom);
});

it('draws only the parts that it has', () => {
  const { host } = render(`<solvance-control><input solvanceInput /></solvance-control>`, {}, setup);
  expect(host.querySelector('label, .solvance-control__prefix, .solvance-control__subscript-wrapper')).toBeNull();
});

it('refuses to stand without a control', () => {
  // A bare input carries no SolvanceControlDirective, so the field's control getter finds nothing
  // and throws.
  expect(() => render(`<solvance-control><input /></solvance-control>`, {}, setup)).toThrow(
    'Missing control, solvance-control must contain a SolvanceControlDirective.',
  );
});
