import { inject, Injectable } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import {
  BehaviorSubject,
  catchError,
  combineLatest,
  debounceTime,
  distinctUntilChanged,
  EMPTY,
  filter,
  firstValueFrom,
  from,
  map,
  type Observable,
  of,
  shareReplay,
  skip,
  Subscription,
  switchMap,
  take,
  tap,
} from 'rxjs';
import { AuthenticationService, type EndedBy, type EndedSession, SessionTokens } from '~/auth/core';
import {
  I18nFacadeService,
  MpLoggerService,
  OnboardingStatus,
  PersonProfileFacadeService,
  ToastService,
} from '~/mobile-platform';
import { ErrorCode, MAINTENANCE_ERROR, ROUTES } from '~/util';
import { type AuthenticationType, type AuthProviderConfig, DEFAULT_AUTH_PROVIDER_CONFIG, isOssoConfig } from './auth-config';
import { AuthCapability, type AuthProvider } from './auth-provider';
import { AuthenticationConfigService } from './authentication-config.service';
import { CredentialStoreService } from './credential-store.service';
import { AuthProviderOssoService } from './osso.provider';
import { AUTH_LABEL_KEYS } from './label-keys';
import { ProfileService } from './profile.service';
import { AuthProviderSsoService } from './sso.provider';

const HAS_LOGGED_IN = 'has-logged-in';

/** The app's sign-in, whichever way the member's company signs in. */
@Injectable({ providedIn: 'root' })
export class AuthService {
  private readonly configService = inject(AuthenticationConfigService);
  private readonly session = inject(AuthenticationService);
  private readonly credentials = inject(CredentialStoreService);
  private readonly profiles = inject(PersonProfileFacadeService);
  private readonly profileSync = inject(ProfileService);
  private readonly router = inject(Router);
  private readonly toasts = inject(ToastService);
  private readonly i18n = inject(I18nFacadeService);
  private readonly texts = this.i18n.featureGetter('auth');
  private readonly logger = inject(MpLoggerService).getInstance('AuthService');

  private readonly providers: AuthProvider[] = [inject(AuthProviderOssoService), inject(AuthProviderSsoService)];
  private provider?: AuthProvider;
  private providerEvents = new Subscription();
  private config?: AuthProviderConfig;
  /**
   * Whether the member has to start the next sign-in by a tap, since the last session ended by itself or failed. A company's own
   * sign-in would otherwise begin at once, and could end the same way.
   */
  waitsForTap = false;

  readonly currentUser$ = this.profiles.current$;
  readonly loggedIn$ = new BehaviorSubject(false);
  readonly fullyAuthenticated$ = new BehaviorSubject(false);
  readonly error$ = new BehaviorSubject<string | undefined>(undefined);
  readonly authConfig$ = this.configService.cachedConfig$.pipe(
    tap(config => void this.accept(config)),
    shareReplay(1),
  );

  constructor() {
    this.authConfig$.subscribe();
    this.fullyAuthenticated$
      .pipe(
        debounceTime(0),
        switchMap(authenticated => (authenticated ? this.welcome() : EMPTY)),
      )
      .subscribe();
    this.error$.pipe(filter(error => error !== undefined)).subscribe(error => this.report(error));
    this.session.ended$.subscribe(session => this.explain(session));
    inject(SessionTokens).endedElsewhere$.subscribe(by => {
      if (by === 'other') void this.tellUntilRead('signed-in-elsewhere');
      void this.leave(by, true);
    });
  }

  get authenticatorType(): AuthenticationType | undefined {
    return this.provider?.type;
  }

  /** Whether the sign-in configuration of the member's company is stored on this phone. */
  get hasRegistered(): boolean {
    return this.configService.hasCachedConfig;
  }

  /** Whether somebody has signed in on this phone before. */
  get hasLoggedIn(): boolean {
    return !!localStorage.getItem(HAS_LOGGED_IN);
  }

  set loggedIn(value: boolean) {
    localStorage.setItem(HAS_LOGGED_IN, String(value));
  }

  isLoggedIn(check = true): boolean {
    return this.provider?.isLoggedIn(check) ?? false;
  }

  login(): void {
    this.waitsForTap = false;
    if (this.provider) this.provider.login();
    // The app doesn't know the way in which the company's members sign in, so it offers the usual one.
    else this.configService.cachedConfig$.next(DEFAULT_AUTH_PROVIDER_CONFIG);
  }

  logout(): Promise<void> {
    return this.leave('member');
  }

  /** Called when the session has expired, or the back end no longer knows it. */
  lapse(): Promise<void> {
    return this.leave('itself', this.session.isShort);
  }

  /** Ends a session that has timed out. Until the member goes on, the screen stays as it was. */
  finishLapsed(): void {
    if (this.session.isOpen && !this.isLoggedIn(false)) void this.lapse();
  }

  /** Ends a sign-in that waits for the second factor. */
  breakOff(): void {
    if (this.session.isOpen && !this.fullyAuthenticated$.value) void this.logout();
  }

  getToken(): string | undefined {
    return this.provider?.getToken();
  }

  isSupported(capability: AuthCapability, config: AuthProviderConfig | undefined = this.config): boolean {
    return this.providerOf(config)?.capabilities[capability] ?? false;
  }

  private async leave(by: EndedBy, waitsForTap = false): Promise<void> {
    this.waitsForTap = waitsForTap;
    await this.provider?.logout(waitsForTap ? ROUTES.LOGIN.PATH : undefined, by);
    if (!this.provider?.capabilities.postLogoffRedirect) await this.router.navigate([ROUTES.LOGIN.PATH]);
  }

