import { inject, Injectable } from '@angular/core';
import { Store } from '@ngrx/store';
import { OssoActions } from '../store/osso.actions';
import {
  selectRegisterUserError,
  selectRegisterUserStage,
  selectValidatedEmail,
  selectValidatedRegistration,
} from '../store/osso.reducer';
import type { RegistrationRecord } from '../store/osso.types';

@Injectable({ providedIn: 'root' })
export class RegistrationFacade {
  private readonly store = inject(Store);

  readonly isValidatedEmail$ = this.store.select(selectValidatedEmail);
  readonly registerUserStage$ = this.store.select(selectRegisterUserStage);
  readonly registerUserErrorMessage$ = this.store.select(selectRegisterUserError);
  readonly verifyRegistrationIdStatus$ = this.store.select(selectValidatedRegistration);

  resetRegistrationEmailValidation(): void {
    this.store.dispatch(OssoActions.resetValidateRegistrationEmailCheck());
  }

  validateRegistrationEmail(username: string): void {
    this.store.dispatch(OssoActions.validateRegistrationEmailIsUnique(username));
  }

  resetRegisterUserStage(): void {
    this.store.dispatch(OssoActions.resetRegisterUserStage());
  }

  registerUser(record: RegistrationRecord): void {
    this.store.dispatch(OssoActions.registerANewUser(record));
  }

  validateRegistrationId(verificationId: string): void {
    this.store.dispatch(OssoActions.validateRegistrationID(verificationId));
  }
}
