import { inject, Injectable } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { FeatureEffects } from '~/mobile-platform';
import { ClinicError, ClinicsError } from './clinic';
import { ClinicApiService, ClinicsApiService } from './clinics-api.service';
import { ClinicActions } from './clinics.store';

@Injectable()
export class ClinicEffects extends FeatureEffects {
  protected readonly feature = 'clinic';
  private readonly api = inject(ClinicApiService);

  readonly loadClinicEffect$ = createEffect(() =>
    this.load(ClinicActions.loadClinic, {
      request: ({ id }) => this.api.loadClinic(id),
      success: data => ClinicActions.loadClinicSuccess({ data }),
      failed: () => ClinicActions.loadClinicFailed({ error: ClinicError.FAILED_LOADING_CLINIC }),
      // In the language packs, these two keys are the wrong way round: the plural is for one clinic, the singular for the list.
      toast: 'failed-load-clinics',
      toastInOutage: true,
    }),
  );
}

@Injectable()
export class ClinicsEffects extends FeatureEffects {
  protected readonly feature = 'clinics';
  private readonly api = inject(ClinicsApiService);

  readonly loadClinicsEffect$ = createEffect(() =>
    this.load(ClinicActions.loadClinics, {
      request: () => this.api.loadClinics(),
      success: data => ClinicActions.loadClinicsSuccess({ data }),
      failed: () => ClinicActions.loadClinicsFailed({ error: ClinicsError.FAILED_LOADING_CLINICS }),
      toast: 'failed-load-clinic',
      toastInOutage: true,
    }),
  );
}
