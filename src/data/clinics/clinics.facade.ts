import { inject, Injectable } from '@angular/core';
import { Store } from '@ngrx/store';
import { ownRecord } from '~/util';
import { map, type Observable } from 'rxjs';
import type { Clinic } from './clinic';
import { ClinicActions, clinicFeature, clinicsFeature } from './clinics.store';

/** The one clinic that is shown in detail. */
@Injectable({ providedIn: 'root' })
export class ClinicFacadeService {
  private readonly store = inject(Store);
  private readonly held = this.store.selectSignal(clinicFeature.selectClinic);

  /** The clinic that was last loaded, by whichever page. */
  readonly clinic$ = this.store.select(clinicFeature.selectClinic);

  readonly hasFailed$ = this.store.select(clinicFeature.selectError).pipe(map(error => !!error));

  /** The clinic with this id, or null until it is loaded. */
  clinicWithId$(id: string): Observable<Clinic | null> {
    return this.clinic$.pipe(ownRecord(clinic => clinic.id === id));
  }

  loadClinic(id: string): void {
    this.store.dispatch(ClinicActions.loadClinic({ id }));
  }

  /** A page that closes gives its id: a clinic that another page has loaded since then stays. */
  resetClinicData(id = this.held()?.id): void {
    if (this.held()?.id === id) this.store.dispatch(ClinicActions.clinicDataReset());
  }
}

/** All clinics, whether the member may see them or not. */
@Injectable({ providedIn: 'root' })
export class ClinicsFacadeService {
  private readonly store = inject(Store);

  readonly clinics$ = this.store.select(clinicsFeature.selectClinics);
  readonly isLoading$ = this.store.select(clinicsFeature.selectIsLoading);
  readonly hasFailed$ = this.store.select(clinicsFeature.selectError).pipe(map(error => !!error));

  loadClinics(): void {
    this.store.dispatch(ClinicActions.loadClinics());
  }
}
