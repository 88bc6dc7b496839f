import type { Action } from '@ngrx/store';
import { catchError, from, map, mergeMap, type Observable, of, type OperatorFunction, switchMap } from 'rxjs';

/** The error of a failed request: an HTTP error, or a record of the same shape whose message names a label. */
export interface AuthFailure {
  status?: number;
  error?: { message?: string } | null;
}

export interface Answers<Trigger, Answer> {
  request: (trigger: Trigger) => Observable<Answer>;
  success: (answer: Answer, trigger: Trigger) => Action[];
  failed: (error: AuthFailure, trigger: Trigger) => Action[];
}

/** Sends a request for each action and turns its answer, or its error, into further actions. A newer request replaces a pending one. */
export function sendRequest<Trigger, Answer>({
  request,
  success,
  failed,
}: Answers<Trigger, Answer>): OperatorFunction<Trigger, Action> {
  return switchMap(trigger =>
    request(trigger).pipe(
      map(value => () => success(value, trigger)),
      // Catches only errors of the request itself: a fault in `success` is no failed request.
      catchError((error: AuthFailure) => of(() => failed(error, trigger))),
      mergeMap(actions => from(actions())),
    ),
  );
}
