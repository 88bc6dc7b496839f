import { inject, Injectable } from '@angular/core';
import { ApiService } from '~/mobile-platform';
import type { Observable } from 'rxjs';
import type { Clinic } from './clinic';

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

  loadClinics(): Observable<Clinic[]> {
    return this.api.getList('proxy/plugin/clinics/clinics');
  }
}
