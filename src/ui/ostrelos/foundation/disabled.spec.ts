/*
 * Checks for five controls that two sources of disabling, the screen's input and the form, work
 * side by side. Each control is drawn twice, once in a reactive form and once with `ngModel`, and
 * is searched for the mark that its disabled state leaves in the page.
 */
import { FormControl, FormGroup, FormsModule, ReactiveFormsModule } from '@angular/forms';
import { render } from '~/testing';
import { OstrelOSModule } from '../index';

// On binding a control, a form calls `setDisabledState(false)`, which must not undo the screen's `[isDisabled]`.
it.each([
  ['ostrel-select', '.kvr-c-multi-select--disable'],
  ['ostrel-country-select', 'input:disabled'],
  ['ostrel-slider', '.kvr-c-slider--is-disabled'],
  ['ostrel-datepicker', '.kvr-c-datepicker--disabled'],
  ['ostrel-autocomplete', 'input:disabled'],
])('%s is disabled while the screen or its form says so', async (name, mark) => {
  const form = new FormGroup({ field: new FormControl(null) });
  const { host, show, fixture } = render(
    `<form [formGroup]="form"><${name} formControlName="field" [isDisabled]="off" /></form>
    <${name} [isDisabled]="off" [(ngModel)]="value" />`,
    { form, off: true, value: null },
    { imports: [OstrelOSModule.forRoot(), FormsModule, ReactiveFormsModule] },
  );
  // Forms pass on their state asynchronously with `ngModel`, so this waits before it draws again
  // and looks for the mark.
  const disabled = async () => {
    await fixture.whenStable();
    show();
    return [...host.querySelectorAll(name)].map(control => !!control.querySelector(mark));
  };
  expect(await disabled()).toEqual([true, true]);
  expect(form.enabled).toBe(true);
  // Enabling the form again calls `setDisabledState(false)` a second time, now after the first
  // drawing.
  form.disable();
  form.enable();
  expect(await disabled()).toEqual([true, true]);
  show({ off: false });
  expect(await disabled()).toEqual([false, false]);
  // Only the first control belongs to the form; the one with `ngModel` stays enabled.
  form.disable();
  expect(await disabled()).toEqual([true, false]);
});
