import { Location } from '@angular/common';
import type { HttpErrorResponse } from '@angular/common/http';
import { inject } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { ofType } from '@ngrx/effects';
import type { Action } from '@ngrx/store';
import { NavController } from '@ionic/angular/nav-controller';
import { lateChange$, MAINTENANCE_ERROR, UNANSWERED_ERROR } from '~/util';
import {
  concat,
  concatMap,
  debounceTime,
  defer,
  delay,
  EMPTY,
  filter,
  finalize,
  firstValueFrom,
  from,
  identity,
  ignoreElements,
  map,
  merge,
  noop,
  switchMap,
  take,
  takeUntil,
  tap,
  type Observable,
  type ObservableInput,
} from 'rxjs';
import { LoaderService } from '../loader/loader.service';
import { MaintenanceService } from '../maintenance/maintenance.service';
import { ToastService } from '../toasts/toast.service';
import { I18nFacadeService } from '../translations/i18n.facade';
import { ChangesService } from './changes.service';
import { loaderGone, OpenPagesService, type LetGo, type OpenPage } from './open-pages.service';
import { RecordFormActions } from './record-form.actions';
import { RecordMaker, type Making } from './record-maker';
import { answer, SessionEffects, type Ask, type Trigger } from '../requests/session.effects';
import { TrailService } from './trail.service';

interface FeatureAsk<A extends Action, T> extends Ask<A, T> {
  /** The key of the toast for a failure; without one, a failure is silent. An outage is shown by its overlay and gets no toast. */
  toast?: string;
  /** Whether actions that are dispatched together lead to a single request, for the last of them. */
  collapse?: boolean;
}

interface Load<A extends Action, T> extends FeatureAsk<A, T> {
  /** Milliseconds from the action to the request; 100 unless set. */
  delay?: number;
  /** Whether the loader covers the page meanwhile, as it does unless this says otherwise. */
  loader?: (action: A) => boolean;
  /**
   * Leaves the page after a failure, since it has nothing to show; with `gone` only if the record no longer exists, since other
   * failures may pass.
   */
  backOnFailure?: boolean | 'gone';
  toastInOutage?: boolean;
  /** Actions that ask for something else in its place: nobody waits for the answer any more. */
  until?: Trigger<Action>[];
}

interface Save<A extends Action, T> extends Omit<FeatureAsk<A, T>, 'request'> {
  request(action: A, page: OpenPage): ObservableInput<T>;
  /** The toast for a success: its key, or a function that gives its text. */
  done?: string | ((reply: T, action: A, text: (key: string) => string) => string);
  /** How many pages to step back after a success, or the address of the page to which it leads. */
  back?: number | string;
  /** Whether a success shows nothing. The loader then stays up for the request that follows. */
  quiet?(action: A): boolean;
}

type Create<A extends Action, T, R extends { _id: string }> = Save<A, T> & Making<A, T, R>;

interface Outcome<T> {
  /** Releases the loader that the request holds. */
  hide: LetGo;
  succeeded(reply: T): void;
  failed(error: unknown): void;
  afterFailure?(error: unknown): Observable<Action>;
}

/** Base of the features' effects: shows the loader, sends the request, tells the member the outcome and dispatches an action for it. */
export abstract class FeatureEffects extends SessionEffects {
  /** The group of the language pack that holds the toasts. */
  protected abstract readonly feature: string;

  private readonly loader = inject(LoaderService);
  private readonly maintenance = inject(MaintenanceService);
  private readonly toasts = inject(ToastService);
  private readonly i18n = inject(I18nFacadeService);
  private readonly nav = inject(NavController);
  private readonly location = inject(Location);
  private readonly router = inject(Router);
  private readonly changes = inject(ChangesService);
  private readonly trail = inject(TrailService);
  private readonly pages = inject(OpenPagesService);

  /**
   * For reading: a newer action cancels a request that is not answered yet. While the page that asked is on screen, the action is
   * dispatched again after an outage, and after changes that were under way during the request. It may therefore not be one that
   * reports an outcome, which would then be counted twice.
   */
  protected load<A extends Action, T>(trigger: Trigger<A>, load: Load<A, T>): Observable<Action> {
    const { delay: late = 100, collapse = true, loader = () => true } = load;
    return this.eachSession(() =>
      this.actions$.pipe(
        ofType(trigger),
        map(action => ({ action, sender: this.location.path() })),
        late ? delay(late) : identity,
        collapse ? debounceTime(0) : identity,
        switchMap(({ action, sender }) => {
          // The store waits for the answer, also when the member has left the page. A failure must not close the next one.
          const page = load.backOnFailure ? sender : this.location.path();
          const isOnScreen = (): boolean => this.location.path() === page;
          const overtaken = this.changes.watch();
          const again = (due$: Observable<unknown>): Observable<Action> =>
            due$.pipe(
              filter(isOnScreen),
              map(() => action),
            );
          // A page that comes after the one that asked needs no loader, and in an outage it would cover "Retry Connection".
          const mayCover = isOnScreen() && !this.maintenance.isMaintenance$.value;
          // A loader that is up may be left from a load that this one has cancelled, and nobody else would take it down.
          const hide = mayCover && (loader(action) || this.loader.isUp) ? this.loader.hold() : noop;
          const answer$ = this.carryOut(action, load, {
            hide,
            succeeded: () => hide(),
            failed: error => {
              hide();
              if (load.backOnFailure && !isOnScreen()) return;
              this.tellFailure(error, load.toast, load.toastInOutage);
              const leaves = load.backOnFailure === 'gone' ? (error as HttpErrorResponse).status === 404 : load.backOnFailure;
              if (leaves && !this.pages.hasChanges(page)) this.stepBack(1);
            },
            afterFailure: error => (error === MAINTENANCE_ERROR ? again(this.backAgain$.pipe(delay(loaderGone))) : EMPTY),
          });
          return concat(
            answer$,
            defer(() => again(overtaken())),
          ).pipe(takeUntil(this.actions$.pipe(ofType(...[trigger, ...(load.until ?? [])]))));
        }),
      ),
    );
  }

