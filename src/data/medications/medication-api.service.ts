import { inject, Injectable } from '@angular/core';
import { ApiService } from '~/mobile-platform';
import { format } from 'date-fns';
import { map, type Observable } from 'rxjs';
import type { Medication, NewMedication } from './medication';

/** Gives dose times that are stored without a day, such as "08:00", one as all others have it. */
function withDays({ reminders, ...medication }: Medication): Medication {
  const today = format(new Date(), 'yyyy-MM-dd');
  const occurrences = reminders.occurrences.map(({ time, ...dose }) => ({
    ...dose,
    time: /^\d\d:\d\d/.test(time) ? `${today}T${time}` : time,
  }));
  return { ...medication, reminders: { ...reminders, occurrences } };
}

@Injectable({ providedIn: 'root' })
export class MedicationApiService {
  private readonly api = inject(ApiService);

  load(id: string): Observable<Medication> {
    return this.api.getRecord<Medication>('proxy/medication', 'reminders', { params: { id } }).pipe(map(withDays));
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
