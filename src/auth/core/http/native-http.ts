import { HttpErrorResponse } from '@angular/common/http';
import { inject, Injectable, InjectionToken } from '@angular/core';
import { CapacitorHttp } from '@capacitor/core';
import { parseJson } from '~/util';
import { defer, map, throwError, timeout, type Observable } from 'rxjs';
import { AuthenticationService } from '../session/authentication.service';
import type { AuthResponse, PostOptions } from '../store/auth-response';
import { RefusedSession } from './refused-session';

/** The phone's own HTTP client. */
export const NATIVE_HTTP = new InjectionToken<Pick<typeof CapacitorHttp, 'request'>>('native.http', {
  providedIn: 'root',
  factory: () => CapacitorHttp,
});

/** The timeout of a request, in milliseconds. */
const patience = 30_000;

/** Posts through the phone's own HTTP client, to which neither CORS nor the app's interceptors apply. */
@Injectable({ providedIn: 'root' })
export class NativeHttpClient {
  private readonly http = inject(NATIVE_HTTP);
  private readonly session = inject(AuthenticationService);
  private readonly refusedSession = inject(RefusedSession);

  post<T>(url: string, data: unknown, { withCredentials, headers }: PostOptions = {}): Observable<AuthResponse<T>> {
    return defer(() => {
      const token = withCredentials ? this.session.getSessionToken() : null;
      return this.http.request({
        method: 'POST',
        url,
        data,
        // If asked for JSON, iPhones give the text of their own error in place of any other answer.
        responseType: 'text',
        headers: { 'Content-Type': 'application/json', ...(token && { Authorization: `Bearer ${token}` }), ...headers },
      });
    }).pipe(
      timeout({ each: patience, with: () => throwError(() => new HttpErrorResponse({ status: 408, url })) }),
      map(({ status, data }) => {
        const body: unknown = typeof data === 'string' ? parseJson<unknown>(data, data) : data;
        // Of a page that isn't in UTF-8, iPhones give nothing.
        const isPage = data === undefined || /^\s*</.test(String(body));
        // The phone's client reports every answer as a success, also a refusal, the page of a proxy that let nothing through, and the
        // redirection to such a page, which Android may not follow.
        if (status >= 300 || isPage) throw new HttpErrorResponse({ status, error: body, url });
        return { status, body: body as T };
      }),
      this.refusedSession.signOutIfRefused(),
    );
  }
}
