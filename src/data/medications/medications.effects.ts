import { inject, Injectable } from '@angular/core';
import { createEffect, ofType } from '@ngrx/effects';
import { Store, type Action } from '@ngrx/store';
import { FeatureEffects } from '~/mobile-platform';
import { ErrorCode } from '~/util';
import { map } from 'rxjs';
import { MedicationsApiService } from './medications-api.service';
import { MedicationsActions, medicationsFeature, type Background } from './medications.store';

/** One list is on screen at a time, and the next one may be another person's. */
const lists = [MedicationsActions.load, MedicationsActions.loadPast, MedicationsActions.loadMonth];

@Injectable()
export class MedicationsEffects extends FeatureEffects {
  protected readonly feature = 'medications';
  private readonly api = inject(MedicationsApiService);
  private readonly shown = inject(Store).selectSignal(medicationsFeature.selectMedicationsState);
  /** What is loaded in the background may not cover a list that the member is reading. */
  private readonly unlessShown =
    (list: 'medications' | 'pastMedications' | 'monthMedications') =>
    ({ inBackground }: Background): boolean =>
      !inBackground || !this.shown()[list];

  readonly loadEffect$ = createEffect(() =>
    this.load(MedicationsActions.load, {
      request: ({ familyMemberId, inBackground }) => this.api.load(familyMemberId, inBackground),
      success: (data, { inBackground }) => MedicationsActions.loadSuccess({ data, inBackground }),
      failed: error => MedicationsActions.loadFailed({ error }),
      toast: 'failed-load-medications',
      loader: this.unlessShown('medications'),
      until: lists,
      delay: 0,
    }),
  );

  readonly loadPastEffect$ = createEffect(() =>
    this.load(MedicationsActions.loadPast, {
      request: ({ familyMemberId, inBackground }) => this.api.loadPast(familyMemberId, inBackground),
      success: data => MedicationsActions.loadPastSuccess({ data }),
      failed: error => MedicationsActions.loadPastFailed({ error }),
      toast: 'failed-load-past-medications',
      loader: this.unlessShown('pastMedications'),
      until: lists,
      delay: 0,
    }),
  );

  readonly loadMonthEffect$ = createEffect(() =>
    this.load(MedicationsActions.loadMonth, {
      request: ({ month, familyMemberId, inBackground }) => this.api.loadMonth(month, familyMemberId, inBackground),
      success: data => MedicationsActions.loadMonthSuccess({ data }),
      failed: error => MedicationsActions.loadMonthFailed({ error }),
      toast: 'failed-load-month-medications',
      loader: this.unlessShown('monthMedications'),
      until: lists,
      delay: 0,
      collapse: false,
    }),
  );

  readonly loadManageListEffect$ = createEffect(() =>
    this.load(MedicationsActions.loadManageList, {
      request: () => this.api.loadManageList(),
      success: manageList => MedicationsActions.loadManageListSuccess({ manageList }),
      failed: error => MedicationsActions.loadloadManageListManageListFailed({ error }),
      toast: ErrorCode.somethingWentWrong,
    }),
  );

  readonly loadStatusByFamilyMembersEffect$ = createEffect(() =>
    this.load(MedicationsActions.loadStatusByFamilyMembers, {
      request: ({ inBackground }) => this.api.loadStatusByFamily(inBackground),
      success: statusByFamilyMembers => MedicationsActions.loadStatusByFamilyMembersSuccess({ statusByFamilyMembers }),
      failed: error => MedicationsActions.loadStatusByFamilyMembersFailed({ error }),
      toast: ErrorCode.somethingWentWrong,
      loader: ({ inBackground }) => !inBackground,
      delay: 0,
      collapse: false,
    }),
  );

  /** Each of these actions may change how many doses a person has left. */
  readonly loadStatusAfterChange$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        MedicationsActions.updateMedicationsEventStatusSuccess,
        MedicationsActions.updateMedicationsStatusSuccess,
        MedicationsActions.loadSuccess,
      ),
      map(({ inBackground }: Action & Background) => MedicationsActions.loadStatusByFamilyMembers({ inBackground })),
    ),
  );

  readonly updateMedicationEventStatus$ = createEffect(() =>
    this.save(MedicationsActions.updateMedicationsEventStatus, {
      request: ({ medication, status }) => this.api.updateMedicationEventStatus(medication, status),
      success: data => MedicationsActions.updateMedicationsEventStatusSuccess({ data }),
      failed: error => MedicationsActions.updateMedicationsEventStatusFailed({ error }),
      toast: 'failed-update-event-status',
    }),
  );

  readonly updateMedicationStatus$ = createEffect(() =>
    this.save(MedicationsActions.updateMedicationsStatus, {
      request: ({ medication }) => this.api.updateMedicationStatus(medication),
      success: data => MedicationsActions.updateMedicationsStatusSuccess({ data }),
      failed: error => MedicationsActions.updateMedicationsStatusFailed({ error }),
      toast: 'failed-update-status',
    }),
  );
}
