import { inject, Injectable } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { combineLatest, map, type Observable } from 'rxjs';
import { chosen } from '~/mobile-platform';
import { ownRecord } from '~/util';
import { readPlan, type Medication, type NewMedication } from './medication';
import { MedicationActions, medicationFeature } from './medication.store';

/** The one medication that is shown or edited. */
@Injectable({ providedIn: 'root' })
export class MedicationFacade {
  private readonly store = inject(Store);
  private readonly held = this.store.selectSignal(medicationFeature.selectData);

  /** The medication that was last loaded or saved, by whichever page. */
  readonly medication$ = this.store.select(medicationFeature.selectData);
  /** Whether loading or saving has failed. */
  readonly hasFailed$ = this.store.select(medicationFeature.selectError).pipe(map(error => !!error));
  /** Emits when a change could not be stored, so that a page lets the member try again. */
  readonly saveFailed$: Observable<unknown> = inject(Actions).pipe(
    ofType(MedicationActions.createFailed, MedicationActions.updateFailed, MedicationActions.deleteFailed),
  );

  /**
   * The medication with this id once it is loaded, with `active` as the member has set it since. One without a dose plan counts
   * as missing.
   */
  medicationWithId$(id: string): Observable<Medication | null> {
    const own$ = this.medication$.pipe(ownRecord(({ _id, reminders }) => _id === id && !!reminders));
    return combineLatest([own$, this.store.select(medicationFeature.selectSwitches)]).pipe(
      map(
        ([medication, switches]) =>
          medication && {
            ...medication,
            active: chosen(switches, id, medication.active),
            reminders: readPlan(medication.reminders),
          },
      ),
    );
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

  /** A page that closes gives its id: a medication that another page has loaded since then stays. */
  resetMedicationData(id = this.held()?._id): void {
    if (this.held()?._id === id) this.store.dispatch(MedicationActions.medicationDataReset());
  }
}
