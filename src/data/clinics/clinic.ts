import type { GeoPoint } from '~/device';

export interface Clinic {
  id: string;
  clinicName: string;
  /** May have several lines. */
  address: string;
  /** Empty for a clinic that takes no calls. */
  phone: string;
  /** The opening hours by day or range of days, in the order in which they are shown. */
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
