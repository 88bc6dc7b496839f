import { inject, Injectable } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { map, switchMap } from 'rxjs';
import { FeatureEffects } from '~/mobile-platform';
import { MedicationApiService } from './medication-api.service';
import { MedicationActions } from './medication.store';
import { MedicationsApiService } from './medications-api.service';

@Injectable()
export class MedicationEffects extends FeatureEffects {
  protected readonly feature = 'medications';
  private readonly api = inject(MedicationApiService);
  private readonly lists = inject(MedicationsApiService);

  readonly loadEffect$ = createEffect(() =>
    this.load(MedicationActions.load, {
      request: ({ id }) => this.api.load(id),
      success: data => MedicationActions.loadSuccess({ data }),
      failed: error => MedicationActions.loadFailed({ error }),
      toast: 'failed-load-medication',
      backOnFailure: 'gone',
    }),
  );

  readonly createEffect$ = createEffect(() =>
    this.create(MedicationActions.create, {
      request: ({ data }) => this.api.create(data),
      success: data => MedicationActions.createSuccess({ data }),
      failed: error => MedicationActions.createFailed({ error }),
      toast: 'failed-create',
      done: 'successfully-created',
      back: 1,
      list: () => this.lists.loadManageList().pipe(map(people => people.flatMap(({ medications }) => medications))),
      isSent: ({ name }, { data }) => name === data.name,
      change: (id, { data }) =>
        this.api
          .load(id)
          .pipe(
            switchMap(({ _id, reminders }) =>
              this.api.update({ ...data, _id, reminders: { ...data.reminders, _id: reminders._id } }),
            ),
          ),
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
