import type { AbstractControl, FormGroup } from '@angular/forms';

/** Fills a form from a record, but for the fields that the member has changed: an answer may come late. */
export function fillPristine<T extends Record<string, AbstractControl>>(
  form: FormGroup<T>,
  values: { [Name in keyof T]?: T[Name]['value'] },
): void {
  for (const name in form.controls) {
    const control = form.controls[name];
    if (control.pristine && values[name] !== undefined) control.setValue(values[name]);
  }
}
