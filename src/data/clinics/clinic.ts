import type { GeoPoint } from '~/device';

export interface Clinic {
  id: string;
  clinicName: string;
  /** May have several lines. */
  address: string;
  /** Empty for a clinic that takes no calls. */
  phone: string;
  /** Opening hours under the days that they are for, in the order to show. */
  workTime?: Record<string, string>;
  geolocation: GeoPoint;
  /** The organisation that runs the clinic. */
  provider: { extSourceId: string; title: string };
}

export enum ClinicError {
  FAILED_LOADING_CLINIC = 'failed-loading-clinic',
}

export enum ClinicsError {
  FAILED_LOADING_CLINICS = 'failed-loading-clinics',
}
