import { inject, Injectable } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { createSelector, Store } from '@ngrx/store';
import { map, type Observable } from 'rxjs';
import { chosen } from '~/mobile-platform';
import type { Medication, NewMedication } from './medication';
import { MedicationActions, medicationFeature } from './medication.store';

const selectIsActive = createSelector(
  medicationFeature.selectData,
  medicationFeature.selectSwitches,
  (medication, switches) => !!medication && chosen(switches, medication._id, medication.active),
);

/** The one medication that is shown or edited. */
@Injectable({ providedIn: 'root' })
export class MedicationFacade {
  private readonly store = inject(Store);

  /** The one last loaded or saved. While another is loading, or could not be loaded, this is still the one before. */
  readonly medication$ = this.store.select(medicationFeature.selectData);
  /** Whether it is in use, as the member has chosen since it was loaded. */
  readonly isActive$ = this.store.select(selectIsActive);
  /** Something could not be loaded or saved. */
  readonly hasFailed$ = this.store.select(medicationFeature.selectError).pipe(map(error => !!error));
  /** Tells a page that it may send again. */
  readonly saveFailed$: Observable<unknown> = inject(Actions).pipe(
    ofType(MedicationActions.createFailed, MedicationActions.updateFailed, MedicationActions.deleteFailed),
  );

  /** One medication once it is held; null as long as another one is, and for one without a dose plan. */
  medicationWithId$(id: string): Observable<Medication | null> {
    return this.medication$.pipe(map(medication => (medication?._id === id && medication.reminders ? medication : null)));
  }

  load(id: string): void {
    this.store.dispatch(MedicationActions.load({ id }));
  }

  create(data: NewMedication): void {
    this.store.dispatch(MedicationActions.create({ data }));
  }

  update(data: Medication): void {
    this.store.dispatch(MedicationActions.update({ data }));
  }

  delete(id: string): void {
    this.store.dispatch(MedicationActions.delete({ id }));
  }

  resetMedicationData(): void {
    this.store.dispatch(MedicationActions.medicationDataReset());
  }
}