  /**
   * For writing: requests are sent one after another, and none is cancelled by a newer one. The page that sent one shows the
   * loader whenever it is on screen meanwhile, and closes after a success, at once or when the member comes back to it.
   */
  protected save<A extends Action, T>(trigger: Trigger<A>, save: Save<A, T>): Observable<Action> {
    return this.eachSession(() =>
      this.actions$.pipe(
        ofType(trigger),
        map(action => ({ action, page: this.pages.current })),
        save.collapse ? debounceTime(0) : identity,
        map(sent => ({ ...sent, hide: this.pages.cover(sent.page) })),
        concatMap(({ action, page, hide }) => {
          const answered = this.changes.send(this.feature);
          const ask = { ...save, request: () => save.request(action, page) };
          return this.carryOut(action, ask, {
            hide,
            succeeded: reply => {
              answered();
              if (this.pages.current !== page) lateChange$.next();
              if (save.quiet?.(action)) return;
              page.form?.markAsPristine();
              const text = (key: string): string => this.i18n.get(this.feature, key);
              const done = typeof save.done === 'function' ? save.done(reply, action, text) : save.done && text(save.done);
              if (done) void this.toasts.success(done);
              hide();
              if (save.back) this.close(page, save.back);
            },
            failed: error => {
              answered();
              hide();
              page.isSaving = false;
              page.isAnswerLost ||= error === UNANSWERED_ERROR;
              if (error !== UNANSWERED_ERROR) this.tellFailure(error, save.toast);
              else void this.toasts.warning(this.i18n.get('', 'maybe-saved'), { duration: 8000 });
            },
            // Told after an outage, too: the form still holds the change, and looks as if it were saved.
            afterFailure: error =>
              (error === MAINTENANCE_ERROR ? this.backAgain$ : EMPTY).pipe(
                tap(() => this.tellFailure(error, save.toast, true)),
                ignoreElements(),
              ),
          }).pipe(finalize(answered));
        }),
      ),
    );
  }

  /** For creating records: each is created only once, though an answer may get lost. */
  protected create<A extends Action, T, R extends { _id: string }>(
    trigger: Trigger<A>,
    create: Create<A, T, R>,
  ): Observable<Action> {
    const maker = new RecordMaker(create, this.backAgain$);
    const opened$ = this.eachSession(() =>
      this.actions$.pipe(
        ofType(RecordFormActions.openedForNew),
        filter(({ feature }) => feature === this.feature),
        switchMap(() => {
          const page = this.pages.current;
          const isOfPage = (): boolean => this.pages.current === page;
          return maker.open(page, this.actions$.pipe(ofType(trigger), filter(isOfPage)));
        }),
        ignoreElements(),
      ),
    );
    return merge(opened$, this.save(trigger, { ...create, request: (action, page) => maker.make(page, action) }));
  }

  private carryOut<A extends Action, T>(action: A, ask: Ask<A, T>, outcome: Outcome<T>): Observable<Action> {
    let answered = false;
    const told: Ask<A, T> = {
      request: () =>
        from(ask.request(action)).pipe(
          tap({
            next: () => (answered = true),
            // A request that completes without an answer was cancelled by the end of the session.
            complete: () => answered || outcome.hide(),
          }),
        ),
      success: reply => {
        outcome.succeeded(reply);
        return ask.success(reply, action);
      },
      failed: error => {
        outcome.failed(error);
        return ask.failed(error, action);
      },
    };
    return answer(action, told, outcome.afterFailure).pipe(finalize(() => outcome.hide(true)));
  }

  private tellFailure(error: unknown, toast?: string, inOutage = false): void {
    if (toast && (inOutage || error !== MAINTENANCE_ERROR)) void this.toasts.error(this.i18n.get(this.feature, toast));
  }

  /**
   * Leaves a page as soon as it is on screen. If the member has closed it already, nothing happens: stepping back would close
   * another one.
   */
  private close(page: OpenPage, to: number | string): void {
    page.isShown$
      .pipe(
        filter(isShown => isShown),
        take(1),
      )
      .subscribe(() => this.stepBack(to));
  }

  private stepBack(to: number | string): void {
    const steps = typeof to === 'number' ? to : this.trail.stepsTo(to);
    if (steps) this.goBack(steps, true);
    else void this.takePlace(to as string);
  }

  /** Opens a page in place of this one and of those of the same feature behind it, so that no step back leads to them. */
  private async takePlace(page: string): Promise<void> {
    const steps = this.trail.pastOf(page);
    if (steps) {
      const gone = firstValueFrom(this.router.events.pipe(filter(event => event instanceof NavigationEnd)));
      this.goBack(steps, false);
      await gone;
    }
    // Goes forward with the animation of a step back: going back to a new page, Ionic would close all others.
    await this.nav.navigateForward(page, { replaceUrl: true, animationDirection: 'back' });
  }

  private goBack(steps: number, animated: boolean): void {
    this.nav.setDirection('back', animated, 'back');
    this.location.historyGo(-steps);
  }
}
