import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { RecordFormActions } from '~/mobile-platform';
import type { Observable } from 'rxjs';
import { keepDraft } from './drafts.service';

interface RecordForm {
  feature: string;
  /** Of the record to change; none for a new one. */
  id?: string;
  saveFailed$: Observable<unknown>;
}

/**
 * What the forms of all records have in common. Gives the function that sends the record: it does so once however often the button is
 * tapped, unless that fails.
 */
export function openRecordForm(form: FormGroup, { feature, id, saveFailed$ }: RecordForm): (send: () => unknown) => void {
  let isSaving = false;
  keepDraft(form);
  if (!id) inject(Store).dispatch(RecordFormActions.openedForNew({ feature }));
  saveFailed$.pipe(takeUntilDestroyed()).subscribe(() => (isSaving = false));
  return send => {
    if (isSaving) return;
    isSaving = true;
    send();
  };
}
