import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiService } from '~/mobile-platform';
import type { Appointment, NewAppointment } from './appointments.store';

@Injectable({ providedIn: 'root' })
export class AppointmentsApiService {
  private readonly api = inject(ApiService);

  addNewAppointment(appointment: NewAppointment): Observable<Appointment> {
    return this.api.post('proxy/appointment', appointment);
  }

  getAllAppointments(): Observable<Appointment[]> {
    return this.api.get('proxy/appointments');
  }

  getAppointment(id: string): Observable<Appointment> {
    return this.api.get('proxy/appointment', { params: { id } });
  }

  updateAppointment(appointment: Appointment): Observable<Appointment> {
    return this.api.patch('proxy/appointment', appointment);
  }

  deleteAppointment(id: string): Observable<unknown> {
    return this.api.delete('proxy/appointment', { params: { id } });
  }
}
