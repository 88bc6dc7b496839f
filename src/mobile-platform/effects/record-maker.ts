import type { Action } from '@ngrx/store';
import { isUnreadable, MAINTENANCE_ERROR, UNANSWERED_ERROR } from '~/util';
import {
  catchError,
  defer,
  delay,
  EMPTY,
  of,
  retry,
  switchMap,
  takeUntil,
  tap,
  throwError,
  type Observable,
  type ObservableInput,
} from 'rxjs';
import { loaderGone, type OpenPage } from './open-pages.service';

/** How records of one kind are created, and found again when the answer is lost. */
export interface Making<A extends Action, T, R extends { _id: string }> {
  request(action: A, page: OpenPage): ObservableInput<T>;
  /** Loads all records of this kind. */
  list(): Observable<R[]>;
  /** Whether a record has the name that was sent. */
  isSent(record: R, action: A): boolean;
  /** Changes the record with this id into what was sent. */
  change(id: string, action: A): Observable<T>;
}

interface Form<A> {
  /** The ids of all records before the form sent its own; absent if they did not arrive in time. */
  known?: string[];
  /** The attempts that got no answer. */
  lost: A[];
}

/**
 * Creates records of one kind, each only once. When an answer is lost, the request is not repeated: the list of all records shows
 * whether there is a new one with the name that was sent. A slow back end may create it only after that, so the next attempt of the
 * same form looks at the list again.
 */
export class RecordMaker<A extends Action, T, R extends { _id: string }> {
  private forms = new WeakMap<OpenPage, Form<A>>();
  /** By the id of each created record, the form that created it. */
  private readonly makers = new Map<string, OpenPage>();
  private readonly list$ = defer(() => this.making.list()).pipe(retry({ delay: error => this.afterOutage(error) }));

  constructor(
    private readonly making: Making<A, T, R>,
    private readonly backAgain$: Observable<void>,
  ) {}

  /** To be subscribed to when a form opens: learns which records there are before the form sends its own. */
  open(page: OpenPage, sent$: Observable<unknown>): Observable<unknown> {
    const form: Form<A> = { lost: [] };
    this.forms.set(page, form);
    return this.list$.pipe(
      catchError(() => EMPTY),
      // A list that arrives later may hold the new record already.
      takeUntil(sent$),
      tap(records => (form.known = records.map(({ _id }) => _id))),
    );
  }

  make(page: OpenPage, action: A): Observable<T> {
    const send$ = defer(() => this.making.request(action, page)).pipe(
      tap(reply => this.credit(page, (reply as Partial<R> | null)?._id)),
      catchError((error: unknown) => this.lookFor(page, action, isUnreadable(error) ? UNANSWERED_ERROR : error)),
    );
    return this.forms.get(page)?.lost.length ? this.changeOr(page, action, send$) : send$;
  }

  /** Looks for the record of a failed request. Throws the error again if it can't be there, or couldn't be told from older ones. */
  private lookFor(page: OpenPage, action: A, error: unknown): Observable<T> {
    const form = this.forms.get(page);
    if (!form?.known) throw error;
    const answersAgain$ = error === UNANSWERED_ERROR ? of(undefined) : this.afterOutage(error);
    form.lost.push(action);
    page.isWaiting = true;
    const notMade$ = throwError(() => new Error('The record was not made.'));
    return answersAgain$.pipe(
      tap(() => (page.isWaiting = false)),
      switchMap(() => this.changeOr(page, action, notMade$)),
    );
  }

  /** If an earlier attempt of the form has created the record after all, changes it into what is sent now. */
  private changeOr(page: OpenPage, action: A, otherwise$: Observable<T>): Observable<T> {
    return this.list$.pipe(
      catchError(() => throwError(() => UNANSWERED_ERROR)),
      switchMap(records => {
        const made = records.find(record => this.isMadeBy(page, record));
        if (!made) return otherwise$;
        this.credit(page, made._id);
        return this.making.change(made._id, action);
      }),
    );
  }

  /** Whether a lost attempt of this form has created the record. */
  private isMadeBy(page: OpenPage, record: R): boolean {
    const { known = [], lost = [] } = this.forms.get(page) ?? {};
    const isNew = !known.includes(record._id) && (this.makers.get(record._id) ?? page) === page;
    return isNew && lost.some(action => this.making.isSent(record, action));
  }

  /** Notes which form has created a record. Without its id, other forms could take it for their own, so none looks for one any more. */
  private credit(page: OpenPage, id?: string): void {
    if (id) this.makers.set(id, page);
    else this.forms = new WeakMap();
  }

  /** Emits when the outage that made a request fail is over. Any other error is thrown again. */
  private afterOutage(error: unknown): Observable<void> {
    if (error !== MAINTENANCE_ERROR) throw error;
    return this.backAgain$.pipe(delay(loaderGone));
  }
}
