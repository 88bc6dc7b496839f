import { inject, Injectable } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { ApiService } from '~/mobile-platform';
import { unread } from '~/util';
import type { Appointment, NewAppointment } from './appointment';

@Injectable({ providedIn: 'root' })
export class AppointmentsApiService {
  private readonly api = inject(ApiService);

  addNewAppointment(appointment: NewAppointment): Observable<Appointment | null> {
    return this.api.create<Appointment>('proxy/appointment', appointment).pipe(unread());
  }

  /** Leaves out appointments without a date, which no list could place. */
  getAllAppointments(): Observable<Appointment[]> {
    return this.api.getList<Appointment>('proxy/appointments').pipe(map(all => all.filter(({ date }) => !!date)));
  }

  getAppointment(id: string): Observable<Appointment> {
    return this.api.getRecord('proxy/appointment', 'date', { params: { id } });
  }

  updateAppointment(appointment: Appointment): Observable<Appointment | null> {
    return this.api.patch<Appointment>('proxy/appointment', appointment).pipe(unread());
  }

  deleteAppointment(id: string): Observable<unknown> {
    return this.api.delete('proxy/appointment', { params: { id } });
  }
}
