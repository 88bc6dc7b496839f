import type { AbstractControl, ValidationErrors, ValidatorFn } from '@angular/forms';
import { emailPattern } from '~/util';

const registered = new RegExp(emailPattern);
const LABEL = '[a-zA-Z0-9](?:[a-zA-Z0-9-]{0,61}[a-zA-Z0-9])?';
const LONG_LABEL = '[a-zA-Z0-9][a-zA-Z0-9-]{0,61}[a-zA-Z0-9]';
const EMAIL = new RegExp(`^[a-zA-Z0-9.!#$%&'*+/=?^_\`{|}~-]+@${LABEL}(?:\\.${LONG_LABEL})+$`);

/** Accepts any address with which somebody may have an account: registration allows more of them than the sign-in forms do. */
export function accountEmail(control: AbstractControl): ValidationErrors | null {
  return registered.test(String(control.value ?? '')) ? null : AuthValidators.email(control);
}

/** The rules of the sign-in forms. */
export class AuthValidators {
  static email({ value }: AbstractControl): ValidationErrors | null {
    return EMAIL.test(String(value ?? '')) ? null : { email: true };
  }

  static phone({ value }: AbstractControl): ValidationErrors | null {
    return /^\d{10}$/.test(String(value ?? '')) ? null : { phone: true };
  }

  /** An empty value is valid here; `Validators.required` is a rule of its own. */
  static patternValidator(pattern: RegExp, error: ValidationErrors): ValidatorFn {
    return ({ value }) => (!value || String(value).search(pattern) >= 0 ? null : error);
  }
}
