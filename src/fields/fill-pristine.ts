import { FormArray, FormGroup, type AbstractControl } from '@angular/forms';

/**
 * Fills a form from a record, but for the fields that the member has changed: an answer may come late. Every field is named, since
 * the next save would erase a forgotten one; `undefined` leaves it as it is.
 */
export function fillPristine<T extends Record<string, AbstractControl>>(
  form: FormGroup<T>,
  values: { [Name in keyof T]: T[Name]['value'] | undefined },
): void {
  fill(form, values);
}

function fill(control: AbstractControl, value: unknown): void {
  if (control instanceof FormGroup || control instanceof FormArray) {
    const values = value as Record<string, unknown> | undefined;
    for (const [name, field] of Object.entries<AbstractControl>(control.controls)) fill(field, values?.[name]);
  } else if (control.pristine && value !== undefined) {
    control.setValue(value);
  }
}
