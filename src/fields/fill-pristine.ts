import { FormArray, FormGroup, type AbstractControl } from '@angular/forms';

/** All single fields of a form, also in nested groups, each with its path. */
export function fieldsOf(control: AbstractControl, path: string[] = []): [string[], AbstractControl][] {
  if (!(control instanceof FormGroup || control instanceof FormArray)) return [[path, control]];
  return Object.entries<AbstractControl>(control.controls).flatMap(([name, inner]) => fieldsOf(inner, [...path, name]));
}

/**
 * Fills a form from a record, except for fields that the member has changed: the record may arrive late. `values` must name every
 * field, since saving the form would erase a forgotten one; `undefined` leaves a field as it is.
 */
export function fillPristine<T extends Record<string, AbstractControl>>(
  form: FormGroup<T>,
  values: { [Name in keyof T]: T[Name]['value'] | undefined },
): void {
  for (const [path, field] of fieldsOf(form)) {
    const value = path.reduce<unknown>((part, name) => (part as Record<string, unknown> | undefined)?.[name], values);
    if (field.pristine && value !== undefined) field.setValue(value);
  }
}
