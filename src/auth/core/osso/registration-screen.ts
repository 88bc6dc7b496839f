import { inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { filter, map } from 'rxjs';
import type { AuthFailure } from '../store/send-request';
import { injectLabels } from '../labels/label.service';
import { AuthenticationActions } from '../store/authentication.actions';
import { AuthenticationFacade } from '../session/authentication.facade';
import { takeInvitation } from './invitation';
import { emailForm, nameForm, newPasswordForm } from './member-forms';
import { OssoActions } from '../store/osso.actions';
import { RegistrationFacade } from './registration.facade';

/** Creates an account, one step after the other. An invitation may have answered some of them. */
export abstract class RegistrationScreen {
  private readonly store = inject(Store);
  protected readonly registration = inject(RegistrationFacade);
  protected readonly authentication = inject(AuthenticationFacade);

  protected readonly labels = injectLabels('REGISTRATION');
  protected readonly stage = toSignal(this.registration.registerUserStage$);
  protected readonly refusal = toSignal(this.registration.registerUserErrorMessage$);
  protected readonly isEmailFree = toSignal(this.registration.isValidatedEmail$);
  /** Emits when the list of countries or languages could not be loaded: without them, nobody can register. */
  protected readonly listsFailed$ = inject(Actions).pipe(
    ofType(AuthenticationActions.getCountryListFailed, AuthenticationActions.getLanguageListFailed),
    map(({ payload }) => payload as AuthFailure),
  );

  protected readonly invitation = takeInvitation();
  protected readonly names = nameForm();
  protected readonly email = emailForm();
  protected readonly passwords = newPasswordForm();

  constructor() {
    this.loadLists();
    if (this.invitation) {
      const { firstName, lastName, username } = this.invitation;
      this.names.setValue({ firstName, lastName });
      this.email.setValue({ email: username });
    } else {
      this.registration.resetRegistrationEmailValidation();
    }
  }

  protected loadLists(): void {
    this.authentication.getLanguageList();
    this.authentication.getCountryList();
  }

  /** Calls `goOn` each time that a check finds an address free. The state alone would not do, since members may step back. */
  protected afterEmailStep(isAtStep: () => boolean, goOn: () => void): void {
    this.registration.isValidatedEmail$
      .pipe(
        filter(isFree => isFree && isAtStep()),
        takeUntilDestroyed(),
      )
      .subscribe(goOn);
  }

  protected validateEmail(): void {
    this.registration.validateRegistrationEmail(this.email.getRawValue().email);
  }

  protected createAccount(countryCode: string, languageCode: string): void {
    const { newPassword: password, confirmPassword } = this.passwords.getRawValue();
    const additionalData = this.invitation?.additionalData;
    this.registration.registerUser({
      ...this.names.getRawValue(),
      countryCode,
      languageCode,
      username: this.email.getRawValue().email,
      password,
      confirmPassword,
      ...(additionalData && { additionalData }),
    });
  }

  protected fail(failure: AuthFailure): void {
    this.store.dispatch(OssoActions.registerANewUserFailed(failure));
  }
}
