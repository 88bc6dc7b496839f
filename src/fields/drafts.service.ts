import { Location } from '@angular/common';
import { DestroyRef, inject, Injectable } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { Actions, ofType } from '@ngrx/effects';
import { PersonProfileFacadeService, SessionActions } from '~/mobile-platform';
import { filterDefinedValues } from '~/util';
import { fieldsOf } from './fill-pristine';

interface Draft {
  member?: string;
  page: string;
  /** The form itself, not a copy: its page may stay on screen for a while after the session has ended, and the member goes on typing. */
  form: FormGroup;
  /** Whether the session has ended by itself while the form was open. */
  isInterrupted: boolean;
}

/** Brings back what a member has changed in a form when the session ends by itself. Held in memory only, and for nobody else. */
@Injectable({ providedIn: 'root' })
export class DraftsService {
  private readonly location = inject(Location);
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
        this.drafts = byMember ? [] : this.drafts.map(draft => ({ ...draft, isInterrupted: true }));
      });
  }

  /** To be called when a page opens with its form. */
  open(form: FormGroup, page: DestroyRef): void {
    const path = this.location.path();
    const interrupted = this.drafts.find(draft => draft.isInterrupted && draft.page === path);
    if (interrupted) this.restore(interrupted.form, form);
    this.drafts = this.drafts.filter(draft => draft !== interrupted);
    this.drafts.push({ member: this.member, page: path, form, isInterrupted: false });
    page.onDestroy(() => (this.drafts = this.drafts.filter(draft => draft.form !== form || draft.isInterrupted)));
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

/** Keeps what is typed into a page's form when the session ends by itself. */
export function keepDraft(form: FormGroup): void {
  inject(DraftsService).open(form, inject(DestroyRef));
}
