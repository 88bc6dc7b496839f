import { FormArray, FormGroup, type AbstractControl } from '@angular/forms';

/** The single fields of a form, each with the path that leads to it. */
export function fieldsOf(control: AbstractControl, path: string[] = []): [string[], AbstractControl][] {
  if (!(control instanceof FormGroup || control instanceof FormArray)) return [[path, control]];
  return Object.entries<AbstractControl>(control.controls).flatMap(([name, inner]) => fieldsOf(inner, [...path, name]));
}

/**
 * Fills a form from a record, but for the fields that the member has changed: an answer may come late. Every field is named, since
 * the next save would erase a forgotten one; `undefined` leaves it as it is.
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
