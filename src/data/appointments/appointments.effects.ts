import { inject, Injectable } from '@angular/core';
import { createEffect, ofType } from '@ngrx/effects';
import { FeatureEffects } from '~/mobile-platform';
import { map } from 'rxjs';
import { AppointmentsApiService } from './appointments-api.service';
import { AppointmentsActions as Appointments } from './appointments.store';

@Injectable()
export class AppointmentsEffects extends FeatureEffects {
  protected readonly feature = 'appointments';
  private readonly api = inject(AppointmentsApiService);

  readonly loadAppointments$ = createEffect(() =>
    this.load(Appointments.loadAppointments, {
      request: () => this.api.getAllAppointments(),
      success: data => Appointments.loadAppointmentsSuccess({ data }),
      failed: error => Appointments.loadAppointmentsFailed({ error }),
    }),
  );

  readonly loadAfterChange$ = createEffect(() =>
    this.actions$.pipe(
      ofType(Appointments.addNewAppointmentSuccess, Appointments.updateAppointmentSuccess, Appointments.deleteAppointmentSuccess),
      map(() => Appointments.loadAppointments()),
    ),
  );

  readonly loadAppointment$ = createEffect(() =>
    this.load(Appointments.loadOneAppointment, {
      request: ({ id }) => this.api.getAppointment(id),
      success: data => Appointments.loadAppointmentSuccess({ data }),
      failed: error => Appointments.loadAppointmentFailed({ data: error }),
      toast: 'appointment-load-failed',
      backOnFailure: 'gone',
    }),
  );

  readonly addNewAppointment$ = createEffect(() =>
    this.create(Appointments.addNewAppointment, {
      request: ({ data }) => this.api.addNewAppointment(data),
      success: data => Appointments.addNewAppointmentSuccess({ data }),
      failed: error => Appointments.addNewAppointmentFailed({ data: error }),
      toast: 'appointment-add-failed',
      done: 'appointment-added-successfully',
      back: 1,
      list: () => this.api.getAllAppointments(),
      isSent: ({ providerName }, { data }) => providerName === data.providerName,
      change: (_id, { data }) => this.api.updateAppointment({ ...data, _id }),
    }),
  );

  readonly updateAppointment$ = createEffect(() =>
    this.save(Appointments.updateAppointment, {
      request: ({ data }) => this.api.updateAppointment(data),
      success: data => Appointments.updateAppointmentSuccess({ data }),
      failed: error => Appointments.updateAppointmentFailed({ data: error }),
      toast: 'appointment-update-failed',
      done: 'appointment-updated-successfully',
      back: 1,
      quiet: ({ noAfterActions }) => !!noAfterActions,
    }),
  );

  readonly deleteAppointment$ = createEffect(() =>
    this.save(Appointments.deleteAppointment, {
      request: ({ id }) => this.api.deleteAppointment(id),
      success: () => Appointments.deleteAppointmentSuccess(),
      failed: error => Appointments.deleteAppointmentFailed({ data: error }),
      toast: 'appointment-delete-failed',
      done: 'appointment-deleted-successfully',
      back: 1,
    }),
  );
}
