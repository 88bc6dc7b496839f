import { Location } from '@angular/common';
import { DestroyRef, inject, Injectable } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { Router } from '@angular/router';
import { Actions, ofType } from '@ngrx/effects';
import { PersonProfileFacadeService, SessionActions, TrailService } from '~/mobile-platform';
import { filterDefinedValues } from '~/util';
import { fieldsOf } from './fill-pristine';

interface Draft {
  member?: string;
  page: string;
  /** The form itself, not a copy: its page may stay on screen for a while after the session has ended, and the member goes on typing. */
  form: FormGroup;
  /** Whether the form is being sent: it would be stored twice if it was brought back meanwhile. */
  isSending(): boolean;
  /** Whether the session has ended by itself while the form was open. */
  isInterrupted: boolean;
}

/** Brings back what a member has changed in a form that was closed by something else. Held in memory only, and for nobody else. */
@Injectable({ providedIn: 'root' })
export class DraftsService {
  private readonly location = inject(Location);
  private readonly router = inject(Router);
  private readonly trail = inject(TrailService);
  /** The newest first. */
  private drafts: Draft[] = [];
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
      .subscribe(({ byMember }) => {
        if (byMember) this.drafts = [];
        for (const draft of this.drafts) draft.isInterrupted = true;
      });
  }

  /** To be called when a page opens with its form. */
  open(form: FormGroup, page: DestroyRef, isSending: () => boolean): void {
    const path = this.location.path();
    const isStepBack = this.router.currentNavigation()?.trigger === 'popstate';
    const lost = this.drafts.find(draft => draft.page === path && (draft.isInterrupted || (isStepBack && !draft.isSending())));
    if (lost) this.restore(lost.form, form);
    const draft: Draft = { member: this.member, page: path, form, isSending, isInterrupted: false };
    this.drafts = [draft, ...this.drafts.filter(other => other !== lost)];
    page.onDestroy(() => {
      // The mobile kit also closes a form when a page that lies under it is opened again. A step back leads to the form then.
      const isWanted = draft.isInterrupted || this.trail.leadsTo(path);
      if (!isWanted) this.drafts = this.drafts.filter(other => other !== draft);
    });
  }

  private restore(before: FormGroup, now: FormGroup): void {
    for (const [path, { dirty, value }] of fieldsOf(before)) {
      if (!dirty) continue;
      const field = now.get(path);
      field?.setValue(value);
      field?.markAsDirty();
    }
  }
}

/** Keeps what is typed into a page's form when something else than the member closes it. */
export function keepDraft(form: FormGroup, isSending = () => false): void {
  inject(DraftsService).open(form, inject(DestroyRef), isSending);
}
