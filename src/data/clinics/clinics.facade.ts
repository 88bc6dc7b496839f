import { inject, Injectable } from '@angular/core';
import { Store } from '@ngrx/store';
import { map } from 'rxjs';
import { ClinicActions, clinicFeature, clinicsFeature } from './clinics.store';

/** The one clinic that is shown in detail. */
@Injectable({ providedIn: 'root' })
export class ClinicFacadeService {
  private readonly store = inject(Store);

  /** The one last loaded. While another is loading, or could not be loaded, this may still be the one before. */
  readonly clinic$ = this.store.select(clinicFeature.selectClinic);

  readonly hasFailed$ = this.store.select(clinicFeature.selectError).pipe(map(error => !!error));

  loadClinic(id: string): void {
    this.store.dispatch(ClinicActions.loadClinic({ id }));
  }

  resetClinicData(): void {
    this.store.dispatch(ClinicActions.clinicDataReset());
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
