import { inject } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import type { Action, ActionCreator } from '@ngrx/store';
import { MAINTENANCE_ERROR } from '~/util';
import {
  catchError,
  concat,
  concatMap,
  defer,
  EMPTY,
  map,
  mergeMap,
  of,
  startWith,
  switchMap,
  type Observable,
  type ObservableInput,
} from 'rxjs';
import { MaintenanceService } from '../maintenance/maintenance.service';
import { SessionActions } from '../session/session';

// Any creator will do; `never` would refuse those that take properties.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export type Trigger<A extends Action> = ActionCreator<string, (...args: any[]) => A>;

/** A request, and the actions that report its outcome. */
export interface Ask<A extends Action, T> {
  request(action: A): ObservableInput<T>;
  success(reply: T, action: A): Action | Action[];
  failed(error: unknown, action: A): Action;
}

/** Base of effects that send requests. A sign-out cancels these, so that no answer reaches the member who signs in next. */
export abstract class SessionEffects {
  protected readonly actions$ = inject(Actions);
  protected readonly backAgain$ = inject(MaintenanceService).backAgain$;

  /** For reading: a newer action cancels a request that is not answered yet. */
  protected newest<A extends Action, T>(trigger: Trigger<A>, ask: Ask<A, T>): Observable<Action> {
    return this.eachSession(() =>
      this.actions$.pipe(
        ofType(trigger),
        switchMap(action => this.persistent(action, ask)),
      ),
    );
  }

  /** For writing: requests are sent one after another, and none is cancelled by a newer one. */
  protected queued<A extends Action, T>(trigger: Trigger<A>, ask: Ask<A, T>): Observable<Action> {
    return this.eachSession(() =>
      this.actions$.pipe(
        ofType(trigger),
        concatMap(action => answer(action, ask)),
      ),
    );
  }

  /** Sends the request for an action. If it fails in an outage, the action is dispatched again as soon as that is over. */
  protected persistent<A extends Action, T>(action: A, ask: Ask<A, T>): Observable<Action> {
    return answer(action, ask, error => (error === MAINTENANCE_ERROR ? this.backAgain$.pipe(map(() => action)) : EMPTY));
  }

  protected eachSession<T>(work: () => Observable<T>): Observable<T> {
    return this.actions$.pipe(ofType(SessionActions.signedOut), startWith(undefined), switchMap(work));
  }
}

/** Sends the request for one action and turns its outcome into the actions that report it. */
export function answer<A extends Action, T>(
  action: A,
  ask: Ask<A, T>,
  afterFailure: (error: unknown) => Observable<Action> = () => EMPTY,
): Observable<Action> {
  return defer(() => ask.request(action)).pipe(
    mergeMap(reply => [ask.success(reply, action)].flat()),
    catchError((error: unknown) => concat(of(ask.failed(error, action)), afterFailure(error))),
  );
}
