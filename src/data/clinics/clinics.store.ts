import { createActionGroup, createFeature, createReducer, emptyProps, on, props } from '@ngrx/store';
import { asked, idle, refused, type RequestState } from '~/mobile-platform';
import type { Clinic, ClinicError, ClinicsError } from './clinic';

export const ClinicActions = createActionGroup({
  source: 'ClinicStoreService',
  events: {
    'Load clinic': props<{ id: string }>(),
    'Load clinic success': props<{ data: Clinic }>(),
    'Load clinic failed': props<{ error: ClinicError }>(),
    'Clinic data reset': emptyProps(),
    'Load clinics': emptyProps(),
    'Load clinics success': props<{ data: Clinic[] }>(),
    'Load clinics failed': props<{ error: ClinicsError }>(),
  },
});

interface ClinicState extends RequestState {
  /** The clinic that was last loaded, not always the one on screen. */
  clinic: Clinic | undefined;
}

const noClinic: ClinicState = { ...idle, clinic: undefined };

export const clinicFeature = createFeature({
  name: 'clinic',
  reducer: createReducer(
    noClinic,
    on(ClinicActions.loadClinic, asked),
    on(ClinicActions.loadClinicSuccess, (state, { data }) => ({ ...state, isLoading: false, clinic: data })),
    on(ClinicActions.loadClinicFailed, refused),
    on(ClinicActions.clinicDataReset, state => ({ ...state, clinic: undefined })),
  ),
});

interface ClinicsState extends RequestState {
  clinics: Clinic[];
}

const noClinics: ClinicsState = { ...idle, clinics: [] };

export const clinicsFeature = createFeature({
  name: 'clinics',
  reducer: createReducer(
    noClinics,
    on(ClinicActions.loadClinics, asked),
    on(ClinicActions.loadClinicsSuccess, (state, { data }) => ({ ...state, isLoading: false, clinics: data })),
    on(ClinicActions.loadClinicsFailed, refused),
  ),
});
