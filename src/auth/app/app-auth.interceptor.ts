import type { HttpErrorResponse, HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { catchError, defer, type Observable, of, retry, switchMap, throwError } from 'rxjs';
import { AUTHENTICATION_CONFIG, AuthenticationService, AuthFacade } from '~/auth/core';
import { I18nFacadeService, LoaderService, MobilePlatformConfig, MpLoggerService, ToastService } from '~/mobile-platform';
import { IN_BACKGROUND, isSameOrigin, MAINTENANCE_ERROR, ReqHeaders } from '~/util';
import { AuthenticationType } from './auth-config';
import { AuthService } from './auth.service';

export enum AuthInterceptorError {
  UserNotFound = 'JWT: User not found',
}

/** Adds the session token to the requests of signed-in members, and takes the loader down when one fails. */
@Injectable()
export class AppAuthInterceptor implements HttpInterceptor {
  private readonly auth = inject(AuthService);
  private readonly session = inject(AuthenticationService);
  private readonly facade = inject(AuthFacade);
  private readonly loader = inject(LoaderService);
  private readonly toasts = inject(ToastService);
  private readonly texts = inject(I18nFacadeService).featureGetter('auth');
  private readonly logger = inject(MpLoggerService).getInstance('AppAuthInterceptor');
  private readonly backEnds = [inject(AUTHENTICATION_CONFIG).common.apiUrl ?? '', inject(MobilePlatformConfig).apiUrl];

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    const { id } = this.session;
    // A token that is just being replaced is missing for a moment only, so this tries again.
    const signed$ = defer(() => of(this.sign(request))).pipe(retry({ count: 3, delay: 200 }));
    return signed$.pipe(
      switchMap(signed =>
        next.handle(signed).pipe(
          catchError((error: HttpErrorResponse) => {
            const isSameSession = this.session.id === id;
            this.report(error, isSameSession);
            this.freeScreen(request, error);
            if (error.status === 401 && signed !== request && isSameSession) this.endSession();
            return throwError(() => error);
          }),
        ),
      ),
    );
  }

  /** In an outage, the loader goes whoever holds it, since it would cover "Retry Connection". */
  private freeScreen({ context }: HttpRequest<unknown>, error: unknown): void {
    if (context.get(IN_BACKGROUND)) return;
    if (error === MAINTENANCE_ERROR) void this.loader.hide();
    else this.loader.hideUnlessHeld();
  }

  private sign(request: HttpRequest<unknown>): HttpRequest<unknown> {
    const isOurs = this.backEnds.some(address => isSameOrigin(request.url, address));
    if (!isOurs || !this.auth.isLoggedIn(false)) return request;
    const token = this.auth.getToken();
    if (!token) throw new Error('No Token');
    return request.headers.has(ReqHeaders.Secret) ? request : request.clone({ setHeaders: { Authorization: `Bearer ${token}` } });
  }

  /** Ends a session of a company's own sign-in (`sso`). The sign-in library ends its own sessions itself, and doesn't know these. */
  private endSession(): void {
    if (this.auth.authenticatorType === AuthenticationType.sso && this.auth.isLoggedIn(false)) void this.auth.lapse();
  }

  private report({ url, status, error }: HttpErrorResponse, isSameSession: boolean): void {
    const path = this.backEnds.reduce((rest, address) => rest.replace(address, ''), url ?? '');
    if (!/^\/?(mfa|osso)\//.test(path)) return;
    if (isSameSession && status === 401 && error?.message === AuthInterceptorError.UserNotFound) {
      void this.toasts.error(this.texts.get('user-not-found'));
      // Ended here first, with this notice: otherwise the session would end with a less exact one.
      this.facade.logout(undefined, 'other');
    }
    this.logger.error('MFA/OSSO error', { path, status, error });
  }
}
