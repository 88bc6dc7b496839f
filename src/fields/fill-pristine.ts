import type { AbstractControl, FormGroup } from '@angular/forms';

/** Fills a form from a record, but for the fields that the member has changed: an answer may come late. */
export function fillPristine<T extends Record<string, AbstractControl>>(
  form: FormGroup<T>,
  values: { [Name in keyof T]?: T[Name]['value'] },
): void {
  for (const name in values) if (form.controls[name].pristine) form.controls[name].setValue(values[name]);
}
