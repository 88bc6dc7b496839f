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

/** Stands for a lost answer to a request that must not be repeated, such as one that makes a record: it may be done already. */
export const UNANSWERED_ERROR = 'unanswered';

/** Whether an answer tells of a success, but is no JSON: a plain "OK" of the back end, or the page of a proxy in its place. */
export function isUnreadable(error: unknown): boolean {
  const { status = 0 } = (error ?? {}) as { status?: number };
  return status >= 200 && status < 300;
}

/**
 * For writes that need no answer: gives null for a plain "OK", which Angular takes for an error, since it is no JSON. An HTML page
 * stays an error: it comes from a proxy that let nothing through.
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
