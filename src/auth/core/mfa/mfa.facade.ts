import { inject, Injectable } from '@angular/core';
import { Store } from '@ngrx/store';
import { map } from 'rxjs';
import { AuthenticationFacade } from '../session/authentication.facade';
import {
  selectAvailablePhoneCountryCodes,
  selectContactDetails,
  selectEnrolledCredentials,
  selectMfaLocale,
  selectMfaStatus,
  selectMfaUsername,
} from '../store/mfa.reducer';

/** The data that the screens of the second factor show. */
@Injectable({ providedIn: 'root' })
export class MfaFacade {
  private readonly store = inject(Store);

  readonly appName$ = inject(AuthenticationFacade).appName$;
  readonly contactDetails$ = this.store.select(selectContactDetails);
  readonly enrolledCredentials$ = this.store.select(selectEnrolledCredentials);
  readonly mfaLocale$ = this.store.select(selectMfaLocale);
  readonly status$ = this.store.select(selectMfaStatus);
  readonly username$ = this.store.select(selectMfaUsername);

  /** The dial prefixes to choose from, each once, smallest first. */
  readonly countryCodes$ = this.store
    .select(selectAvailablePhoneCountryCodes)
    .pipe(map(codes => [...new Set(codes?.map(code => String(code.dialPrefix)))].sort((a, b) => Number(a) - Number(b))));
}
