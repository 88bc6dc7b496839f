import {
  HttpClient,
  HttpContext,
  type HttpErrorResponse,
  HttpHeaders,
  type HttpParameterCodec,
  HttpParams,
} from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { IN_BACKGROUND, NOT_TWICE, pathJoin, ReqHeaders, unread } from '~/util';
import { isPlainObject } from 'es-toolkit';
import { catchError, map, of, throwError, type Observable } from 'rxjs';
import { KVR_APP_ID, MobilePlatformConfig } from './platform.config';

export interface ApiOptions {
  /** Query parameters, percent-encoded here; absent ones are left out. */
  params?: Record<string, string | number | boolean | null | undefined>;
  /** The variation whose configuration or documents are requested; by default, that of the signed-in member. */
  variation?: string;
  /** Names a company for somebody without an account; such a request carries no session token. */
  secret?: object;
  withCredentials?: boolean;
  /** For requests that the app sends by itself: the member sees no sign of a failure. */
  inBackground?: boolean;
}

/** Angular's own codec leaves characters such as ";" and "=" as they are, which servers read in different ways. */
const encoder: HttpParameterCodec = {
  encodeKey: encodeURIComponent,
  encodeValue: encodeURIComponent,
  decodeKey: decodeURIComponent,
  decodeValue: decodeURIComponent,
};

/** Sends requests to the back end, with its address and the id of this app. */
@Injectable({ providedIn: 'root' })
export class ApiService {
  private readonly http = inject(HttpClient);
  private readonly appId = inject(KVR_APP_ID);
  private readonly base = inject(MobilePlatformConfig).apiUrl;

  get<T>(path: string, options?: ApiOptions): Observable<T> {
    return this.http.get<T>(this.url(path), this.requestOptions(options));
  }

  /** A list; an answer of another shape counts as a failure. */
  getList<T>(path: string, options?: ApiOptions): Observable<T[]> {
    return this.get<unknown>(path, options).pipe(
      map(answer => {
        if (Array.isArray(answer) && !answer.includes(null)) return answer as T[];
        throw new TypeError(`${path} gave no list.`);
      }),
    );
  }

  /** One record; any other answer counts as a failure, and so does one without the part that every such record has. */
  getRecord<T extends object>(path: string, has?: keyof T & string, options?: ApiOptions): Observable<T> {
    return this.get<T>(path, options).pipe(
      map(answer => {
        if (isPlainObject(answer) && (!has || answer[has] != null)) return answer;
        throw new TypeError(`${path} gave no record${has ? ` with ${has}` : ''}.`);
      }),
    );
  }

  getBlob(path: string, options?: ApiOptions): Observable<Blob> {
    return this.http.get(this.url(path), { ...this.requestOptions(options), responseType: 'blob' });
  }

  post<T>(path: string, body: unknown, options?: ApiOptions): Observable<T> {
    return this.http.post<T>(this.url(path), body, this.requestOptions(options));
  }

  /** Creates a record. When the answer is lost, the request is not repeated by itself, since that could create a second record. */
  create<T>(path: string, record: unknown, options?: ApiOptions): Observable<T> {
    const context = new HttpContext().set(NOT_TWICE, true);
    return this.http.post<T>(this.url(path), record, { ...this.requestOptions(options), context });
  }

  put<T>(path: string, body: unknown, options?: ApiOptions): Observable<T> {
    return this.http.put<T>(this.url(path), body, this.requestOptions(options));
  }

  patch<T>(path: string, body: unknown, options?: ApiOptions): Observable<T> {
    return this.http.patch<T>(this.url(path), body, this.requestOptions(options));
  }

  /** Counts what is gone already as deleted: the answer to the first attempt may have been lost. */
  delete<T>(path: string, options?: ApiOptions): Observable<T | null> {
    return this.http.delete<T>(this.url(path), this.requestOptions(options)).pipe(
      unread(),
      catchError((error: HttpErrorResponse) => (error.status === 404 ? of(null) : throwError(() => error))),
    );
  }

  /** The full address of a path. */
  url(path: string): string {
    return pathJoin(this.base, path);
  }

  private requestOptions({ params = {}, variation, secret, withCredentials = false, inBackground = false }: ApiOptions = {}) {
    let headers = new HttpHeaders({ [ReqHeaders.AppId]: this.appId });
    if (variation) headers = headers.set(ReqHeaders.Variation, variation);
    if (secret) headers = headers.set(ReqHeaders.Secret, JSON.stringify(secret));
    const given = Object.entries(params).filter((entry): entry is [string, string | number | boolean] => entry[1] != null);
    const context = new HttpContext().set(IN_BACKGROUND, inBackground);
    return { headers, params: new HttpParams({ fromObject: Object.fromEntries(given), encoder }), withCredentials, context };
  }
}
