/*
 * Lets screens and the host use the session without knowing the store. Its streams are selections
 * of the state, and its methods just dispatch actions; for those of the session,
 * `AuthenticationEffects` does the work, such as requests, timers and navigation. A call therefore
 * promises nothing about the outcome, which callers follow through the streams.
 * `AuthenticationService` injects this class, so this class must not inject that service in turn,
 * or the two would form a circular dependency.
 */
import { inject, Injectable } from '@angular/core';
import { Store } from '@ngrx/store';
import { combineLatest, map } from 'rxjs';
import { AUTHENTICATION_CONFIG } from '../config/tokens';
import type { LabelTable } from '../config/label-table';
import { MfaActions } from '../store/mfa.actions';
import { selectMfaAuthenticated } from '../store/mfa.reducer';
import { OssoActions } from '../store/osso.actions';
import type { RegistrationPrefill } from '../store/osso.types';
import { AuthenticationActions, type EndedBy, type LoginSuccessPayload } from '../store/authentication.actions';
import { selectIsFederatedOrWhitelisted, selectLogged } from '../store/authentication.reducer';

/** The interface of the session for the screens and the host. */
@Injectable({ providedIn: 'root' })
export class AuthFacade {
  readonly _authConfig = inject(AUTHENTICATION_CONFIG);
  private readonly store = inject(Store);

  readonly loggedIn$ = this.store.select(selectLogged);
  readonly mfaAuthenticated$ = this.store.select(selectMfaAuthenticated);
  readonly isFederatedOrWhitelisted$ = this.store.select(selectIsFederatedOrWhitelisted);
  /**
   * `combineLatest` emits for each input that changes, so an action that changes both can show a
   * mixed pair for a moment.
   */
  readonly seperateAuths$ = combineLatest({ passwordAuth: this.loggedIn$, mfaAuth: this.mfaAuthenticated$ });
  /**
   * With the second factor bypassed, the password alone is enough. Otherwise a member with
   * `passwordAuth` true and `mfaAuth` false gets false here until the factor is passed.
   */
  readonly fullyAuthenticated$ = this.seperateAuths$.pipe(
    map(({ passwordAuth, mfaAuth }) => !!passwordAuth && (this._authConfig.mfa.bypassMfa || mfaAuth)),
  );

  successfulLogin(login: LoginSuccessPayload): void {
    this.store.dispatch(AuthenticationActions.loginSuccess(login));
  }

  checkSession(): void {
    this.store.dispatch(AuthenticationActions.checkSession());
  }

  /** Sets the time after which an inactive member is signed out. Applies from the next restart of the timer. */
  setRefreshTokenTime(seconds: number): void {
    this.store.dispatch(AuthenticationActions.updateRefreshTokenTime(seconds));
  }

  resetRefreshTokenTime(): void {
    this.store.dispatch(AuthenticationActions.resetRefreshTokenTime());
  }

  resetSessionTimeout(): void {
    this.store.dispatch(AuthenticationActions.resetSessionTimeout());
  }

  goToUserProfilePage(): void {
    this.store.dispatch(OssoActions.goToProfile());
  }

  /**
   * A missing or empty route leads to the configured `logoutRoute`. With 'member', other tabs are
   * logged out too, unless the second factor of a sign-in is still pending.
   */
  logout(route?: string, by: EndedBy = 'member'): void {
    this.store.dispatch(AuthenticationActions.logout(route, by));
  }

  enterPrefilledRegistration(prefill: RegistrationPrefill): void {
    this.store.dispatch(OssoActions.enterPrefilledRegistrationFlow(prefill));
  }

  updateLabels(labels: LabelTable): void {
    this.store.dispatch(AuthenticationActions.loadAuthLabels(labels));
  }

  revertLabelsToDefault(): void {
    this.store.dispatch(AuthenticationActions.loadAuthLabels({}));
  }

  setMfaLocale(locale: string): void {
    this.store.dispatch(MfaActions.setLocale(locale));
  }

  singleLogout(): void {
    this.store.dispatch(AuthenticationActions.singleLogout());
  }

  singleLogoutSuccessMessage(): void {
    this.store.dispatch(AuthenticationActions.singleLogoutSuccessMessage());
  }

  devLogin(username: string): void {
    this.store.dispatch(OssoActions.devModeLogin(username));
  }
}
