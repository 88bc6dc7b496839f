/*
 * Turns session actions into requests, timers, navigation and further actions. A sign-in goes from
 * `loginSuccess` through `begin`, which stores the tokens and then either opens the landing route
 * or waits for the second factor. A session check reads the stored token and has it renewed.
 * Renewals form a loop: each success starts the timer whose action requests the next one, and a
 * refusal logs out. These paths share the mutable flags of the class, which `forget` clears so
 * that they don't leak into the next session.
 */
import { inject, Injectable } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import type { Action } from '@ngrx/store';
import { delayWhen, map, mergeMap, retry, takeUntil, tap, throwError } from 'rxjs';
import { isOutage, online$ } from '~/util';
import { sendRequest } from '../store/send-request';
import { AUTHENTICATION_CONFIG } from '../config/tokens';
import { AuthNotifications } from '../labels/notifications';
import { MfaActions } from '../store/mfa.actions';
import { OssoActions } from '../store/osso.actions';
import {
  AuthenticationActions,
  type EndedBy,
  type LoginSuccessPayload,
  noAction,
  noop,
  SESSION_END,
} from '../store/authentication.actions';
import { AuthenticationService } from './authentication.service';
import { devicePrint } from './device-print';
import { decodeJwtPayload, isFederatedOrWhitelisted } from './jwt';
import { AuthNavigation } from './navigation';
import { PAGE_LOCATION } from './page-location';

/** Begins, checks, renews and ends sessions. */
@Injectable()
export class AuthenticationEffects {
  private readonly actions$ = inject(Actions);
  private readonly session = inject(AuthenticationService);
  private readonly config = inject(AUTHENTICATION_CONFIG);
  private readonly navigation = inject(AuthNavigation);
  private readonly notifications = inject(AuthNotifications);
  private readonly page = inject(PAGE_LOCATION);

  private readonly mfaEnabled = !this.config.mfa.bypassMfa;
  /** True when the host has signed the member in itself: there are no tokens, timers or second factor here then. */
  private bypassMode = false;
  private isFederatedOrWhitelisted = false;
  /** True from a sign-in until the second factor is passed and the landing route opens. */
  private postLogin = false;

