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

  /** Null as long as it is unknown whether there are any appointments. */
  readonly appointments$ = this.store.select(appointmentsFeature.selectAppointments);
  /** The appointment that was last loaded, by whichever page. */
  readonly appointment$ = this.store.select(appointmentsFeature.selectAppointment);
  readonly appointmentsIsLoading$ = this.store.select(appointmentsFeature.selectIsLoading);
  readonly hasFailed$ = this.store.select(appointmentsFeature.selectError).pipe(map(error => !!error));
  /** Whether the list could not be loaded the last time, whatever else has failed. */
  readonly hasListFailed$ = this.actions$.pipe(
    ofType(AppointmentsActions.loadAppointmentsSuccess, AppointmentsActions.loadAppointmentsFailed),
    map(({ type }) => type === AppointmentsActions.loadAppointmentsFailed.type),
  );
  readonly deleted$: Observable<unknown> = this.actions$.pipe(ofType(AppointmentsActions.deleteAppointmentSuccess));
  /** Emits when a change could not be stored, so that a page lets the member try again. */
  readonly saveFailed$: Observable<unknown> = this.actions$.pipe(
    ofType(
      AppointmentsActions.addNewAppointmentFailed,
      AppointmentsActions.updateAppointmentFailed,
      AppointmentsActions.deleteAppointmentFailed,
    ),
  );

  /** The appointment with this id, or null until it is loaded. */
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

  /** With `noAfterActions`, a success shows no toast and doesn't leave the page. */
  updateAppointment(data: Appointment, noAfterActions?: boolean): void {
    this.store.dispatch(AppointmentsActions.updateAppointment({ data, noAfterActions }));
  }

  deleteAppointment(id: string): void {
    this.store.dispatch(AppointmentsActions.deleteAppointment({ id }));
  }
}
