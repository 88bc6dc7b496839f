import { inject, Injectable } from '@angular/core';
import { ApiService } from '~/mobile-platform';
import { map, type Observable } from 'rxjs';
import type { Clinic } from './clinic';

function isPlaced({ geolocation }: Partial<Clinic>): boolean {
  return geolocation?.lat != null && geolocation.lng != null;
}

@Injectable({ providedIn: 'root' })
export class ClinicApiService {
  private readonly api = inject(ApiService);

  loadClinic(id: string): Observable<Clinic> {
    return this.api.getRecord('proxy/plugin/clinics/clinic', 'geolocation', { params: { id } });
  }
}

@Injectable({ providedIn: 'root' })
export class ClinicsApiService {
  private readonly api = inject(ApiService);

  /** Leaves out clinics without a place or a provider, which nobody could find. */
  loadClinics(): Observable<Clinic[]> {
    return this.api
      .getList<Partial<Clinic>>('proxy/plugin/clinics/clinics')
      .pipe(map(clinics => clinics.filter((clinic): clinic is Clinic => isPlaced(clinic) && !!clinic.provider)));
  }
}
