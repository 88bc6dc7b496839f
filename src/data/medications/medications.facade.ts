import { inject, Injectable } from '@angular/core';
import { Store } from '@ngrx/store';
import { map, type Observable } from 'rxjs';
import { groupDoses, groupMonths, type GroupedDoses } from './grouped-doses';
import type { Medication, MedicationEvent, MedicationEventStatus } from './medication';
import { MedicationsActions, medicationsFeature } from './medications.store';

/**
 * Doses by time and day, and everybody's medications. An empty `familyMemberId` means the member. Lists that the app loads by itself
 * are loaded `inBackground`: an outage then raises no overlay.
 */
@Injectable({ providedIn: 'root' })
export class MedicationsFacade {
  private readonly store = inject(Store);

  readonly todaysMedications$: Observable<GroupedDoses> = this.store
    .select(medicationsFeature.selectMedications)
    .pipe(map(list => groupDoses(list, 'HH:mm')));
  /** The doses of the last days, with all months that have doses, by year. */
  readonly pastMedications$: Observable<GroupedDoses<Map<number, string[]>>> = this.store
    .select(medicationsFeature.selectPastMedications)
    .pipe(
      map(list => groupDoses(list, 'yyyy-MM-dd')),
      map(({ filters, ...doses }) => ({ ...doses, filters: groupMonths(filters) })),
    );
  readonly medicationsByDate$: Observable<GroupedDoses> = this.store
    .select(medicationsFeature.selectMonthMedications)
    .pipe(map(list => groupDoses(list, 'yyyy-MM-dd')));
  /** The marks that the member has set since the lists were loaded. */
  readonly marks$ = this.store.select(medicationsFeature.selectMarks);
  readonly manageList$ = this.store.select(medicationsFeature.selectManageList);
  readonly statusByFamilyMembers$ = this.store.select(medicationsFeature.selectStatusByFamilyMembers);
  readonly statusByFamilyMembersIsLoading$ = this.store.select(medicationsFeature.selectStatusByFamilyMembersIsLoading);

  /** Whether loading or changing something has failed. An empty list doesn't mean then that there is nothing. */
  readonly hasFailed$ = this.store.select(medicationsFeature.selectError).pipe(map(error => !!error));

  loadTodays(familyMemberId: string, inBackground?: boolean): void {
    this.store.dispatch(MedicationsActions.load({ familyMemberId, inBackground }));
  }

  loadPast(familyMemberId: string, inBackground?: boolean): void {
    this.store.dispatch(MedicationsActions.loadPast({ familyMemberId, inBackground }));
  }

  /** The month as "YYYY-MM". */
  loadMonth(month: string, familyMemberId: string, inBackground?: boolean): void {
    this.store.dispatch(MedicationsActions.loadMonth({ month, familyMemberId, inBackground }));
  }

  loadManageList(): void {
    this.store.dispatch(MedicationsActions.loadManageList());
  }

  loadStatusByFamilyMembers(inBackground?: boolean): void {
    this.store.dispatch(MedicationsActions.loadStatusByFamilyMembers({ inBackground }));
  }

  updateMedicationEventStatus(medication: MedicationEvent, status: MedicationEventStatus | null): void {
    this.store.dispatch(MedicationsActions.updateMedicationsEventStatus({ medication, status }));
  }

  /** Sends the opposite of the record's `active`. */
  updateMedicationStatus(medication: Medication): void {
    this.store.dispatch(MedicationsActions.updateMedicationsStatus({ medication }));
  }
}
