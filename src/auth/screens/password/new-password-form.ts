import { inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PasswordFacade } from '~/auth/core';

export type NewPasswordForm = FormGroup<Record<'newPassword' | 'confirmPassword', FormControl<string>>>;

/** A new password and its repetition. For use where a component is created. */
export function newPasswordForm(): NewPasswordForm {
  const passwords = inject(PasswordFacade);
  const control = (...rules: (typeof Validators.required)[]): FormControl<string> =>
    new FormControl('', { nonNullable: true, validators: [Validators.required, ...rules] });
  return new FormGroup(
    { newPassword: control(Validators.pattern(passwords.passwordRuleRegex)), confirmPassword: control() },
    { validators: passwords.passwordMatchValidator() },
  );
}

/** The label that tells what a password refused by the rules lacks, one thing at a time. */
export function missingInPassword(password: string): string {
  if (password.length < 8) return 'PASSWORD_MIN_LENGTH_ERROR_MESSAGE';
  if (!/\d/.test(password)) return 'PASSWORD_CONTAIN_NUMBER_ERROR_MESSAGE';
  return 'PASSWORD_CONTAIN_SPECIAL_CHARACTER_ERROR_MESSAGE';
}
