import { inject } from '@angular/core';
import { NEVER, type Observable } from 'rxjs';
import { decodeJwtPayload, type EndedBy, isJwtPayloadValid, SessionTokens } from '~/auth/core';
import type { AuthenticationType, AuthProviderConfig } from './auth-config';

/** The steps that a provider takes care of itself. */
export enum AuthCapability {
  postLoginRedirect = 'postLoginRedirect',
  postLogoffRedirect = 'postLogoffRedirect',
  userRegistration = 'userRegistration',
}

/** One way of signing in. */
export abstract class AuthProvider {
  abstract readonly type: AuthenticationType;
  abstract readonly capabilities: Record<AuthCapability, boolean>;
  /** Undefined until it is known. */
  abstract readonly loggedIn$: Observable<boolean | undefined>;
  abstract readonly fullyAuthenticated$: Observable<boolean>;
  abstract readonly error$: Observable<string | undefined>;
  /** Emits when the session can't go on. */
  readonly lapsed$: Observable<void> = NEVER;

  protected readonly tokens = inject(SessionTokens);
  protected config?: AuthProviderConfig;

  /** Gives the configuration back if it is valid, and throws otherwise. */
  abstract validateConfig(config: AuthProviderConfig): AuthProviderConfig;
  abstract checkSession(): void;
  abstract login(): void;
  abstract logout(route?: string, by?: EndedBy): void | Promise<void>;
  abstract getToken(): string | undefined;
  abstract isLoggedIn(check: boolean): boolean;

  setConfig(config: AuthProviderConfig): void {
    this.config = this.validateConfig(config);
  }

  resetToken(): void {
    this.tokens.clear();
  }

  protected isTokenValid(): boolean {
    return isJwtPayloadValid(decodeJwtPayload(this.getToken()));
  }
}
