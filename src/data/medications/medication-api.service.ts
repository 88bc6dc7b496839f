import { inject, Injectable } from '@angular/core';
import { ApiService } from '~/mobile-platform';
import type { Observable } from 'rxjs';
import type { Medication, NewMedication } from './medication';

@Injectable({ providedIn: 'root' })
export class MedicationApiService {
  private readonly api = inject(ApiService);

  load(id: string): Observable<Medication> {
    return this.api.getRecord('proxy/medication', 'reminders', { params: { id } });
  }

  create(medication: NewMedication): Observable<Medication> {
    return this.api.create('proxy/medication', medication);
  }

  update(medication: Medication): Observable<Medication> {
    return this.api.patch('proxy/medication', medication);
  }

  delete(id: string): Observable<Medication | null> {
    return this.api.delete('proxy/medication', { params: { id } });
  }
}
