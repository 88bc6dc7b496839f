import { Location } from '@angular/common';
import { DestroyRef, inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { FormGroup } from '@angular/forms';
import { Router } from '@angular/router';
import { Actions, ofType } from '@ngrx/effects';
import { DraftStorage, PersonProfileFacadeService, SessionActions, TrailService, type StoredDraft } from '~/mobile-platform';
import { filterDefinedValues } from '~/util';
import { filter, fromEvent } from 'rxjs';
import { fieldsOf } from './fill-pristine';

interface Draft extends Omit<StoredDraft, 'fields'> {
  /** Read late: the page may stay on screen for a while after the session has ended, and the member goes on typing. */
  changed(): StoredDraft['fields'];
  /** Whether the form is being sent: it would be stored twice if it was brought back meanwhile. */
  isSending(): boolean;
  /** Whether the session has ended by itself while the form was open. */
  isInterrupted: boolean;
}

const isPhoto = (value: unknown): boolean => /"data:[^",]*;base64,/.test(JSON.stringify(value));

/** Brings back what a member has changed in a form that was closed by something else. Held for this tab only, and for nobody else. */
@Injectable({ providedIn: 'root' })
export class DraftsService {
  private readonly location = inject(Location);
  private readonly router = inject(Router);
  private readonly trail = inject(TrailService);
  private readonly storage = inject(DraftStorage);
  /** The newest first. */
  private drafts: Draft[] = this.storage.take().map(({ fields, ...draft }) => ({
    ...draft,
    changed: () => fields,
    isSending: () => false,
    isInterrupted: true,
  }));
  private member?: string;

  constructor() {
    inject(PersonProfileFacadeService)
      .current$.pipe(filterDefinedValues())
      .subscribe(({ _id }) => {
        this.member = _id;
        this.drafts = this.drafts.filter(({ member }) => member === _id);
      });
    inject(Actions)
      .pipe(ofType(SessionActions.signedOut))
      .subscribe(() => {
        for (const draft of this.drafts) draft.isInterrupted = true;
      });
    this.storage.loggedOut$.pipe(takeUntilDestroyed()).subscribe(() => (this.drafts = []));
    // In a browser, the sign-in leaves the app.
    fromEvent(window, 'pagehide')
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.store());
    // The browser may bring this very page back. Meanwhile, the drafts may have been used, or dropped.
    fromEvent<PageTransitionEvent>(window, 'pageshow')
      .pipe(
        filter(({ persisted }) => persisted && !this.storage.take().length),
        takeUntilDestroyed(),
      )
      .subscribe(() => (this.drafts = this.drafts.filter(({ isInterrupted }) => !isInterrupted)));
  }

  /** To be called when a page opens with its form. */
  open(form: FormGroup, page: DestroyRef, isSending: () => boolean): void {
    const path = this.location.path();
    const isStepBack = this.router.currentNavigation()?.trigger === 'popstate';
    const lost = this.drafts.find(draft => draft.page === path && (draft.isInterrupted || (isStepBack && !draft.isSending())));
    if (lost) this.restore(lost, form);
    const draft: Draft = { member: this.member, page: path, changed: () => changedIn(form), isSending, isInterrupted: false };
    this.drafts = [draft, ...this.drafts.filter(other => other !== lost)];
    page.onDestroy(() => {
      // The mobile kit also closes a form when a page that lies under it is opened again. A step back leads to the form then.
      const isWanted = draft.isInterrupted || this.trail.leadsTo(path);
      if (!isWanted) this.drafts = this.drafts.filter(other => other !== draft);
    });
  }

  private restore(draft: Draft, form: FormGroup): void {
    for (const { path, value } of draft.changed()) {
      const field = form.get(path);
      field?.setValue(value);
      field?.markAsDirty();
    }
  }

  private store(): void {
    const interrupted = this.drafts.filter(({ isInterrupted }) => isInterrupted);
    this.storage.put(
      interrupted.map(({ member, page, changed }) => ({
        member,
        page,
        // Photos are too large for the browser's storage.
        fields: changed().filter(({ value }) => !isPhoto(value)),
      })),
    );
  }
}

function changedIn(form: FormGroup): StoredDraft['fields'] {
  return fieldsOf(form).flatMap(([path, { dirty, value }]) => (dirty ? { path, value: value as unknown } : []));
}

/** Keeps what is typed into a page's form when something else than the member closes it. */
export function keepDraft(form: FormGroup, isSending = () => false): void {
  inject(DraftsService).open(form, inject(DestroyRef), isSending);
}
