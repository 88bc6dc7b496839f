import { inject, Injectable } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { ownRecord } from '~/util';
import { map, type Observable } from 'rxjs';
import { AppointmentsActions, appointmentsFeature } from './appointments.store';
import type { Appointment, NewAppointment } from './appointment';

@Injectable({ providedIn: 'root' })
export class AppointmentsFacadeService {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);

  /** Null as long as it is not known whether there are any. */
  readonly appointments$ = this.store.select(appointmentsFeature.selectAppointments);
  /** The one last loaded, for whichever page. */
  readonly appointment$ = this.store.select(appointmentsFeature.selectAppointment);
  readonly appointmentsIsLoading$ = this.store.select(appointmentsFeature.selectIsLoading);
  readonly hasFailed$ = this.store.select(appointmentsFeature.selectError).pipe(map(error => !!error));
  readonly deleted$: Observable<unknown> = this.actions$.pipe(ofType(AppointmentsActions.deleteAppointmentSuccess));
  /** Tells a page that its member may try again. */
  readonly saveFailed$: Observable<unknown> = this.actions$.pipe(
    ofType(
      AppointmentsActions.addNewAppointmentFailed,
      AppointmentsActions.updateAppointmentFailed,
      AppointmentsActions.deleteAppointmentFailed,
    ),
  );

  /** One appointment once it has come. */
  appointmentWithId$(id: string): Observable<Appointment | null> {
    return this.appointment$.pipe(ownRecord(({ _id }) => _id === id));
  }

  loadAppointments(): void {
    this.store.dispatch(AppointmentsActions.loadAppointments());
  }

  loadAppointment(id: string): void {
    this.store.dispatch(AppointmentsActions.loadOneAppointment({ id }));
  }

  addNewAppointment(data: NewAppointment): void {
    this.store.dispatch(AppointmentsActions.addNewAppointment({ data }));
  }

  /** With `noAfterActions` the success shows no toast and leaves no page. */
  updateAppointment(data: Appointment, noAfterActions?: boolean): void {
    this.store.dispatch(AppointmentsActions.updateAppointment({ data, noAfterActions }));
  }

  deleteAppointment(id: string): void {
    this.store.dispatch(AppointmentsActions.deleteAppointment({ id }));
  }
}
