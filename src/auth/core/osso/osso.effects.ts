import type { HttpResponse } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import { catchError, map, mergeMap, type Observable, of, switchMap, take, takeUntil, tap, throwError } from 'rxjs';
import { type AuthFailure, sendRequest } from '../store/send-request';
import { AUTHENTICATION_CONFIG } from '../config/tokens';
import { AuthNotifications } from '../labels/notifications';
import { AuthenticationActions, noAction, SESSION_END } from '../store/authentication.actions';
import { decodeJwtPayload } from '../session/jwt';
import { AuthNavigation } from '../session/navigation';
import { OssoActions } from '../store/osso.actions';
import { selectIsEmailTokenUnderWay } from '../store/osso.reducer';
import { type HomeRealm, OssoService } from './osso.service';

/** Replaces pages that only wait for an answer in the history, since they would be empty when the member goes back. */
const inPlace = { replaceUrl: true };

/** Answers the requests of the sign-in, registration, password and profile screens. */
@Injectable()
export class OssoEffects {
  private readonly actions$ = inject(Actions);
  private readonly osso = inject(OssoService);
  private readonly navigation = inject(AuthNavigation);
  private readonly notifications = inject(AuthNotifications);
  private readonly loginRoute = inject(AUTHENTICATION_CONFIG).common.loginRoute;
  private readonly isEmailTokenUnderWay = inject(Store).selectSignal(selectIsEmailTokenUnderWay);

  readonly checkFederatedUser$ = createEffect(() =>
    this.actions$.pipe(
      ofType(OssoActions.checkFederatedUser),
      sendRequest({
        request: ({ payload: username }) => this.homeRealm(username),
        success: response => {
          const { emailToken, homeRealm } = response.body ?? {};
          if (emailToken) {
            this.osso.setEmailToken(emailToken);
            return [OssoActions.setBrandedUser()];
          }
          if (!homeRealm) return [OssoActions.checkFederatedUserFailed(undefined)];
          this.osso.navigateToFederated(homeRealm);
          return [OssoActions.checkFederatedUserSuccess(response)];
        },
        failed: error => [OssoActions.checkFederatedUserFailed(error)],
      }),
    ),
  );

  readonly federatedOnlyLogin$ = createEffect(() =>
    this.actions$.pipe(
      ofType(OssoActions.federatedOnlyLogin),
      sendRequest({
        request: ({ payload: username }) => this.homeRealm(username),
        success: response => {
          if (!response.body?.homeRealm) return [OssoActions.federatedOnlyLoginFailed()];
          this.osso.navigateToFederated(response.body.homeRealm);
          return [OssoActions.checkFederatedUserSuccess(response)];
        },
        failed: error => [OssoActions.checkFederatedUserFailed(error)],
      }),
    ),
  );

