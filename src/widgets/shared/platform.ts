import type { HttpErrorResponse } from '@angular/common/http';
import { pathJoin, ReqHeaders } from 'trdx-ostrelos-ui-widget-core';
import { catchError, defer, first, map, switchMap, take, throwError, timer, type Observable } from 'rxjs';

/** Keys of the session storage in which the app says who widgets work for. */
export const PlatformSessionKeys = {
  jwtPath: 'jwtPath',
  client: 'client',
  api: 'api',
  appId: 'appId',
  variation: 'variation',
} as const;

export const PlatformClient = { admin: 'admin', app: 'app' } as const;

export interface PlatformApiContext {
  /** The value of the "Authorization" header; undefined while nobody is signed in. */
  jwtBearer?: string;
  client: string;
  apiUrl: string;
  appId: string;
  variation: string;
}

/** To be read anew before every request, since member, token and company can change at any time. */
export function getPlatformApiContext(): PlatformApiContext {
  const read = (key: string): string => sessionStorage.getItem(key) ?? '';
  const tokenKey = read(PlatformSessionKeys.jwtPath);
  const token = tokenKey && (localStorage.getItem(tokenKey) ?? '');
  return {
    jwtBearer: token ? (token.startsWith('Bearer') ? token : `Bearer ${token}`) : undefined,
    client: read(PlatformSessionKeys.client) || PlatformClient.app,
    apiUrl: read(PlatformSessionKeys.api),
    appId: read(PlatformSessionKeys.appId),
    variation: read(PlatformSessionKeys.variation),
  };
}

/**
 * Sends a request to the back end, and repeats it once if it was refused for lack of a token: opening the app in another tab
 * removes the stored tokens for a moment.
 */
export function askPlatform<T>(ask: (context: PlatformApiContext) => Observable<T>): Observable<T> {
  return defer(() => {
    const context = getPlatformApiContext();
    return ask(context).pipe(
      catchError((error: HttpErrorResponse) => {
        if (error.status !== 401 || context.jwtBearer) return throwError(() => error);
        return timer(200, 200).pipe(
          take(15),
          map(getPlatformApiContext),
          first(({ jwtBearer }) => !!jwtBearer, undefined),
          switchMap(signed => (signed ? ask(signed) : throwError(() => error))),
        );
      }),
    );
  });
}

/** The headers of a request for the member's company. */
export function platformHeaders({ jwtBearer, client, appId, variation }: PlatformApiContext): Record<string, string> {
  return {
    [ReqHeaders.AppId]: appId,
    [ReqHeaders.Scope]: client === PlatformClient.admin ? 'admin' : appId,
    [ReqHeaders.Variation]: variation,
    ...(jwtBearer && { Authorization: jwtBearer }),
  };
}

/** The address of a path below the back end's base. */
export function platformUrl({ apiUrl }: PlatformApiContext, ...path: string[]): string {
  return pathJoin(apiUrl, ...path);
}
