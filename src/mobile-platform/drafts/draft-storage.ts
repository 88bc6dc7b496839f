import { DestroyRef, inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Actions, ofType } from '@ngrx/effects';
import { openLogOuts, parseJson } from '~/util';
import { filter, fromEvent, merge } from 'rxjs';
import { PersonProfileActions } from '../profile/profile.store';
import { SessionActions } from '../session/session';

const KEY = 'drafts';

/** What a member had typed into a form when something else closed it. */
export interface StoredDraft {
  member?: string;
  page: string;
  /** A mark of the record that the form changes, as it was then; absent for a new one. */
  record?: string;
  /** Whether it may be stored already, since the answer was lost. */
  isAnswerLost?: boolean;
  /** The changed fields, each with its path in the form. */
  fields: { path: string[]; value: unknown }[];
}

/**
 * Keeps drafts in this tab while a sign-in leads out of the app, as it does in a browser, and over a reload. Nothing is left to the
 * next person: this service runs from the start, since the member may open no form before they log out.
 */
@Injectable({ providedIn: 'root' })
export class DraftStorage {
  private readonly actions$ = inject(Actions);
  private readonly logOuts = openLogOuts();
  /** What this page has stored. */
  private own: string | null = null;

  /** Emits when a member logs out, also in another tab: the session of this one may have ended by itself before. */
  readonly loggedOut$ = merge(
    fromEvent(this.logOuts, 'message'),
    this.actions$.pipe(
      ofType(SessionActions.signedOut),
      filter(({ byMember }) => !!byMember),
    ),
  );

  constructor() {
    inject(DestroyRef).onDestroy(() => this.logOuts.close());
    this.loggedOut$.pipe(takeUntilDestroyed()).subscribe(() => this.take());
    this.actions$
      .pipe(ofType(PersonProfileActions.loadCurrentSuccess), takeUntilDestroyed())
      .subscribe(({ data: { _id } }) => this.put(this.take().filter(({ member }) => member === _id)));
  }

  put(drafts: StoredDraft[]): void {
    this.own = drafts.length ? JSON.stringify(drafts) : null;
    if (this.own) sessionStorage.setItem(KEY, this.own);
  }

  take(): StoredDraft[] {
    const drafts = parseJson<StoredDraft[]>(sessionStorage.getItem(KEY), []);
    sessionStorage.removeItem(KEY);
    return drafts;
  }

  /** Takes back what this page has stored. False if that has been taken before: the app was started anew since. */
  takeBack(): boolean {
    const isThere = sessionStorage.getItem(KEY) === this.own;
    if (isThere) this.take();
    return isThere;
  }
}
