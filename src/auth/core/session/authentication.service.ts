import { HttpClient, type HttpResponse } from '@angular/common/http';
import { inject, Injectable, Injector, NgZone, type OnDestroy } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { type Action, Store } from '@ngrx/store';
import {
  BehaviorSubject,
  catchError,
  filter,
  merge,
  type Observable,
  of,
  Subject,
  Subscription,
  take,
  throwError,
  timer,
} from 'rxjs';
import { awake$, isUnreadable, online$ } from '~/util';
import { AUTHENTICATION_CONFIG, type DialogRef, MODAL_SERVICE } from '../config/tokens';
import { AuthFacade } from './auth.facade';
import { AuthenticationActions, type EndedBy, type KeyValue } from '../store/authentication.actions';
import { decodeJwtPayload, isJwtPayloadValid } from './jwt';
import { SessionTokens } from './session-tokens';

const withCredentials = { observe: 'response', withCredentials: true } as const;
/** Milliseconds. A session that ends by itself sooner than this would most likely do so again. */
const SHORT = 60_000;

export interface EndedSession {
  by: EndedBy;
  wasShort: boolean;
  /** Whether the token had expired, by the clock of this device. */
  hadRunOut: boolean;
}

/** Holds the session, whichever way the member has signed in: its tokens, its requests to the back end and its timers. */
@Injectable({ providedIn: 'root' })
export class AuthenticationService implements OnDestroy {
  private readonly config = inject(AUTHENTICATION_CONFIG);
  private readonly http = inject(HttpClient);
  private readonly store = inject(Store);
  private readonly zone = inject(NgZone);
  private readonly injector = inject(Injector);
  private readonly tokens = inject(SessionTokens);

  private inactivityPeriod = this.config.common.refreshTokenExpiresIn;
  private refreshTimer?: Subscription;
  private inactivityTimer?: Subscription;
  private warningTimer?: Subscription;
  private warning?: DialogRef;
  private begun?: number;
  private readonly ended = new Subject<EndedSession>();
  /** Emits when the device may have slept. */
  private readonly woken = new Subject<unknown>();

  /** Changes when a session begins or ends. What a late answer says of the session is true only of the one that asked. */
  id = 0;

  /** Emits when a session has ended, so that all of the member's data can be dropped. */
  readonly ended$ = this.ended.asObservable();

  /** The seconds left before the session times out, once the warning is due. */
  readonly sessionTimeoutWarningTimer$ = new BehaviorSubject<number | null>(null);

  constructor() {
    // Subscribed before any page, since pages then load their data anew, which restarts the timers.
    merge(awake$, online$).pipe(takeUntilDestroyed()).subscribe(this.woken);
    const { common, mfa } = this.config;
    const facade = inject(AuthFacade);
    this.store.dispatch(AuthenticationActions.setAppName(common.displayName || common.appName));
    if (common.labels) facade.updateLabels(common.labels);
    if (mfa.locale) facade.setMfaLocale(mfa.locale);
  }

  ngOnDestroy(): void {
    this.closeSessionTimeoutWarningModal();
    this.killAllSubscriptions();
  }

  getCountryList(): Observable<HttpResponse<KeyValue[]>> {
    return this.http.get<KeyValue[]>(`${this.config.common.apiUrl}/osso/system/Country/key-values`, { observe: 'response' });
  }

  getLanguageList(): Observable<HttpResponse<KeyValue[]>> {
    return this.http.get<KeyValue[]>(`${this.config.common.apiUrl}/osso/system/Language/key-values`, { observe: 'response' });
  }

  /** The session token without the "Bearer " that some back ends put before it. */
  getSessionToken(): string | null {
    return this.tokens.session?.replace(/^Bearer\s/, '') || null;
  }

  setSessionToken(token: string | null | undefined): void {
    this.tokens.session = token;
  }

  getRefreshToken(): string | null {
    return this.tokens.refresh;
  }

  setRefreshToken(token: string | null | undefined): void {
    this.tokens.refresh = token;
  }

  /**
   * Requests a new session token. It comes in a header of the answer, which `AuthInterceptor` reads. So the page of a proxy is no
   * refusal: the session goes on with its old token, and the next renewal may get through.
   */
  requestRefreshToken(): Observable<HttpResponse<unknown> | null> {
    const address = `${this.config.common.apiUrl}/osso/token/refresh`;
    return this.http
      .post(address, { token: this.getRefreshToken() }, withCredentials)
      .pipe(catchError((error: unknown) => (isUnreadable(error) ? of(null) : throwError(() => error))));
  }

