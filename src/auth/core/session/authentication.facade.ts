/*
 * Wraps store selections and dispatches for registration and the second factor. Each call only
 * sends an action, and the lists arrive later through the streams.
 */
import { inject, Injectable } from '@angular/core';
import { Store } from '@ngrx/store';
import { MfaActions } from '../store/mfa.actions';
import { AuthenticationActions } from '../store/authentication.actions';
import { selectAppName, selectCountryList, selectLanguageList } from '../store/authentication.reducer';

/** The application's name, the lists that registration offers, and the sign-out that a lockout forces. */
@Injectable({ providedIn: 'root' })
export class AuthenticationFacade {
  private readonly store = inject(Store);

  readonly appName$ = this.store.select(selectAppName);
  readonly countryList$ = this.store.select(selectCountryList);
  readonly languageList$ = this.store.select(selectLanguageList);

  getCountryList(): void {
    this.store.dispatch(AuthenticationActions.getCountryList());
  }

  getLanguageList(): void {
    this.store.dispatch(AuthenticationActions.getLanguageList());
  }

  openUpdateContactsModal(): void {
    this.store.dispatch(MfaActions.startUpdateMFAContactsProcess());
  }

  /**
   * Without a route, the effects open the configured `logoutRoute`. The session ends as 'other',
   * so the member's other tabs aren't told to log out.
   */
  mfaForcedLogout(route?: string): void {
    this.store.dispatch(AuthenticationActions.lockoutLogout({ route }));
  }
}
