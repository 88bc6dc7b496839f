export * from './appointments-api.service';
export * from './appointments.facade';
export * from './appointments.module';
export { AppointmentsActions, type Appointment, type NewAppointment } from './appointments.store';
export * from './calendar-copy.service';
