import { DestroyRef, inject, signal, type Signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import type { FormGroup } from '@angular/forms';
import { ActivatedRoute } from '@angular/router';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { ChangesService, OpenPagesService, RecordFormActions, SessionActions } from '~/mobile-platform';
import { defer, EMPTY, finalize, of, switchMap, takeUntil, tap, type Observable } from 'rxjs';
import { keepDraft } from './drafts.service';

interface RecordFormOptions<T> {
  feature: string;
  /** The record with this id, once the store holds it. */
  stored$(id: string): Observable<T | null | undefined>;
  load(id: string): void;
  hasFailed$: Observable<boolean>;
  /** Fills the form from the record, each time it comes. */
  fill(record: T): void;
}

/** What the forms of all records have in common. */
export interface RecordForm {
  /** The id of the record to change; undefined for a new one. */
  id?: string;
  /** Whether the form may be shown. Before its record is there, it is empty, and saving it would erase the record's fields. */
  isReady: Signal<boolean>;
  /** Whether loading the record has failed. */
  hasFailed: Signal<boolean>;
  load(): void;
  /**
   * Sends the record, only once however often the button is tapped, unless that fails. `before` runs first and may take a while:
   * the change counts as this page's even if the member has left it by then.
   */
  save(send: () => void, before?: () => Promise<void>): void;
}

/** Connects the form of a page with its record, if the address names one. To be called once everything exists that `fill` needs. */
export function openRecordForm<T>(form: FormGroup, options: RecordFormOptions<T>): RecordForm {
  const pages = inject(OpenPagesService);
  const changes = inject(ChangesService);
  const signedOut$ = inject(Actions).pipe(ofType(SessionActions.signedOut));
  const id: string | undefined = inject(ActivatedRoute).snapshot.params['id'];
  const isReady = signal(!id);
  const hasFailed = toSignal(options.hasFailed$, { initialValue: false });
  const load = (): void => options.load(id ?? '');
  const page = pages.open(inject(DestroyRef), form);
  const dropOutdatedDraft = keepDraft(form, page);

  if (id) {
    // A record that was read before its last change is stored would undo that change when it is saved.
    const settled$ = defer(() => {
      if (!changes.areUnderWay(options.feature)) return of(undefined);
      const letGo = pages.cover(page);
      return changes.settled$(options.feature).pipe(
        tap(() => letGo(true)),
        finalize(letGo),
      );
    });
    page.isShown$
      .pipe(
        switchMap(isShown => (isShown && !isReady() ? settled$ : EMPTY)),
        // Loads the record anew, since the one in the store may be old.
        tap(load),
        switchMap(() => options.stored$(id)),
        takeUntilDestroyed(),
      )
      .subscribe(record => {
        if (!record) return;
        dropOutdatedDraft(record);
        options.fill(record);
        isReady.set(true);
      });
  } else {
    inject(Store).dispatch(RecordFormActions.openedForNew({ feature: options.feature }));
  }

  return {
    id,
    isReady,
    hasFailed,
    load,
    save(send, before) {
      if (page.isSaving) return;
      page.isSaving = true;
      const go = (): void => pages.sendFrom(page, send);
      if (before) defer(before).pipe(takeUntil(signedOut$)).subscribe(go);
      else go();
    },
  };
}
