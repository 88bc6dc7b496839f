import { inject, Injectable } from '@angular/core';
import type { AbstractControl, ValidatorFn } from '@angular/forms';
import { Store } from '@ngrx/store';
import { OssoActions } from '../store/osso.actions';
import {
  selectForgotPasswordError,
  selectForgotPasswordStage,
  selectResetPasswordError,
  selectResetPasswordId,
  selectResetPasswordStage,
} from '../store/osso.reducer';

/** Requests a mail for a forgotten or expired password, and sets a new one. */
@Injectable({ providedIn: 'root' })
export class PasswordFacade {
  private readonly store = inject(Store);

  /** Eight characters without a blank, with a digit and a capital or special character. */
  readonly passwordRuleRegex = /^(?=.*\d)(?=.*[-A-Z@#!$%^&*()_+|~={}[\]:;'<>?,./`"])[^ ]{8,}$/;

  readonly forgotPasswordStage$ = this.store.select(selectForgotPasswordStage);
  readonly forgotPasswordErrorMessage$ = this.store.select(selectForgotPasswordError);
  readonly resetPasswordStage$ = this.store.select(selectResetPasswordStage);
  readonly resetPasswordId$ = this.store.select(selectResetPasswordId);
  readonly resetPasswordErrorMessage$ = this.store.select(selectResetPasswordError);

  resetForgotPasswordStage(): void {
    this.store.dispatch(OssoActions.resetForgotPasswordStage());
  }

  resetResetPasswordStage(): void {
    this.store.dispatch(OssoActions.resetResetPasswordStage());
  }

  requestForgotPasswordEmail(username: string): void {
    this.store.dispatch(OssoActions.sendForgotPasswordEmail(username));
  }

  requestExpiredPasswordEmail(): void {
    this.store.dispatch(OssoActions.sendExpiredPasswordEmail());
  }

  validateResetPasswordId(resetPasswordId: string): void {
    this.store.dispatch(OssoActions.validateResetPasswordID(resetPasswordId));
  }

  resetPassword(resetPasswordId: string, newPassword: string, confirmPassword: string): void {
    this.store.dispatch(OssoActions.resetPassword({ resetPasswordId, newPassword, confirmPassword }));
  }

  /** For a group with `newPassword` and `confirmPassword`: the second carries the error `noMatch` while they differ. */
  passwordMatchValidator(): ValidatorFn {
    return group => {
      const { password, other: confirmation } = passwords(group, 'newPassword', 'confirmPassword');
      if (password.value !== confirmation.value) confirmation.setErrors({ noMatch: true });
      else if (password.value) confirmation.setErrors(null);
      return null;
    };
  }

  /** For a group with `currentPassword` and `newPassword`: the second carries `currentNewPassMatch` while they are the same. */
  passwordNotMatchValidator(): ValidatorFn {
    return group => {
      const { password: current, other: next } = passwords(group, 'currentPassword', 'newPassword');
      if (current.value && current.value === next.value) next.setErrors({ currentNewPassMatch: true });
      else if (next.hasError('currentNewPassMatch')) next.updateValueAndValidity({ onlySelf: true });
      return null;
    };
  }
}

function passwords(group: AbstractControl, password: string, other: string): Record<'password' | 'other', AbstractControl> {
  const control = (name: string): AbstractControl => {
    const found = group.get(name);
    if (!found) throw new Error(`The form has no control "${name}".`);
    return found;
  };
  return { password: control(password), other: control(other) };
}
