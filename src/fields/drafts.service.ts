import { Location } from '@angular/common';
import { DestroyRef, inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { FormGroup } from '@angular/forms';
import { NavigationStart, Router } from '@angular/router';
import { Actions, ofType } from '@ngrx/effects';
import {
  DraftStorage,
  I18nFacadeService,
  MaintenanceService,
  PersonProfileFacadeService,
  SessionActions,
  ToastService,
  TrailService,
  type OpenPage,
  type StoredDraft,
} from '~/mobile-platform';
import { filterDefinedValues } from '~/util';
import { isEqual } from 'es-toolkit';
import { filter, fromEvent } from 'rxjs';
import { fieldsOf } from './fill-pristine';

/** What is known of the last attempt to store a form. */
type Saving = Pick<OpenPage, 'isSaving' | 'isWaiting' | 'isAnswerLost'>;

interface Draft extends Omit<StoredDraft, 'fields' | 'isAnswerLost'> {
  /** Read late: the page may stay on screen for a while after the session has ended, and the member goes on typing. */
  changed(): StoredDraft['fields'];
  saving: Saving;
  /**
   * Whether the session or an outage has interrupted the member, or they left before the answer. Such a draft comes back however they
   * open the form, any other only after a step back.
   */
  isInterrupted: boolean;
}

const isSending = ({ saving }: Draft): boolean => saving.isSaving && !saving.isWaiting;

/**
 * A new record that is still being sent must not come back: it would be stored twice. Nor must one that the member has emptied. A
 * change may, since its record shows whether it has been stored.
 */
function mayComeBack(draft: Draft): boolean {
  const changed = draft.changed();
  return draft.record ? !!changed.length : !isSending(draft) && changed.some(({ value }) => !!value);
}

const isPhoto = (value: unknown): boolean => /"data:[^",]*;base64,/.test(JSON.stringify(value));

/**
 * Brings back what a member has typed into a form that something else has closed, or that they have left before they could know
 * whether it is stored. Held for this tab only, and for nobody else.
 */
@Injectable({ providedIn: 'root' })
export class DraftsService {
  private readonly location = inject(Location);
  private readonly router = inject(Router);
  private readonly trail = inject(TrailService);
  private readonly storage = inject(DraftStorage);
  private readonly maintenance = inject(MaintenanceService);
  private readonly toasts = inject(ToastService);
  private readonly i18n = inject(I18nFacadeService);
  /** The newest first. */
  private drafts: Draft[] = this.storage.take().map(({ fields, isAnswerLost, ...draft }) => ({
    ...draft,
    changed: () => fields,
    saving: { isSaving: false, isAnswerLost },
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
        for (const draft of this.drafts) {
          draft.isInterrupted = true;
          draft.saving = { ...draft.saving, isSaving: false };
        }
      });
    // Who leaves a form that is being sent or hidden by an outage doesn't know yet whether it will be stored.
    this.router.events
      .pipe(
        filter(event => event instanceof NavigationStart),
        takeUntilDestroyed(),
      )
      .subscribe(() => {
        const isOutage = this.maintenance.isMaintenance$.value;
        for (const draft of this.drafts) draft.isInterrupted ||= isOutage || isSending(draft) || !!draft.saving.isAnswerLost;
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

  /**
   * To be called when a page opens with its form. The function that it gives is to be called with the record that the form changes,
   * before that fills the form: it drops a draft that is older than the last save of the record.
   */
  open(form: FormGroup, page: DestroyRef, saving: Saving): (record: unknown) => void {
    const address = this.location.path();
    const isStepBack = this.router.currentNavigation()?.trigger === 'popstate';
    const lost = this.drafts.find(other => other.page === address && (isStepBack || other.isInterrupted) && mayComeBack(other));
    if (lost?.saving.isAnswerLost) {
      // Who leaves this form to look for the record, too, finds the text again.
      saving.isAnswerLost = true;
      void this.toasts.warning(this.i18n.get('', 'maybe-saved'), { duration: 8000 });
    }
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
      saving,
      isInterrupted: false,
    };
    // One that is still being sent may be refused after this page has closed, too.
    this.drafts = [draft, ...this.drafts.filter(other => other !== lost || isSending(lost))];
    page.onDestroy(() => {
      // The mobile kit also closes a form when a page that lies under it is opened again. A step back leads to the form then.
      const isWanted = form.dirty && (draft.isInterrupted || this.trail.leadsTo(address));
      if (!isWanted) this.drafts = this.drafts.filter(other => other !== draft);
    });
    return record => {
      draft.record = markOf(record);
      if (!lost?.record || lost.record === draft.record) return;
      for (const { path, value } of restored) {
        const field = form.get(path);
        // What the member has typed since is newer.
        if (isEqual(field?.value, value)) field?.reset();
      }
    };
  }

  private store(): void {
    this.storage.put(
      this.drafts.filter(mayComeBack).map(({ member, page, record, changed, saving }) => ({
        member,
        page,
        record,
        isAnswerLost: saving.isAnswerLost,
        // Photos are too large for the browser's storage.
        fields: changed().filter(({ value }) => !isPhoto(value)),
      })),
    );
  }
}

/** Tells a record from its next version. The record itself would stay readable to the next person at this computer. */
function markOf(record: unknown): string {
  let mark = 0;
  for (const letter of JSON.stringify(record)) mark = (Math.imul(mark, 31) + letter.codePointAt(0)!) | 0;
  return `${mark}`;
}

function changedIn(form: FormGroup): StoredDraft['fields'] {
  return fieldsOf(form).flatMap(([path, { dirty, value }]) => (dirty ? { path, value: value as unknown } : []));
}

/** Keeps what is typed into a page's form until it is stored. */
export function keepDraft(form: FormGroup, saving: Saving): (record: unknown) => void {
  return inject(DraftsService).open(form, inject(DestroyRef), saving);
}
