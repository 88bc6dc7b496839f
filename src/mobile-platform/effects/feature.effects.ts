import { Location } from '@angular/common';
import { inject } from '@angular/core';
import { ofType } from '@ngrx/effects';
import type { Action } from '@ngrx/store';
import { NavController } from '@ionic/angular/nav-controller';
import { MAINTENANCE_ERROR, UNANSWERED_ERROR, watchVisit } from '~/util';
import {
  catchError,
  concat,
  concatMap,
  debounceTime,
  defer,
  delay,
  EMPTY,
  filter,
  finalize,
  from,
  identity,
  ignoreElements,
  map,
  merge,
  noop,
  of,
  retry,
  switchMap,
  takeUntil,
  tap,
  throwError,
  type Observable,
} from 'rxjs';
import { LoaderService } from '../loader/loader.service';
import { ToastService } from '../toasts/toast.service';
import { I18nFacadeService } from '../translations/i18n.facade';
import { ChangesService } from './changes.service';
import { RecordFormActions } from './record-form.actions';
import { answer, SessionEffects, type Ask, type Trigger } from '../requests/session.effects';
import { TrailService } from './trail.service';

/** Milliseconds after an outage: the loader of "Retry Connection" would take down the one of a page that asks at once. */
const loaderGone = 300;

interface FeatureAsk<A extends Action, T> extends Ask<A, T> {
  /** Key of the toast that tells of a failure; without one, a failure is silent. An outage has its overlay and gets no toast. */
  toast?: string;
  /** Requests that start together become one, for the last action. */
  collapse?: boolean;
}

interface Load<A extends Action, T> extends FeatureAsk<A, T> {
  /** Milliseconds from the action to the request; 100 unless set. */
  delay?: number;
  /** False for a load in the background. */
  loader?: boolean;
  /** Leaves the screen after a failure, since it has nothing to show. */
  backOnFailure?: boolean;
  toastInOutage?: boolean;
}

interface Save<A extends Action, T> extends FeatureAsk<A, T> {
  /** The toast that tells of the success: its key, or its text where a key alone does not do. */
  done?: string | ((reply: T, action: A, text: (key: string) => string) => string);
  /** How many pages to step back after a success, or the page on which the member ends. */
  back?: number | string;
  /** True where the success shows nothing; the loader stays up then for the load that follows. */
  quiet?(action: A): boolean;
}

/** For a new record, to find it again when the answer is lost. */
interface Create<A extends Action, T, R extends { _id: string }> extends Save<A, T> {
  /** The records among which it will be. */
  list: () => Observable<R[]>;
  /** Whether a record has the name that was sent. */
  isSent: (record: R, action: A) => boolean;
  /** Makes the record with this id what was sent. */
  change: (id: string, action: A) => Observable<T>;
}

type StartedBy<C extends Trigger<Action> | Trigger<Action>[]> = ReturnType<C extends Trigger<Action>[] ? C[number] : C>;

interface Outcome<T> {
  loader: boolean;
  succeeded(reply: T, hide: () => void): void;
  failed(error: unknown, hide: () => void): void;
  afterFailure?(error: unknown): Observable<Action>;
}

/** Ground of the features' effects: shows the loader, asks, tells the member how it went and answers with an action. */
export abstract class FeatureEffects extends SessionEffects {
  /** The group of the language pack that holds the toasts. */
  protected abstract readonly feature: string;

  private readonly loader = inject(LoaderService);
  private readonly toasts = inject(ToastService);
  private readonly i18n = inject(I18nFacadeService);
  private readonly nav = inject(NavController);
  private readonly location = inject(Location);
  private readonly changes = inject(ChangesService);
  private readonly trail = inject(TrailService);

  /**
   * Reads: a newer action abandons the request that has not answered. While the page that asked is on screen, the action comes
   * again after an outage, and when a change was under way meanwhile.
   */
  protected load<C extends Trigger<Action> | Trigger<Action>[], T>(trigger: C, load: Load<StartedBy<C>, T>): Observable<Action> {
    const triggers = [trigger].flat() as Trigger<StartedBy<C>>[];
    const { delay: late = 100, collapse = true, loader = true } = load;
    return this.eachSession(() =>
      this.actions$.pipe(
        ofType(...triggers),
        late ? delay(late) : identity,
        collapse ? debounceTime(0) : identity,
        switchMap(action => {
          const page = this.location.path();
          const isOnScreen = (): boolean => this.location.path() === page;
          const overtaken = this.changes.watch();
          const again = (due$: Observable<unknown>): Observable<Action> =>
            due$.pipe(
              filter(isOnScreen),
              map(() => action),
            );
          const answer$ = this.carryOut(action, load, {
            loader,
            succeeded: (_, hide) => hide(),
            failed: (error, hide) => {
              hide();
              this.tellFailure(error, load.toast, load.toastInOutage);
              if (load.backOnFailure && isOnScreen()) this.stepBack(1);
            },
            afterFailure: error => (error === MAINTENANCE_ERROR ? again(this.backAgain$.pipe(delay(loaderGone))) : EMPTY),
          });
          return concat(
            answer$,
            defer(() => again(overtaken())),
          );
        }),
      ),
    );
  }

