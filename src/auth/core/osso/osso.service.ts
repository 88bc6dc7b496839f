import { HttpClient, HttpContext, type HttpResponse } from '@angular/common/http';
import { DOCUMENT, inject, Injectable, NgZone } from '@angular/core';
import { AbstractControl } from '@angular/forms';
import { type Action, Store } from '@ngrx/store';
import { catchError, filter, finalize, map, type Observable, of, Subscription, take, tap, timeout } from 'rxjs';
import { type BrowserWindow, InAppBrowser, type WindowEvent, withPatience } from '~/device';
import { NOT_TWICE, UNANSWERED_ERROR, unread } from '~/util';
import { AUTHENTICATION_CONFIG } from '../config/tokens';
import { PAGE_LOCATION } from '../session/page-location';
import { StoredToken } from '../session/stored-token';
import type { AuthFailure } from '../store/send-request';
import { OssoActions } from '../store/osso.actions';
import type { LoginFormValue, OssoProfile, RegistrationRecord, ResetPasswordRequest } from '../store/osso.types';
import { signInForm } from './sign-in-form';

export interface HomeRealm {
  /** Set if the member has an account here. */
  emailToken?: string;
  /** Set if the member signs in with another organisation. */
  homeRealm?: string;
}

/** Milliseconds without an event after which a hidden sign-in page counts as failed. */
const SILENCE = 60_000;
const SERVER_ERROR = '?errorMessage=SERVER_ERROR';

/** Talks to single sign-on, and signs members in on the identity provider's own pages. */
@Injectable({ providedIn: 'root' })
export class OssoService {
  private readonly config = inject(AUTHENTICATION_CONFIG);
  private readonly http = inject(HttpClient);
  private readonly browser = inject(InAppBrowser);
  private readonly store = inject(Store);
  private readonly zone = inject(NgZone);
  private readonly document = inject(DOCUMENT);
  private readonly page = inject(PAGE_LOCATION);

  private readonly emailToken = new StoredToken('email_token');
  private attempt?: Subscription;

  /** Signs in on the identity provider's page in a hidden window. */
  inAppBrandedLogin(loginUrl: string, loginForm: LoginFormValue | AbstractControl<LoginFormValue>): void {
    const typed = loginForm instanceof AbstractControl ? loginForm.getRawValue() : loginForm;
    const form = signInForm(this.document, loginUrl, typed).outerHTML;
    const page = `<!doctype html><meta charset="utf-8">${form}<script>document.forms[0].submit()</script>`;
    const window = this.browser.open(dataUrl(page), { hidden: true });
    const outcome = ({ type, url = '' }: WindowEvent): Action | undefined =>
      type === 'loaderror' ? OssoActions.inAppBrandedLoginFailed(SERVER_ERROR) : this.brandedOutcome(url);
    this.follow(
      window,
      window.events$.pipe(
        withPatience(),
        timeout({ each: SILENCE, with: () => of<WindowEvent>({ type: 'loaderror' }) }),
        map(outcome),
      ),
    );
  }

  /** Sends the member to the sign-in page of their own organisation. */
  navigateToFederated(realm: string): void {
    const { federatedLoginUrl, relayState } = this.config.osso;
    const { phoneApp, phoneBrowserTesting } = this.config.common;
    const state = relayState ? `&RelayState=${encodeURIComponent(relayState)}` : '';
    const address = `${federatedLoginUrl}?realm=${encodeURIComponent(realm)}${state}`;

    if (!phoneApp || phoneBrowserTesting) {
      this.page.href = address;
      return;
    }
    const window = this.browser.open(address);
    this.follow(
      window,
      window.events$.pipe(
        // The member has closed the window, so nothing may go on waiting for the sign-in.
        map(({ type, url = '' }) => (type === 'exit' ? OssoActions.federatedOnlyLoginFailed() : signedIn(url))),
      ),
    );
  }

  checkFederatedUser(username: string): Observable<HttpResponse<HomeRealm>> {
    return this.http.get<HomeRealm>(`${this.config.osso.homeRealmUrl}/${encodeURIComponent(username)}`, { observe: 'response' });
  }

  validateRegistrationEmail(username: string): Observable<HttpResponse<{ exists?: boolean }>> {
    return this.post('/registration/username/validate', { username });
  }

  registerUser(record: RegistrationRecord): Observable<HttpResponse<unknown> | null> {
    return this.sendOnce('/registration', record, error =>
      // The address was free before, so if it is taken now, the account was created.
      this.validateRegistrationEmail(record.username).pipe(
        tap(({ body }) => {
          if (!body?.exists) throw error;
        }),
      ),
    );
  }

  validateRegistrationId(verificationId: string): Observable<HttpResponse<unknown> | null> {
    return this.send('/registration/complete', { verificationId });
  }

  sendForgotPasswordEmail(username: string): Observable<HttpResponse<unknown> | null> {
    return this.send('/password/sendmail', { username });
  }

