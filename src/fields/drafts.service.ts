import { Location } from '@angular/common';
import { DestroyRef, inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { FormGroup } from '@angular/forms';
import { Router } from '@angular/router';
import { Actions, ofType } from '@ngrx/effects';
import { DraftStorage, PersonProfileFacadeService, SessionActions, TrailService, type StoredDraft } from '~/mobile-platform';
import { filterDefinedValues } from '~/util';
import { isEqual } from 'es-toolkit';
import { filter, fromEvent } from 'rxjs';
import { fieldsOf } from './fill-pristine';

interface Draft extends Omit<StoredDraft, 'fields'> {
  /** Read late: the page may stay on screen for a while after the session has ended, and the member goes on typing. */
  changed(): StoredDraft['fields'];
  isSending(): boolean;
  /** Whether the member has sent the form, or the session has ended. */
  isInterrupted: boolean;
}

/** What a form tells its draft. */
interface FormDraft {
  /** To be called when the form is sent. `isSending` says whether that still lasts: the member may have left before it is refused. */
  sent(isSending: () => boolean): void;
  /** To be called with the record that the form changes, before that fills the form: a draft from before its last save is dropped. */
  loaded(record: unknown): void;
}

/**
 * Whether a draft may come back. A new record that is being sent would be stored twice. Whether a change has been stored shows in
 * its record.
 */
const isUnsaved = ({ changed, isSending, record }: Draft): boolean => !!changed().length && (!!record || !isSending());

const isPhoto = (value: unknown): boolean => /"data:[^",]*;base64,/.test(JSON.stringify(value));

/**
 * Brings back what a member has typed into a form that was closed before it was stored. If they had sent it or the session has ended,
 * they find it however they open the form, otherwise only by a step back. Held for this tab only, and for nobody else.
 */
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
        // What was being sent is cancelled.
        for (const draft of this.drafts) Object.assign(draft, { isInterrupted: true, isSending: () => false });
      });
    this.storage.loggedOut$.pipe(takeUntilDestroyed()).subscribe(() => (this.drafts = []));
    // In a browser, the sign-in leaves the app. A reload ends the session, too.
    fromEvent(window, 'pagehide')
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.store());
    // The browser may bring this very page back. Meanwhile, the drafts may have been used, or dropped.
    fromEvent<PageTransitionEvent>(window, 'pageshow')
      .pipe(
        filter(({ persisted }) => persisted && !this.storage.takeBack()),
        takeUntilDestroyed(),
      )
      .subscribe(() => (this.drafts = []));
  }

  /** To be called when a page opens with its form. */
  open(form: FormGroup, page: DestroyRef): FormDraft {
    const address = this.location.path();
    const isStepBack = this.router.currentNavigation()?.trigger === 'popstate';
    const lost = this.drafts.find(other => other.page === address && (isStepBack || other.isInterrupted) && isUnsaved(other));
    const restored = lost?.changed() ?? [];
    for (const { path, value } of restored) {
      const field = form.get(path);
      field?.setValue(value);
      field?.markAsDirty();
    }
    const draft: Draft = {
      member: this.member,
      page: address,
      record: lost?.record,
      changed: () => changedIn(form),
      isSending: () => false,
      isInterrupted: false,
    };
    // One that is still being sent may be refused after this page has closed, too.
    this.drafts = [draft, ...this.drafts.filter(other => other !== lost || lost.isSending())];
    page.onDestroy(() => {
      // The mobile kit also closes a form when a page that lies under it is opened again. A step back leads to the form then.
      const isWanted = form.dirty && (draft.isInterrupted || this.trail.leadsTo(address));
      if (!isWanted) this.drafts = this.drafts.filter(other => other !== draft);
    });
    return {
      sent: isSending => void Object.assign(draft, { isInterrupted: true, isSending }),
      loaded: record => {
        draft.record = JSON.stringify(record);
        if (!lost?.record || lost.record === draft.record) return;
        for (const { path, value } of restored) {
          const field = form.get(path);
          // What the member has typed since is newer.
          if (isEqual(field?.value, value)) field?.reset();
        }
      },
    };
  }

  private store(): void {
    this.storage.put(
      this.drafts.filter(isUnsaved).map(({ member, page, record, changed }) => ({
        member,
        page,
        record,
        // Photos are too large for the browser's storage.
        fields: changed().filter(({ value }) => !isPhoto(value)),
      })),
    );
  }
}

function changedIn(form: FormGroup): StoredDraft['fields'] {
  return fieldsOf(form).flatMap(([path, { dirty, value }]) => (dirty ? { path, value: value as unknown } : []));
}

/** Keeps what is typed into a page's form until it is stored. */
export function keepDraft(form: FormGroup): FormDraft {
  return inject(DraftsService).open(form, inject(DestroyRef));
}