  /** Writes: they go out one after another, each carried to its end. */
  protected save<A extends Action, T>(trigger: Trigger<A>, save: Save<A, T>): Observable<Action> {
    return this.eachSession(() =>
      this.actions$.pipe(
        ofType(trigger),
        save.collapse ? debounceTime(0) : identity,
        map(action => ({ action, isStillThere: watchVisit(this.location) })),
        concatMap(({ action, isStillThere }) => {
          const answered = this.changes.send();
          return this.carryOut(action, save, {
            loader: true,
            succeeded: (reply, hide) => {
              answered();
              if (save.quiet?.(action)) return;
              const text = (key: string): string => this.i18n.get(this.feature, key);
              const done = typeof save.done === 'function' ? save.done(reply, action, text) : save.done && text(save.done);
              if (done) void this.toasts.success(done);
              hide();
              // Those who have left with the phone's back button would lose another page, too.
              if (save.back && isStillThere()) this.stepBack(save.back);
            },
            failed: (error, hide) => {
              answered();
              hide();
              if (error !== UNANSWERED_ERROR) this.tellFailure(error, save.toast);
              else void this.toasts.warning(this.i18n.get('', 'maybe-saved'), { duration: 8000 });
            },
          }).pipe(finalize(answered));
        }),
      ),
    );
  }

  /**
   * Makes records. When an answer is lost, the list tells whether there is a new one. A slow back end may make it after that, so the
   * next try looks again before it sends another one.
   */
  protected create<A extends Action, T, R extends { _id: string }>(
    trigger: Trigger<A>,
    create: Create<A, T, R>,
  ): Observable<Action> {
    /** The ids of the list as it was when the form opened. */
    let known: string[] | undefined;
    /** What was sent from that form without an answer. */
    let lost: A[] = [];

    const know$ = this.eachSession(() =>
      this.actions$.pipe(
        ofType(RecordFormActions.openedForNew),
        filter(({ feature }) => feature === this.feature),
        tap(() => {
          known = undefined;
          lost = [];
        }),
        switchMap(() =>
          create.list().pipe(
            retry({ delay: error => this.afterOutage(error) }),
            catchError(() => EMPTY),
            // A list that comes later may hold the new record already.
            takeUntil(this.actions$.pipe(ofType(trigger))),
          ),
        ),
        tap(list => (known = list.map(({ _id }) => _id))),
        ignoreElements(),
      ),
    );
    /** Changes the record into what is sent now, if one has been made after all. */
    const changeOr = (action: A, otherwise$: Observable<T>): Observable<T> =>
      this.onceAnswered(create.list).pipe(
        catchError(() => throwError(() => UNANSWERED_ERROR)),
        switchMap(list => {
          const made = list.find(record => !known?.includes(record._id) && lost.some(sent => create.isSent(record, sent)));
          return made ? create.change(made._id, action) : otherwise$;
        }),
      );
    const send = (action: A): Observable<T> =>
      from(create.request(action)).pipe(
        catchError((error: unknown) => {
          if (!known) throw error;
          const answersAgain$ = error === UNANSWERED_ERROR ? of(undefined) : this.afterOutage(error);
          lost.push(action);
          const notMade = new Error('The record was not made.');
          return answersAgain$.pipe(
            switchMap(() =>
              changeOr(
                action,
                throwError(() => notMade),
              ),
            ),
          );
        }),
      );
    const request = (action: A): Observable<T> => {
      const send$ = defer(() => send(action));
      return lost.length ? changeOr(action, send$) : send$;
    };
    return merge(know$, this.save(trigger, { ...create, request }));
  }

  private carryOut<A extends Action, T>(action: A, ask: Ask<A, T>, outcome: Outcome<T>): Observable<Action> {
    return defer(() => {
      const hide: (isFollowed?: boolean) => void = outcome.loader ? this.loader.hold() : noop;
      let answered = false;
      const told: Ask<A, T> = {
        request: () =>
          from(ask.request(action)).pipe(
            tap({
              next: () => (answered = true),
              // The session has ended under the request: nobody will answer it.
              complete: () => answered || hide(),
            }),
          ),
        success: reply => {
          outcome.succeeded(reply, hide);
          return ask.success(reply, action);
        },
        failed: error => {
          outcome.failed(error, hide);
          return ask.failed(error, action);
        },
      };
      return answer(action, told, outcome.afterFailure).pipe(finalize(() => hide(true)));
    });
  }

  /** Asks, and after an outage again. */
  private onceAnswered<T>(ask: () => Observable<T>): Observable<T> {
    let letGo = noop;
    return defer(ask).pipe(
      retry({
        delay: error => {
          const end$ = this.afterOutage(error);
          // It would cover the button for a new connection.
          void this.loader.hide();
          return end$.pipe(tap(() => (letGo = this.loader.hold())));
        },
      }),
      finalize(() => letGo()),
    );
  }

  /** Emits when the outage that a request has met is over. Any other failure stays one. */
  private afterOutage(error: unknown): Observable<void> {
    if (error !== MAINTENANCE_ERROR) throw error;
    return this.backAgain$.pipe(delay(loaderGone));
  }

  private tellFailure(error: unknown, toast?: string, inOutage = false): void {
    if (toast && (inOutage || error !== MAINTENANCE_ERROR)) void this.toasts.error(this.i18n.get(this.feature, toast));
  }

  private stepBack(to: number | string): void {
    const steps = typeof to === 'number' ? to : this.trail.stepsTo(to);
    if (!steps) {
      void this.nav.navigateBack(to as string, { replaceUrl: true });
      return;
    }
    this.nav.setDirection('back', true, 'back');
    this.location.historyGo(-steps);
  }
}
