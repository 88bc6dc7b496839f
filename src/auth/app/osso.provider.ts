import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { Actions, ofType } from '@ngrx/effects';
import { BehaviorSubject, map } from 'rxjs';
import { AUTHENTICATION_CONFIG, AuthenticationActions, AuthFacade, type EndedBy } from '~/auth/core';
import { ErrorCode } from '~/util';
import { AuthenticationType, type AuthProviderConfig, isOssoConfig } from './auth-config';
import { AuthProvider } from './auth-provider';

/** Signs members in through the sign-in library: password, second factor, and a session that renews itself. */
@Injectable({ providedIn: 'root' })
export class AuthProviderOssoService extends AuthProvider {
  private readonly facade = inject(AuthFacade);
  private readonly router = inject(Router);
  private readonly loginRoute = inject(AUTHENTICATION_CONFIG).common.loginRoute;

  readonly type = AuthenticationType.osso;
  readonly capabilities = { postLoginRedirect: true, postLogoffRedirect: true, userRegistration: true };
  readonly loggedIn$ = this.facade.loggedIn$;
  readonly fullyAuthenticated$ = new BehaviorSubject(false);
  readonly error$ = inject(Actions).pipe(
    ofType(AuthenticationActions.failureNotification),
    map(({ payload: { message } }) => message || ErrorCode.somethingWentWrong),
  );

  constructor() {
    super();
    this.facade.fullyAuthenticated$.subscribe(this.fullyAuthenticated$);
  }

  validateConfig(config: AuthProviderConfig): AuthProviderConfig {
    if (!isOssoConfig(config)) throw new Error('Invalid OSSO configuration');
    return config;
  }

  checkSession(): void {
    this.facade.checkSession();
  }

  login(): void {
    // Not at launch, when the app keeps the address that it was opened with, such as one from a mail. The guards lead to the
    // login page where necessary.
    if (this.router.navigated) void this.router.navigate([this.loginRoute]);
  }

  logout(route?: string, by?: EndedBy): void {
    this.facade.logout(route, by);
  }

  getToken(): string | undefined {
    const stored = this.tokens.session ?? '';
    const token = stored.replace(/^Bearer /, '');
    if (token === '' || token === 'undefined') {
      if (stored !== token) this.resetToken();
      return undefined;
    }
    if (stored !== token) this.tokens.session = token;
    return token;
  }

  isLoggedIn(check: boolean): boolean {
    if (!this.getToken()) return false;
    if (check && !this.fullyAuthenticated$.value) this.checkSession();
    return this.isTokenValid();
  }
}