  private providerOf(config: AuthProviderConfig | undefined): AuthProvider | undefined {
    return this.providers.find(({ type }) => type === config?.type);
  }

  /** Switches to the provider that the configuration names, and starts a sign-in if one is needed. */
  private async accept(config: AuthProviderConfig | undefined): Promise<void> {
    this.logger.log('Authentication configuration loaded', config);
    const provider = this.providerOf(config);
    try {
      if (!config || !provider) throw new Error('No provider signs in this way.');
      provider.setConfig(config);
    } catch (error) {
      this.logger.error('Unsupported authentication method or configuration is invalid', config, error);
      void this.tell(ErrorCode.somethingWentWrong);
      return;
    }

    this.config = config;
    if (provider !== this.provider) {
      // Logs out first, since the timers of the old provider would go on and restore the member's session.
      if (this.loggedIn$.value) await this.provider?.logout(ROUTES.LOGIN.PATH, 'other');
      if (config !== this.configService.config) return;
      this.follow(provider);
    }
    if (provider.isLoggedIn(false)) return;
    this.logger.info('Login needed...');
    try {
      provider.login();
    } catch (error) {
      this.logger.error('Login could not start', error);
      this.error$.next(ErrorCode.somethingWentWrong);
    }
  }

  private follow(provider: AuthProvider): void {
    this.providerEvents.unsubscribe();
    this.provider = provider;
    this.providerEvents = provider.loggedIn$.subscribe(loggedIn => {
      this.logger.trace('Logged in', loggedIn);
      this.loggedIn$.next(!!loggedIn);
    });
    this.providerEvents.add(
      combineLatest([provider.loggedIn$, provider.fullyAuthenticated$])
        .pipe(
          map(([loggedIn, authenticated]) => !!loggedIn && authenticated),
          distinctUntilChanged(),
        )
        .subscribe(authenticated => {
          this.logger.trace('Fully authenticated', authenticated);
          this.fullyAuthenticated$.next(authenticated);
        }),
    );
    this.providerEvents.add(provider.error$.subscribe(error => this.error$.next(error)));
    this.providerEvents.add(provider.lapsed$.subscribe(() => void this.lapse()));
    this.logger.log('Subscribed to authentication provider');
  }

  /** Runs after every full sign-in, whether or not the back end could update the profile. */
  private welcome(): Observable<unknown> {
    if (isOssoConfig(this.config)) void this.credentials.markCredentialsAsVerified();
    return this.profileSync.syncProfile().pipe(
      catchError(() => of(undefined)),
      switchMap(() => {
        this.loggedIn = true;
        this.profiles.loadCurrent();
        if (!this.provider?.capabilities.postLoginRedirect) {
          this.logger.info(`Post login redirect to ${ROUTES.DEFAULT.PATH}`);
          void this.router.navigate([ROUTES.DEFAULT.PATH]);
        }
        // Waits for the profile that is being loaded, since the one in the store may be older.
        return this.currentUser$.pipe(skip(1), take(1));
      }),
      tap(profile => {
        if (profile?.status === OnboardingStatus.Onboarding) this.profiles.updateStatus(OnboardingStatus.Onboarded);
      }),
    );
  }

  private explain({ by, wasShort, hadRunOut }: EndedSession): void {
    // No notice where a company's own sign-in begins again at once.
    if (by !== 'itself' || !(wasShort || this.provider?.capabilities.postLogoffRedirect)) return;
    const { SESSION_TIMEOUT, LOGIN } = AUTH_LABEL_KEYS;
    const early = hadRunOut ? 'device-time' : LOGIN.SERVER_ERROR;
    void this.tellUntilRead(wasShort ? early : SESSION_TIMEOUT.TOAST_MESSAGE);
  }

  /**
   * Shows a notice until the member has read it, since they may be looking elsewhere, or has left the login page: on a phone, it
   * would cover the next page.
   */
  private async tellUntilRead(key: string): Promise<void> {
    const hasLeft = firstValueFrom(
      this.router.events.pipe(filter(event => event instanceof NavigationEnd && !isLoginPage(event))),
    );
    await this.textsAreThere();
    const buttons = [{ text: this.texts.get('ok'), role: 'cancel' }];
    await this.toasts.error(this.texts.get(key), { duration: 0, buttons, until$: from(hasLeft) });
  }

  private report(error: string): void {
    this.logger.error(`${this.provider?.type} error`, error);
    if (error !== MAINTENANCE_ERROR) void this.tell(error || ErrorCode.somethingWentWrong);
    this.waitsForTap = true;
    if (!this.provider?.capabilities.postLogoffRedirect) void this.router.navigate([ROUTES.LOGIN.PATH]);
  }

  /** An error is either a text for the member or the key of one. Keys need the language pack, which may still be loading. */
  private async tell(error: string): Promise<void> {
    if (error === ErrorCode.somethingWentWrong) await this.textsAreThere();
    await this.toasts.error(this.texts.has(error) ? this.texts.get(error) : error);
  }

  private textsAreThere(): Promise<boolean> {
    return firstValueFrom(this.i18n.isReady$.pipe(filter(Boolean)));
  }
}

function isLoginPage({ urlAfterRedirects }: NavigationEnd): boolean {
  return urlAfterRedirects.split(/[?#;]/)[0] === `/${ROUTES.LOGIN.PATH}`;
}
