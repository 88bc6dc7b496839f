export * from './appointment';
export * from './appointments-api.service';
export * from './appointments.facade';
export * from './appointments.module';
export { AppointmentsActions } from './appointments.store';
export * from './calendar-copy.service';