  singleLogout(): Observable<HttpResponse<{ requestUrl: string }>> {
    return this.http.post<{ requestUrl: string }>(`${this.config.common.apiUrl}/osso/logout`, {}, withCredentials);
  }

  /** Begins every session, whichever way the member has signed in, and first ends the one before. */
  begin(token: string, refreshToken?: string): void {
    this.end('other');
    this.setRefreshToken(refreshToken);
    this.setSessionToken(token);
    this.begun = Date.now();
  }

  /** Ends every session. */
  end(by: EndedBy): void {
    const { isOpen, isShort: wasShort, hasRunOut: hadRunOut } = this;
    this.logout(by);
    this.begun = undefined;
    this.id++;
    if (!isOpen) return;
    // In Angular's zone, so that the dialogs are gone before the next page opens.
    this.zone.run(() => this.injector.get(MODAL_SERVICE, null)?.closeAnyOpenModals?.());
    this.ended.next({ by, wasShort, hadRunOut });
  }

  /**
   * True from `begin` to `end`. After a timeout, the tokens are gone, but the member's data stay on the screen until they try to
   * go on.
   */
  get isOpen(): boolean {
    return this.begun !== undefined;
  }

  get isShort(): boolean {
    return this.begun !== undefined && Date.now() - this.begun < SHORT;
  }

  get hasRunOut(): boolean {
    const claims = decodeJwtPayload(this.getSessionToken());
    return !!claims && !isJwtPayloadValid(claims);
  }

  /** Removes the tokens and stops the timers. The session stays open until `end`. */
  logout(by?: EndedBy): void {
    this.closeSessionTimeoutWarningModal();
    this.tokens.clear(by);
    this.killAllSubscriptions();
  }

  setRefreshTokenTimer(): void {
    this.refreshTimer?.unsubscribe();
    this.refreshTimer = this.after(this.config.common.jwtTokenExpiresIn, AuthenticationActions.refreshToken());
  }

  setSessionTimeoutTimer(): void {
    this.inactivityTimer?.unsubscribe();
    this.inactivityTimer = this.after(this.inactivityPeriod, AuthenticationActions.sessionTimeout());
  }

  setSessionTimeoutWarningTimer(): void {
    const { disableSessionTimeout, sessionTimeoutWarningTime: length } = this.config.common;
    if (disableSessionTimeout || !length) return;

    this.closeSessionTimeoutWarningModal();
    this.warningTimer?.unsubscribe();
    const start = Math.max(this.inactivityPeriod - length, 0) * 1000;
    this.warningTimer = this.zone.runOutsideAngular(() =>
      timer(start, 1000).subscribe(tick => this.zone.run(() => this.warn(length - tick))),
    );
  }

  /** Sets the time for the next start of the inactivity timer. One that runs already keeps its length. */
  updateRefreshTokenExpiresInTime(seconds: number): void {
    this.inactivityPeriod = seconds;
  }

  resetRefreshTokenExpiresInTime(): void {
    this.inactivityPeriod = this.config.common.refreshTokenExpiresIn;
  }

  killAllSubscriptions(): void {
    this.refreshTimer?.unsubscribe();
    this.inactivityTimer?.unsubscribe();
    this.warningTimer?.unsubscribe();
  }

  closeSessionTimeoutWarningModal(): void {
    this.warning?.close();
    this.warning = undefined;
  }

  /** Waits outside Angular's zone, since only the dispatch needs change detection. */
  private after(seconds: number, action: Action): Subscription {
    const due = Date.now() + seconds * 1000;
    // Timers stand still while a phone sleeps, so the clock decides when it wakes.
    const overslept$ = this.woken.pipe(filter(() => Date.now() >= due));
    return this.zone.runOutsideAngular(() =>
      merge(timer(seconds * 1000), overslept$)
        .pipe(take(1))
        .subscribe(() => this.zone.run(() => this.store.dispatch(action))),
    );
  }

  private warn(secondsLeft: number): void {
    this.sessionTimeoutWarningTimer$.next(secondsLeft);
    // Injected when needed, since the dialogs of a front end inject the session's services themselves.
    this.warning ??= this.injector
      .get(MODAL_SERVICE, null)
      ?.openSessionTimeoutModal?.(this.config.common.customSessionTimeoutWarningTemplate, this.sessionTimeoutWarningTimer$);
  }
}
