import type { HttpErrorResponse } from '@angular/common/http';
import { catchError, type Observable, of, throwError } from 'rxjs';

/** Replaces the error of a back end that can't be reached. The maintenance overlay reports it, so no toast has to. */
export const MAINTENANCE_ERROR = 'maintenance';

/** No connection, time-outs and the errors of a gateway that finds nobody behind it. */
export const MAINTENANCE_STATUSES = [0, 408, 502, 503, 504];

export function isOutage(error: unknown): boolean {
  const status = (error as { status?: number } | undefined)?.status;
  return error == null || error === MAINTENANCE_ERROR || (status !== undefined && MAINTENANCE_STATUSES.includes(status));
}

/** Stands for a lost answer to a request that makes a record: the record may be there, and a second try would make another. */
export const UNANSWERED_ERROR = 'unanswered';

/** Whether the back end has done what it was asked for, but gave an answer that is no JSON. */
export function isUnreadable(error: unknown): boolean {
  const { status = 0 } = (error ?? {}) as { status?: number };
  return status >= 200 && status < 300;
}

/**
 * For writes whose answer nobody reads. A plain "OK" is no JSON, on which Angular fails, but it means success. An HTML page is a
 * failure: it comes from a proxy that let nothing through.
 */
export const unread =
  <T>() =>
  (answer$: Observable<T>): Observable<T | null> =>
    answer$.pipe(
      catchError((error: HttpErrorResponse) => {
        const text: unknown = isUnreadable(error) && error.error?.text;
        return typeof text === 'string' && !text.trimStart().startsWith('<') ? of(null) : throwError(() => error);
      }),
    );

/** Keys of the two general error texts. */
export enum ErrorCode {
  somethingWentWrong = 'something-went-wrong',
  invalidUsernamePassword = 'invalid-username-password',
}

/** Whether the back end has understood a request and says no, so that asking again would give the same. */
export function isRefusal(error: unknown): boolean {
  const { status = 0 } = (error ?? {}) as { status?: number };
  return status >= 400 && status < 500 && status !== 408 && status !== 429;
}