  readonly getCountryList$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthenticationActions.getCountryList),
      sendRequest({
        request: () => this.session.getCountryList(),
        // An answer without a body counts as an empty list, not as a failure.
        success: ({ body }) => [AuthenticationActions.getCountryListSuccess(body ?? [])],
        failed: error => [AuthenticationActions.getCountryListFailed(error)],
      }),
    ),
  );

  readonly getLanguageList$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthenticationActions.getLanguageList),
      sendRequest({
        request: () => this.session.getLanguageList(),
        success: ({ body }) => [AuthenticationActions.getLanguageListSuccess(body ?? [])],
        failed: error => [AuthenticationActions.getLanguageListFailed(error)],
      }),
    ),
  );

  readonly loginSuccess$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthenticationActions.loginSuccess),
      mergeMap(({ payload }) => this.begin(payload)),
    ),
  );

  /**
   * `map` runs after the delay, so the text is looked up only once `textsReady$` has emitted. A
   * code 'locked' would be looked up as 'LOCKED' under 'LOGIN'.
   */
  readonly loginFailed$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthenticationActions.loginFailed),
      delayWhen(() => this.notifications.textsReady$),
      map(({ payload: code }) => this.notifications.failure(this.notifications.text('LOGIN', code.toUpperCase()))),
    ),
  );

  /**
   * A session check starts the second factor too, but leaves `postLogin` false. The member then
   * stays on the current page; only a sign-in goes on to the landing route.
   */
  readonly mfaSuccess$ = createEffect(() =>
    this.actions$.pipe(
      ofType(MfaActions.mfaAuthSuccessDone),
      map(() => {
        if (!this.postLogin) return noAction();
        this.postLogin = false;
        this.land();
        return AuthenticationActions.loginFinish();
      }),
    ),
  );

  readonly loginBypass$ = createEffect(() =>
    this.actions$.pipe(
      ofType(OssoActions.bypassLogin),
      map(({ payload: token }) => {
        // Set before `loginSuccess` goes out, since `begin` reads it there. The session is begun
        // here, without a refresh token, and `begin` then only opens the landing route.
        this.bypassMode = true;
        this.session.begin(token);
        return AuthenticationActions.loginSuccess({ token });
      }),
    ),
  );

  readonly checkSession$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthenticationActions.checkSession),
      mergeMap(() => this.check()),
    ),
  );

  /**
   * `check` has set the exemption before this action arrives, so `timeoutApplies` judges the
   * current member. `check` doesn't look at the token's expiry, so it is the renewal requested
   * here that settles whether an old session may go on.
   */
  readonly checkSessionSuccess$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthenticationActions.checkSessionSuccess),
      mergeMap(() => [
        AuthenticationActions.checkSessionFinish(),
        AuthenticationActions.refreshToken(),
        ...(this.timeoutApplies ? [AuthenticationActions.resetSessionTimeout()] : []),
      ]),
    ),
  );

  readonly refreshToken$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthenticationActions.refreshToken),
      sendRequest({
        // `takeUntil` comes after `retry`, so the end of the session also stops a wait for the
        // network, not just a request under way.
        request: () =>
          this.session.requestRefreshToken().pipe(
            // In an outage, the request is repeated once the network is back. Only a refusal ends the session, since the token
            // outlasts most outages.
            retry({ delay: error => (isOutage(error) ? online$ : throwError(() => error)) }),
            // Cancelled when the session ends, since the answer would bring its token back.
            takeUntil(this.actions$.pipe(ofType(...SESSION_END))),
          ),
        // The answer itself isn't needed here. Even the null for an unreadable one counts as
        // success, so the timer starts again and the next renewal is tried.
        success: () => [AuthenticationActions.refreshTokenSuccess()],
        failed: error => [AuthenticationActions.refreshTokenFailed(error)],
      }),
    ),
  );

  readonly refreshTokenSuccess$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(AuthenticationActions.refreshTokenSuccess),
        tap(() => this.session.setRefreshTokenTimer()),
      ),
    { dispatch: false },
  );

  readonly refreshTokenFailed$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthenticationActions.refreshTokenFailed),
      map(() => AuthenticationActions.logout()),
    ),
  );

  readonly updateRefreshTokenTime$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(AuthenticationActions.updateRefreshTokenTime),
        tap(({ payload: seconds }) => this.session.updateRefreshTokenExpiresInTime(seconds)),
      ),
    { dispatch: false },
  );

  readonly resetRefreshTokenTime$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(AuthenticationActions.resetRefreshTokenTime),
        tap(() => this.session.resetRefreshTokenExpiresInTime()),
      ),
    { dispatch: false },
  );

  readonly resetSessionTimeout$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(AuthenticationActions.resetSessionTimeout),
        tap(() => {
          // Both timers start together because they measure the same period. With a period of 900
          // seconds and a warning time of 60, the timeout falls at 900 and the warning starts at
          // 840, counting down from 60.
          this.session.setSessionTimeoutTimer();
          this.session.setSessionTimeoutWarningTimer();
        }),
      ),
    { dispatch: false },
  );

  readonly sessionTimeout$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthenticationActions.sessionTimeout),
      mergeMap((): Action[] => {
        if (this.config.common.customSessionTimeoutLogout) {
          this.forget();
          // Unlike `end`, this leaves the session open and emits nothing on `ended$`, so the
          // member's data stay on the page. No route is opened here either.
          this.session.logout();
          return [AuthenticationActions.sessionTimeoutCustomLogout()];
        }
        const message = this.notifications.text('SESSION_TIMEOUT', 'TOAST_MESSAGE');
        return [AuthenticationActions.sessionTimeoutLogout(), this.notifications.failure(message)];
      }),
    ),
  );

  readonly sessionTimeoutLogout$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(AuthenticationActions.sessionTimeoutLogout),
        tap(() => this.end('other', this.config.common.logoutRoute)),
      ),
    { dispatch: false },
  );

  /**
   * `end` clears `postLogin`, but the argument that reads it is evaluated first. `logoutFinish`
   * goes out only after the session has ended.
   */
  readonly logout$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthenticationActions.logout),
      map(({ payload: route, by }) => {
        // Going back from the second factor only cancels a sign-in, so other tabs are not logged out.
        this.end(this.postLogin && by === 'member' ? 'other' : by, route || this.config.common.logoutRoute);
        return AuthenticationActions.logoutFinish();
      }),
    ),
  );

  readonly lockoutLogout$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(AuthenticationActions.lockoutLogout),
        tap(({ payload }) => this.end('other', payload.route || this.config.common.logoutRoute)),
      ),
    { dispatch: false },
  );

  readonly singleLogout$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthenticationActions.singleLogout),
      sendRequest({
        request: () => this.session.singleLogout(),
        success: response => {
          // Assigning `href` only starts to leave the page, so the code runs on and the next
          // action can still end the session. Without a body, the page stays but the session ends
          // all the same.
          if (response.body) this.page.href = response.body.requestUrl;
          return [AuthenticationActions.singleLogoutSuccess(response)];
        },
        failed: error => [AuthenticationActions.singleLogoutFailed(error)],
      }),
    ),
  );

  /**
   * Ends as 'member', so that the other tabs log out as well. No route is opened, as the page may
   * already be leaving.
   */
  readonly singleLogoutSuccess$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(AuthenticationActions.singleLogoutSuccess),
        tap(() => this.session.end('member')),
      ),
    { dispatch: false },
  );

  readonly singleLogoutSuccessMessage$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AuthenticationActions.singleLogoutSuccessMessage),
      delayWhen(() => this.notifications.textsReady$),
      map(() => this.notifications.success(this.notifications.text('COMMON_LABELS', 'SINGLE_LOGOUT_SUCCESS_MESSAGE'))),
    ),
  );

  /**
   * `disableSessionTimeout` wins over the rest. If it is false, an exempt member is timed out only
   * with `enableAllUserSessionTimeout`, and any other member in either case.
   */
  private get timeoutApplies(): boolean {
    const { disableSessionTimeout, enableAllUserSessionTimeout } = this.config.common;
    return !disableSessionTimeout && (enableAllUserSessionTimeout || !this.isFederatedOrWhitelisted);
  }

  private begin({ token, refreshToken, isFederatedOrWhitelisted: exempt = false }: LoginSuccessPayload): Action[] {
    if (this.bypassMode) {
      // `loginBypass$` has begun the session already. Beginning it again would first end that one
      // and so emit on `ended$`.
      this.land();
      return [noop()];
    }

    // Comes before the timers are set, since beginning a session ends the one before and stops all
    // timers. It also stores the token that `hasRunOut` reads.
    this.session.begin(token, refreshToken);
    // A new token that has expired already means that this device's clock is wrong. No page would open with it.
    if (this.session.hasRunOut) return [AuthenticationActions.logout()];
    this.session.setRefreshTokenTimer();
    // Must be set before `timeoutApplies` is read below.
    this.isFederatedOrWhitelisted = exempt;

    const actions: Action[] = this.timeoutApplies ? [AuthenticationActions.resetSessionTimeout()] : [];
    if (this.mfaEnabled) {
      this.postLogin = true;
      return [...actions, ...this.startMfa()];
    }
    this.land();
    return [...actions, AuthenticationActions.loginFinish()];
  }

  private check(): Action[] {
    const claims = decodeJwtPayload(this.session.getSessionToken());
    if (!claims) return [AuthenticationActions.checkSessionFailed('Unauthenticated')];

    const exempt = isFederatedOrWhitelisted(claims, this.config);
    this.isFederatedOrWhitelisted = exempt;
    return [
      ...(!exempt && this.mfaEnabled ? this.startMfa() : []),
      AuthenticationActions.checkSessionSuccess({ isFederatedOrWhitelisted: exempt }),
    ];
  }

  private startMfa(): Action[] {
    return [MfaActions.loadUserInfo(devicePrint()), MfaActions.loadSystemInfo()];
  }

  private land(): void {
    this.navigation.open(this.config.common.loginSuccessRoute, { replaceUrl: true });
  }

  /**
   * Clears the flags and the session before it navigates, so that the next page opens without the
   * old tokens and dialogs. An undefined route leaves the member where they are.
   */
  private end(by: EndedBy, route?: string): void {
    this.forget();
    this.session.end(by);
    if (route !== undefined) this.navigation.open(route);
  }

  /**
   * Were `bypassMode` left true, the next ordinary sign-in would open the landing route without
   * storing its token.
   */
  private forget(): void {
    this.bypassMode = false;
    this.isFederatedOrWhitelisted = false;
    this.postLogin = false;
  }
}
