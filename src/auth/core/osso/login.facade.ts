import { DOCUMENT, Location } from '@angular/common';
import { inject, Injectable } from '@angular/core';
import type { AbstractControl } from '@angular/forms';
import { Router } from '@angular/router';
import { Store } from '@ngrx/store';
import { Subject } from 'rxjs';
import { AUTHENTICATION_CONFIG } from '../config/tokens';
import { AuthFacade } from '../session/auth.facade';
import { AuthenticationActions } from '../store/authentication.actions';
import { OssoActions } from '../store/osso.actions';
import { selectIsBranded } from '../store/osso.reducer';
import type { LoginFormValue } from '../store/osso.types';
import { signInForm } from './sign-in-form';

/** Starts a sign-in, and reports the errors with which the identity provider sends a member back to the login page. */
@Injectable({ providedIn: 'root' })
export class LoginFacade {
  private readonly config = inject(AUTHENTICATION_CONFIG);
  private readonly store = inject(Store);
  private readonly document = inject(DOCUMENT);
  private readonly federated = new Subject<boolean>();

  readonly isBranded$ = this.store.select(selectIsBranded);
  readonly isFederated$ = this.federated.asObservable();
  readonly ossoConfig = this.config.osso;
  readonly loginUrl = this.config.osso.ossoLoginUrl;

  constructor() {
    const location = inject(Location);
    const query = inject(Router).parseUrl(location.path()).queryParamMap;
    const errorMessage = query.get('errorMessage');
    const showPathOnly = (): void => location.replaceState(location.path().split('?')[0] || '/');

    if (errorMessage !== null) {
      this.store.dispatch(AuthenticationActions.loginFailed(errorMessage));
      showPathOnly();
    }
    if (this.config.common.defaultSuccessSingleLogoutBehavior && query.has('slo')) {
      inject(AuthFacade).singleLogoutSuccessMessage();
      showPathOnly();
    }
  }

  /** Posts the sign-in form from this page, so that the browser leaves the app for the identity provider. */
  brandedLogin(typed: AbstractControl<LoginFormValue>): void {
    const { username, password }: LoginFormValue = typed.getRawValue();
    const { appName } = this.config.common;
    const { rpid, ossoFailureUrl, relayState } = this.config.osso;
    const form = signInForm(this.document, this.loginUrl, {
      username,
      password,
      applicationName: appName,
      rpid,
      failureUrl: ossoFailureUrl,
      relayState,
    });
    this.document.body.append(form);
    form.submit();
    form.remove();
  }

  defaultLogin(username: string): void {
    this.store.dispatch(OssoActions.checkFederatedUser(username));
  }

  federatedLogin(username: string): void {
    this.store.dispatch(OssoActions.federatedOnlyLogin(username));
    this.federated.next(false);
  }

  inAppBrandedSubmit(typed: AbstractControl<LoginFormValue>): void {
    // `value` would miss the controls that the form borrows from a login page.
    this.store.dispatch(OssoActions.inAppBrandedLogin({ loginUrl: this.loginUrl ?? '', loginForm: typed.getRawValue() }));
  }

  resetUserType(): void {
    this.store.dispatch(OssoActions.resetUserType());
  }

  createAndSetEmailToken(username: string): void {
    this.store.dispatch(OssoActions.createAndSetEmailToken(username));
  }
}