  readonly resetUserType$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(OssoActions.resetUserType, OssoActions.sendExpiredPasswordEmailSuccess),
        tap(() => this.osso.removeEmailToken()),
      ),
    { dispatch: false },
  );

  readonly createEmailToken$ = createEffect(() =>
    this.actions$.pipe(
      ofType(OssoActions.createAndSetEmailToken),
      sendRequest({
        request: ({ payload: username }) => this.osso.createEmailToken(username),
        success: ({ body }) => [OssoActions.createAndSetEmailTokenSuccess(body?.emailToken)],
        failed: error => [OssoActions.createAndSetEmailTokenFailed(error)],
      }),
    ),
  );

  readonly setEmailToken$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(OssoActions.createAndSetEmailTokenSuccess),
        tap(({ payload: token }) => this.osso.setEmailToken(token)),
      ),
    { dispatch: false },
  );

  readonly inAppBrandedLogin$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(OssoActions.inAppBrandedLogin),
        tap(({ payload: { loginUrl, loginForm } }) => this.osso.inAppBrandedLogin(loginUrl, loginForm)),
      ),
    { dispatch: false },
  );

  readonly inAppLoginSuccess$ = createEffect(() =>
    this.actions$.pipe(
      ofType(OssoActions.inAppLoginSuccess),
      map(({ payload: url }) => {
        const [token, refreshToken] = after(url, '?token=').split('&refreshToken=');
        return signIn(token, refreshToken) ?? AuthenticationActions.loginFailed('SERVER_ERROR');
      }),
    ),
  );

  readonly inAppBrandedLoginFailed$ = createEffect(() =>
    this.actions$.pipe(
      ofType(OssoActions.inAppBrandedLoginFailed),
      map(({ payload: url }) => AuthenticationActions.loginFailed(after(url, '?errorMessage='))),
    ),
  );

  readonly inAppRedirect$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(OssoActions.inAppBrandedLockoutRedirect, OssoActions.inAppBrandedPasswordExpiredRedirect),
        tap(({ type }) =>
          this.navigation.open(
            type === OssoActions.inAppBrandedLockoutRedirect.type ? '/osso/lockout' : '/osso/expired-password',
          ),
        ),
      ),
    { dispatch: false },
  );

  readonly devLogin$ = createEffect(() =>
    this.actions$.pipe(
      ofType(OssoActions.devModeLogin),
      sendRequest({
        request: ({ payload: username }) => this.osso.devLogin(username),
        success: response => [
          OssoActions.devModeLoginSuccess(response),
          signIn(response.body?.authToken, response.body?.refreshToken) ?? AuthenticationActions.loginFailed('SERVER_ERROR'),
        ],
        failed: error => {
          const message = error.error?.message;
          const known = error.status === 403 || error.status === 404;
          const text = known ? message : ['Internal Server Error', message].filter(Boolean).join(' - ');
          return [OssoActions.devModeLoginFailed(error), this.notifications.failure(text, error)];
        },
      }),
    ),
  );

  readonly validateRegistrationEmail$ = createEffect(() =>
    this.actions$.pipe(
      ofType(OssoActions.validateRegistrationEmailIsUnique),
      sendRequest({
        // Cancelled when somebody begins anew, since the answer would be about another address.
        request: ({ payload: username }) =>
          this.osso
            .validateRegistrationEmail(username)
            .pipe(takeUntil(this.actions$.pipe(ofType(OssoActions.resetValidateRegistrationEmailCheck)))),
        success: ({ body }) => [emailCheck(body, 'EMAIL_FAILURE_MESSAGE')],
        failed: error => [OssoActions.validateRegistrationEmailIsUniqueFailed(error)],
      }),
    ),
  );

  readonly registerUser$ = createEffect(() =>
    this.actions$.pipe(
      ofType(OssoActions.registerANewUser),
      sendRequest({
        request: ({ payload: record }) => this.osso.registerUser(record),
        success: () => [OssoActions.registerANewUserSuccess()],
        failed: error => [OssoActions.registerANewUserFailed(error)],
      }),
    ),
  );

  readonly validateRegistrationId$ = createEffect(() =>
    this.actions$.pipe(
      ofType(OssoActions.validateRegistrationID),
      sendRequest({
        request: ({ payload: id }) => this.explained(this.osso.validateRegistrationId(id)),
        success: () => [OssoActions.validateRegistrationIDSuccess()],
        failed: error => {
          const failed = OssoActions.validateRegistrationIDFailed(error);
          // The screen itself says that a link has expired, and what to do.
          if (error.error?.message === 'REGISTRATION_LINK_EXPIRED') return [failed];
          this.navigation.open(this.loginRoute, inPlace);
          return [this.linkFailure('REGISTRATION_VALIDATION', error), failed];
        },
      }),
    ),
  );

  readonly enterPrefilledRegistration$ = createEffect(() =>
    this.actions$.pipe(
      ofType(OssoActions.enterPrefilledRegistrationFlow),
      mergeMap(({ payload: prefill }) => [
        OssoActions.resetValidateRegistrationEmailCheck(),
        OssoActions.resetRegisterUserStage(),
        OssoActions.routeToRegistrationPageWithPrefillData(prefill),
      ]),
    ),
  );

  readonly routeToRegistration$ = createEffect(() =>
    this.actions$.pipe(
      ofType(OssoActions.routeToRegistrationPageWithPrefillData),
      sendRequest({
        request: ({ payload: prefill }) =>
          prefill ? this.osso.validateRegistrationEmail(prefill.username).pipe(takeUntil(this.navigation.left$)) : of(undefined),
        success: (response, { payload: queryParams }) => {
          this.navigation.open('/osso/registration', { queryParams });
          return [response ? emailCheck(response.body, 'PREFILL_EXISTING_OSSO_USER_MESSAGE') : noAction()];
        },
        failed: (_, { payload: queryParams }) => {
          this.navigation.open('/osso/registration', { queryParams });
          return [noAction()];
        },
      }),
    ),
  );

  readonly sendForgotPasswordEmail$ = createEffect(() =>
    this.actions$.pipe(
      ofType(OssoActions.sendForgotPasswordEmail),
      sendRequest({
        request: ({ payload: username }) => this.osso.sendForgotPasswordEmail(username),
        success: () => [OssoActions.sendForgotPasswordEmailSuccess()],
        failed: error => [
          // Reported as a success, so that nobody can find out which addresses have an account.
          error.error?.message === 'User not found'
            ? OssoActions.sendForgotPasswordEmailSuccess()
            : OssoActions.sendForgotPasswordEmailFailed(error),
        ],
      }),
    ),
  );

  readonly sendExpiredPasswordEmail$ = createEffect(() =>
    this.actions$.pipe(
      ofType(OssoActions.sendExpiredPasswordEmail),
      sendRequest({
        request: () => this.explained(this.sendExpiredPasswordEmail()),
        success: () => [OssoActions.sendExpiredPasswordEmailSuccess()],
        failed: error => {
          this.navigation.open(this.loginRoute, inPlace);
          const message = this.notifications.text('EXPIRED_PASSWORD', 'EXPIRED_PASSWORD_TOKEN_TOAST');
          return [OssoActions.sendExpiredPasswordEmailFailed(error), this.notifications.failure(message, error)];
        },
      }),
    ),
  );

  readonly validateResetPasswordId$ = createEffect(() =>
    this.actions$.pipe(
      ofType(OssoActions.validateResetPasswordID),
      sendRequest({
        request: ({ payload: id }) => this.explained(this.osso.validateResetPasswordId(id)),
        success: (_, { payload: id }) => {
          this.navigation.open('/osso/reset-password', inPlace);
          return [OssoActions.validateResetPasswordIDSuccess(id)];
        },
        failed: error => {
          this.navigation.open(this.loginRoute, inPlace);
          return [this.linkFailure('VALIDATE_RESET_PASSWORD_ID', error), OssoActions.validateResetPasswordIDFailed(error)];
        },
      }),
    ),
  );

  readonly resetPassword$ = createEffect(() =>
    this.actions$.pipe(
      ofType(OssoActions.resetPassword),
      sendRequest({
        request: ({ payload: request }) => this.osso.resetPassword(request),
        success: () => [OssoActions.resetPasswordSuccess()],
        failed: error => [OssoActions.resetPasswordFailed(error)],
      }),
    ),
  );

  readonly goToProfile$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(OssoActions.goToProfile),
        tap(() => this.navigation.open('/osso/user-profile')),
      ),
    { dispatch: false },
  );

  readonly getProfile$ = createEffect(() =>
    this.actions$.pipe(
      ofType(OssoActions.getProfile),
      sendRequest({
        // Cancelled when the session ends or another begins, since the next member would find this one's data in the form.
        request: () =>
          this.osso
            .getUserProfile()
            .pipe(takeUntil(this.actions$.pipe(ofType(AuthenticationActions.loginSuccess, ...SESSION_END)))),
        success: ({ body }) => (body ? [OssoActions.getProfileSuccess(body)] : []),
        failed: error => [OssoActions.getProfileFailed(error)],
      }),
    ),
  );

  readonly updateProfile$ = createEffect(() =>
    this.actions$.pipe(
      ofType(OssoActions.updateProfile),
      sendRequest({
        request: ({ payload: profile }) => this.osso.updateUserProfile(profile),
        success: () => [OssoActions.updateProfileSuccess()],
        failed: error => [OssoActions.updateProfileFailed(error)],
      }),
    ),
  );

  readonly resetProfilePassword$ = createEffect(() =>
    this.actions$.pipe(
      ofType(OssoActions.userProfileResetPassword),
      sendRequest({
        request: ({ payload: username }) => this.osso.sendForgotPasswordEmail(username),
        success: () => [
          OssoActions.userProfileResetPasswordSuccess(),
          this.notifications.success(this.notifications.text('USER_PROFILE', 'USER_PROFILE_RESET_PASSWORD_SUCCESS_TOAST')),
        ],
        failed: error => [
          OssoActions.userProfileResetPasswordFailed(error),
          this.notifications.failure(this.notifications.text('USER_PROFILE', 'USER_PROFILE_RESET_PASSWORD_FAIL_TOAST'), error),
        ],
      }),
    ),
  );

  /** Cancelled by a successful sign-in: a late answer would open another sign-in page over a member who is already in. */
  private homeRealm(username: string): Observable<HttpResponse<HomeRealm>> {
    return this.osso.checkFederatedUser(username).pipe(takeUntil(this.actions$.pipe(ofType(AuthenticationActions.loginSuccess))));
  }

  /** The request needs the e-mail token, which names the account. The sign-in that led here may still be loading it. */
  private sendExpiredPasswordEmail(): Observable<unknown> {
    const settled$: Observable<unknown> = this.isEmailTokenUnderWay()
      ? this.actions$.pipe(ofType(OssoActions.createAndSetEmailTokenSuccess, OssoActions.createAndSetEmailTokenFailed), take(1))
      : of(undefined);
    return settled$.pipe(
      switchMap(() => (this.osso.getEmailToken() ? this.osso.sendExpiredPasswordEmail() : throwError(() => ({})))),
    );
  }

  /** Holds a refusal back until there are texts to explain it: a mailed link or the identity provider may have started the app. */
  private explained<T>(answer$: Observable<T>): Observable<T> {
    return answer$.pipe(
      catchError((error: unknown) => this.notifications.textsReady$.pipe(switchMap(() => throwError(() => error)))),
    );
  }

  /** The notice that a mailed link was refused, with the reason. */
  private linkFailure(group: string, failure: AuthFailure): Action {
    const message = failure.error?.message;
    const key = failure.status === 500 || !message ? 'INTERNAL_FAILURE_MESSAGE' : message.toUpperCase();
    return this.notifications.failure(this.notifications.text(group, key), failure);
  }
}

function after(text: string, mark: string): string {
  return text.slice(text.indexOf(mark) + mark.length);
}

function signIn(token: string | undefined, refreshToken: string | undefined): Action | undefined {
  const claims = decodeJwtPayload(token);
  if (!token || !claims) return undefined;
  const isFederatedOrWhitelisted = !!(claims.isWhitelistLogin || claims.isFederated);
  return AuthenticationActions.loginSuccess({ token, refreshToken, isFederatedOrWhitelisted });
}

/** Only an explicit "exists: false" lets a registration go on. */
function emailCheck(answer: { exists?: boolean } | null, message: string): Action {
  return answer?.exists === false
    ? OssoActions.validateRegistrationEmailIsUniqueSuccess()
    : OssoActions.validateRegistrationEmailIsUniqueFailed({ error: { message } });
}
