import { inject } from '@angular/core';
import { FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { accountEmail } from './auth-validators';
import { PasswordFacade } from './password.facade';

export type NameForm = FormGroup<Record<'firstName' | 'lastName', FormControl<string>>>;
export type EmailForm = FormGroup<{ email: FormControl<string> }>;
export type NewPasswordForm = FormGroup<Record<'newPassword' | 'confirmPassword', FormControl<string>>>;

export function nameForm(): NameForm {
  return new FormGroup({ firstName: text(Validators.required, trimmed), lastName: text(Validators.required, trimmed) });
}

export function emailForm(): EmailForm {
  return new FormGroup({ email: text(accountEmail) });
}

/** The form for a new password and its repetition. To be called in an injection context. */
export function newPasswordForm(): NewPasswordForm {
  const passwords = inject(PasswordFacade);
  return new FormGroup(
    {
      newPassword: text(Validators.required, Validators.pattern(passwords.passwordRuleRegex)),
      confirmPassword: text(Validators.required),
    },
    { validators: passwords.passwordMatchValidator() },
  );
}

/** A name without spaces at its beginning and end. */
const trimmed = Validators.pattern(/^\S(.*\S)?$/);

function text(...validators: ValidatorFn[]): FormControl<string> {
  return new FormControl('', { nonNullable: true, validators });
}
