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
  /** The last session did not end as the member wished: a company's own sign-in that began at once could end the same way. */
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

  /** A configuration of the member's company is known on this phone. */
  get hasRegistered(): boolean {
    return this.configService.hasCachedConfig;
  }

  /** Somebody has signed in on this phone before. */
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
    // The company's own way is none that the app knows. Most members sign in the usual one.
    else this.configService.cachedConfig$.next(DEFAULT_AUTH_PROVIDER_CONFIG);
  }

  logout(): Promise<void> {
    return this.leave('member');
  }

  /** The session has run out, or the back end no longer knows it. */
  lapse(): Promise<void> {
    return this.leave('itself', this.session.isShort);
  }

  /** After a timeout the screen stays as it was until the member goes on, which is now. */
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

  /** Changes to the provider that the configuration names, and has the member sign in where they must. */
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
      // Its timers would go on, and bring the former member back.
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

  /** What follows every full sign-in, whether or not the back end could bring the profile up to date. */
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
        // The profile as it comes back now; the one held may be older.
        return this.currentUser$.pipe(skip(1), take(1));
      }),
      tap(profile => {
        if (profile?.status === OnboardingStatus.Onboarding) this.profiles.updateStatus(OnboardingStatus.Onboarded);
      }),
    );
  }

  private explain({ by, wasShort, hadRunOut }: EndedSession): void {
    // Else the company's own sign-in follows at once.
    if (by !== 'itself' || !(wasShort || this.provider?.capabilities.postLogoffRedirect)) return;
    const { SESSION_TIMEOUT, LOGIN } = AUTH_LABEL_KEYS;
    const early = hadRunOut ? 'device-time' : LOGIN.SERVER_ERROR;
    void this.tellUntilRead(wasShort ? early : SESSION_TIMEOUT.TOAST_MESSAGE);
  }

  /** The member may just be looking elsewhere. On a phone, the notice would lie over whatever page follows the login page. */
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

  /** Some errors are texts for the member, others are keys of them, which mean nothing before the language pack has come. */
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
