import { ApplicationRef, inject, Injectable, NgZone } from '@angular/core';
import { Router } from '@angular/router';
import { BehaviorSubject, filter, firstValueFrom, interval, Subject, take } from 'rxjs';
import { AuthenticationService, decodeJwtPayload, type EndedBy, isJwtPayloadValid } from '~/auth/core';
import { type BrowserWindow, InAppBrowser, type WindowEvent, withPatience } from '~/device';
import { MpLoggerService } from '~/mobile-platform';
import { ErrorCode } from '~/util';
import { AuthenticationType, type AuthProviderConfig, hasLoginUrl } from './auth-config';
import { AuthProvider } from './auth-provider';

const WATCH = 30_000;
/** Milliseconds before a token expires at which the session ends, so that no request fails. */
const MARGIN = 60_000;

/** The global variables that the last page of a company's sign-in defines. */
interface SignInAnswer {
  jwt?: string;
  error?: string;
}

/** Signs members in on their company's own page, which hands back the session token. */
@Injectable({ providedIn: 'root' })
export class AuthProviderSsoService extends AuthProvider {
  private readonly browser = inject(InAppBrowser);
  private readonly router = inject(Router);
  private readonly session = inject(AuthenticationService);
  private readonly zone = inject(NgZone);
  private readonly application = inject(ApplicationRef);
  private readonly logger = inject(MpLoggerService).getInstance('AuthProviderSsoService');
  private signInWindow?: BrowserWindow;

  readonly type = AuthenticationType.sso;
  readonly capabilities = { postLoginRedirect: false, postLogoffRedirect: false, userRegistration: false };
  readonly loggedIn$ = new BehaviorSubject(false);
  readonly fullyAuthenticated$ = new BehaviorSubject(false);
  readonly error$ = new BehaviorSubject<string | undefined>(undefined);
  override readonly lapsed$ = new Subject<void>();

  constructor() {
    super();
    this.zone.runOutsideAngular(() =>
      interval(WATCH)
        .pipe(filter(() => this.isLoggedIn() && !this.lasts()))
        .subscribe(() => {
          this.logger.info('Token expires soon. Logging off');
          this.zone.run(() => this.lapsed$.next());
        }),
    );
  }

  validateConfig(config: AuthProviderConfig): AuthProviderConfig {
    const { type, sso } = config;
    const valid = type === this.type && (typeof sso?.loginUrl === 'string' || typeof sso?.lookupProxy === 'string');
    if (!valid) throw new Error('Invalid SSO configuration');
    return config;
  }

  checkSession(): void {
    // Nothing to do, since the session depends only on its token.
  }

  login(): void {
    if (this.isLoggedIn()) return;
    this.logger.trace('Starting SSO login');
    const sso = this.config?.sso;
    if (!hasLoginUrl(sso)) throw new Error('Proxy Login is not implemented');
    // Both the launch and the login page start a sign-in, but only one window may open.
    if (!this.signInWindow) this.signInAt(sso.loginUrl);
  }

  async logout(route?: string, by: EndedBy = 'member'): Promise<void> {
    this.fullyAuthenticated$.next(false);
    this.loggedIn$.next(false);
    // After another tab has ended this session, there is no token left, and the company's page may know somebody else by now.
    // Only an own session signs out there.
    const isOurs = !!this.getToken();
    this.session.end(by);
    const sso = this.config?.sso;
    const isOut = !isOurs || !hasLoginUrl(sso) || !sso.logoutUrl || (await this.signOutAt(sso.logoutUrl));
    if (route !== undefined) await this.router.navigate([route]);
    // Only after signing out there: a company's page that still knows the member would sign them in again.
    else if (isOut) setTimeout(() => this.login());
  }

  getToken(): string | undefined {
    const token = this.tokens.session;
    return token && token !== 'undefined' ? token : undefined;
  }

  setToken(token: string): void {
    this.session.begin(token);
  }

  isLoggedIn(): boolean {
    return this.fullyAuthenticated$.value;
  }

  /** Opens the company's page. The first page that has loaded gives the answer; if none can be loaded, the sign-in fails. */
  private signInAt(address: string): void {
    this.logger.info(`Opening SSO at ${address}`);
    const window = this.browser.open(address, { toolbar: false });
    this.signInWindow = window;
    this.logger.trace('Window created');
    window.events$
      .pipe(
        withPatience(),
        filter(({ type }) => type !== 'loadstart'),
        take(1),
      )
      .subscribe(({ type }) => {
        if (type === 'exit') this.signInWindow = undefined;
        else void this.readAnswer(window, type);
      });
  }

  private async readAnswer(window: BrowserWindow, outcome: WindowEvent['type']): Promise<void> {
    try {
      if (outcome === 'loaderror') throw new Error('The page could not be loaded');
      const { jwt, error } = ((await window.evaluate('({jwt,error})')) ?? {}) as SignInAnswer;
      this.logger.info('SSO response received');
      if (error || !jwt) throw new Error(error || 'Missing token');
      this.logger.info('Successful login');
      this.zone.run(() => {
        this.setToken(jwt);
        this.fullyAuthenticated$.next(true);
        this.loggedIn$.next(true);
      });
    } catch (error) {
      this.logger.error('SSO login failed', error);
      this.resetToken();
      this.zone.run(() => {
        if (this.fullyAuthenticated$.value) this.fullyAuthenticated$.next(false);
        if (this.loggedIn$.value) this.loggedIn$.next(false);
        this.error$.next(ErrorCode.somethingWentWrong);
      });
      this.application.tick();
    } finally {
      this.signInWindow = undefined;
      window.close();
    }
  }

  /** Gives false if the company's page for signing out could not be loaded. */
  private async signOutAt(address: string): Promise<boolean> {
    this.logger.info(`Logging-off at ${address}`);
    const window = this.browser.open(address, { toolbar: false });
    const outcome = await firstValueFrom(window.events$.pipe(filter(({ type }) => type !== 'loadstart')));
    window.close();
    if (outcome.type === 'loaderror') {
      this.logger.error('Logout failed', outcome);
      this.error$.next(ErrorCode.somethingWentWrong);
      return false;
    }
    this.logger.info('Logout successful');
    return true;
  }

  private lasts(): boolean {
    const payload = decodeJwtPayload(this.getToken());
    if (!payload) this.logger.info('Token is missing');
    else if (payload.exp === undefined) this.logger.trace('Token has no expiration');
    else this.logger.trace(`Token is valid until ${new Date(payload.exp * 1000).toISOString()}`);
    return isJwtPayloadValid(payload, MARGIN);
  }
}
