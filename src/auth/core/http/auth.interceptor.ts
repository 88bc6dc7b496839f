import { type HttpEvent, type HttpHandler, type HttpInterceptor, type HttpRequest, HttpResponseBase } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { Store } from '@ngrx/store';
import { type Observable, tap } from 'rxjs';
import { isSameOrigin } from '~/util';
import { AUTHENTICATION_CONFIG } from '../config/tokens';
import { OssoService } from '../osso/osso.service';
import { AuthenticationActions } from '../store/authentication.actions';
import { selectIsFederatedOrWhitelisted } from '../store/authentication.reducer';
import { AuthenticationService } from '../session/authentication.service';
import { RefusedSession } from './refused-session';

/**
 * Adds the member's token to requests, keeps renewed tokens, restarts the inactivity timer, and signs out when the back end
 * refuses the session.
 */
@Injectable({ providedIn: 'root' })
export class AuthInterceptor implements HttpInterceptor {
  private readonly config = inject(AUTHENTICATION_CONFIG).common;
  private readonly store = inject(Store);
  private readonly session = inject(AuthenticationService);
  private readonly osso = inject(OssoService);
  private readonly refusedSession = inject(RefusedSession);
  private readonly isFederatedOrWhitelisted = this.store.selectSignal(selectIsFederatedOrWhitelisted);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    // Tokens are sent only to the back end, and only its answers may replace them.
    const own = isSameOrigin(request.url, this.config.apiUrl ?? '');
    const setHeaders = { ...this.config.customHeaders, ...(own && this.identity(request)) };
    const { id } = this.session;
    if (this.isSignOfLife(request)) this.store.dispatch(AuthenticationActions.resetSessionTimeout());

    const keepToken = (answer: unknown): void => {
      if (!own || !(answer instanceof HttpResponseBase)) return;
      const renewed = answer.headers.get('authentication');
      // After a timeout, the session is still open, but takes no new token.
      if (renewed && this.session.id === id && this.session.getSessionToken()) this.session.setSessionToken(renewed);
    };

    return next.handle(request.clone({ setHeaders })).pipe(
      // An answer that is no JSON counts as an error here.
      tap<HttpEvent<unknown>>({ next: keepToken, error: keepToken }),
      this.refusedSession.signOutIfRefused(),
    );
  }

  private identity({ withCredentials }: HttpRequest<unknown>): Record<string, string> {
    const sessionToken = this.session.getSessionToken();
    if (withCredentials) return sessionToken ? { Authorization: `Bearer ${sessionToken}` } : {};
    const emailToken = this.osso.getEmailToken();
    return emailToken ? { 'Email-Token': emailToken } : {};
  }

  private isSignOfLife({ url }: HttpRequest<unknown>): boolean {
    const { disableSessionTimeout, enableAllUserSessionTimeout } = this.config;
    return (
      !disableSessionTimeout &&
      (enableAllUserSessionTimeout || !this.isFederatedOrWhitelisted()) &&
      !!this.session.getRefreshToken() &&
      !url.includes('/osso/token/refresh')
    );
  }
}
