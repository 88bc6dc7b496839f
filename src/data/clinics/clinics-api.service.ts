import { inject, Injectable } from '@angular/core';
import { ApiService } from '~/mobile-platform';
import type { Observable } from 'rxjs';
import type { Clinic } from './clinic';

@Injectable({ providedIn: 'root' })
export class ClinicsApiService {
  private readonly api = inject(ApiService);

  loadClinics(): Observable<Clinic[]> {
    return this.api.get('proxy/plugin/clinics/clinics');
  }

  loadClinic(id: string): Observable<Clinic> {
    return this.api.get('proxy/plugin/clinics/clinic', { params: { id } });
  }
}