  sendExpiredPasswordEmail(): Observable<HttpResponse<unknown> | null> {
    return this.send('/password/expired/sendmail', {});
  }

  validateResetPasswordId(resetPasswordId: string): Observable<HttpResponse<unknown> | null> {
    return this.send('/password/validate-reset-password-id', { resetPasswordId });
  }

  resetPassword(request: ResetPasswordRequest): Observable<HttpResponse<unknown> | null> {
    return this.sendOnce('/password/reset', request, () =>
      this.send('/password/reset', request).pipe(
        catchError((refusal: AuthFailure) => {
          // The link was good before, so if it is invalid now, the first request has used it: the password was changed.
          if (refusal.error?.message !== 'INVALID_RESET_PASSWORD_ID') throw refusal;
          return of(null);
        }),
      ),
    );
  }

  getUserProfile(): Observable<HttpResponse<OssoProfile>> {
    return this.http.get<OssoProfile>(this.address('/profile'), { observe: 'response', withCredentials: true });
  }

  updateUserProfile(profile: OssoProfile): Observable<HttpResponse<unknown> | null> {
    return this.http.put(this.address('/profile'), profile, { observe: 'response', withCredentials: true }).pipe(unread());
  }

  createEmailToken(username: string): Observable<HttpResponse<{ emailToken: string }>> {
    return this.http.get<{ emailToken: string }>(this.address(`/email-token/${encodeURIComponent(username)}`), {
      observe: 'response',
    });
  }

  /** Signs in by user name alone, where the back end allows it for development. */
  devLogin(username: string): Observable<HttpResponse<{ authToken: string; refreshToken: string }>> {
    const address = this.address(`/dev/login/${encodeURIComponent(username)}?useOsso=0&doRedirect=0`);
    return this.http.get<{ authToken: string; refreshToken: string }>(address, { observe: 'response' });
  }

  setEmailToken(token: string | null | undefined): void {
    this.emailToken.write(token);
  }

  getEmailToken(): string | null {
    return this.emailToken.read();
  }

  removeEmailToken(): void {
    this.emailToken.write(null);
  }

  /** Waits for the first outcome of a window and then closes it. An earlier attempt that is still running is cancelled. */
  private follow(window: BrowserWindow, outcomes$: Observable<Action | undefined>): void {
    this.attempt?.unsubscribe();
    this.attempt = this.zone.runOutsideAngular(() =>
      outcomes$
        .pipe(
          filter(outcome => outcome !== undefined),
          take(1),
          finalize(() => window.close()),
        )
        .subscribe(outcome => this.zone.run(() => this.store.dispatch(outcome))),
    );
  }

  private brandedOutcome(url: string): Action | undefined {
    const success = signedIn(url);
    if (success) return success;
    // The failure address is left out, since it only leads on to the login page.
    const { ossoFailureUrl } = this.config.osso;
    const atFailureUrl = !!ossoFailureUrl && url.includes(ossoFailureUrl);
    if (!atFailureUrl && url.includes(this.config.common.loginRoute) && url.includes('?errorMessage')) {
      return OssoActions.inAppBrandedLoginFailed(url);
    }
    if (url.includes('/osso/lockout')) return OssoActions.inAppBrandedLockoutRedirect();
    if (url.includes('/osso/expired-password')) return OssoActions.inAppBrandedPasswordExpiredRedirect();
    return undefined;
  }

  /** Sends what can't be done twice. If the answer is lost, `findOut` tells whether it was done. */
  private sendOnce(
    path: string,
    body: unknown,
    findOut: (error: unknown) => Observable<HttpResponse<unknown> | null>,
  ): Observable<HttpResponse<unknown> | null> {
    const context = new HttpContext().set(NOT_TWICE, true);
    return this.http.post(this.address(path), body, { observe: 'response', context }).pipe(
      unread(),
      catchError((error: unknown) => {
        if (error !== UNANSWERED_ERROR) throw error;
        return findOut(error);
      }),
    );
  }

  private send(path: string, body: unknown): Observable<HttpResponse<unknown> | null> {
    return this.post(path, body).pipe(unread());
  }

  private post<T>(path: string, body: unknown): Observable<HttpResponse<T>> {
    return this.http.post<T>(this.address(path), body, { observe: 'response' });
  }

  private address(path: string): string {
    return `${this.config.common.apiUrl}/osso${path}`;
  }
}

function signedIn(url: string): Action | undefined {
  return url.includes('?token=') && url.includes('&refreshToken=') ? OssoActions.inAppLoginSuccess(url) : undefined;
}

/** Makes a `data:` URL in base64 of the page's UTF-8 bytes, since a password may hold any character. */
function dataUrl(page: string): string {
  const bytes = Array.from(new TextEncoder().encode(page), byte => String.fromCharCode(byte)).join('');
  return `data:text/html;charset=utf-8;base64,${btoa(bytes)}`;
}
