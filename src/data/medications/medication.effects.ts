import { inject, Injectable } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { FeatureEffects } from '~/mobile-platform';
import { MedicationApiService } from './medication-api.service';
import { MedicationActions } from './medication.store';
import { MedicationsActions } from './medications.store';

@Injectable()
export class MedicationEffects extends FeatureEffects {
  protected readonly feature = 'medications';
  private readonly api = inject(MedicationApiService);

  readonly loadEffect$ = createEffect(() =>
    this.load(MedicationActions.load, {
      request: ({ id }) => this.api.load(id),
      success: data => MedicationActions.loadSuccess({ data }),
      failed: error => MedicationActions.loadFailed({ error }),
      toast: 'failed-load-medication',
    }),
  );

  readonly createEffect$ = createEffect(() =>
    this.save(MedicationActions.create, {
      request: ({ data }) => this.api.create(data),
      success: data => MedicationActions.createSuccess({ data }),
      failed: error => MedicationActions.createFailed({ error }),
      toast: 'failed-create',
      done: 'successfully-created',
      back: 1,
      reload: MedicationsActions.loadManageList,
    }),
  );

  readonly updateEffect$ = createEffect(() =>
    this.save(MedicationActions.update, {
      request: ({ data }) => this.api.update(data),
      success: data => MedicationActions.updateSuccess({ data }),
      failed: error => MedicationActions.updateFailed({ error }),
      toast: 'failed-update',
      done: 'successfully-updated',
      back: 1,
    }),
  );

  readonly deleteEffect$ = createEffect(() =>
    this.save(MedicationActions.delete, {
      request: ({ id }) => this.api.delete(id),
      success: data => MedicationActions.deleteSuccess({ data }),
      failed: error => MedicationActions.deleteFailed({ error }),
      toast: 'failed-delete',
      done: 'successfully-deleted',
      back: 1,
    }),
  );
}
