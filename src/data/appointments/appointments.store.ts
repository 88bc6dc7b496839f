import { createActionGroup, createFeature, createReducer, emptyProps, on, props } from '@ngrx/store';
import type { Appointment, NewAppointment } from './appointment';

export const AppointmentsActions = createActionGroup({
  source: 'AppointmentsStoreService',
  events: {
    'Load appointments': emptyProps(),
    'Load appointments success': props<{ data: Appointment[] }>(),
    'Load appointments failed': props<{ error: unknown }>(),
    'Load one appointment': props<{ id: string }>(),
    'Load appointment success': props<{ data: Appointment }>(),
    'Load appointment failed': props<{ data: unknown }>(),
    'Add new appointment': props<{ data: NewAppointment }>(),
    'Add new appointment success': props<{ data: Appointment | null }>(),
    'Add new appointment failed': props<{ data: unknown }>(),
    /** With `noAfterActions`, a success shows no toast and doesn't leave the page. */
    'Update appointment': props<{ data: Appointment; noAfterActions?: boolean }>(),
    'Update appointment success': props<{ data: Appointment | null }>(),
    'Update appointment failed': props<{ data: unknown }>(),
    'Delete appointment': props<{ id: string }>(),
    'Delete appointment success': emptyProps(),
    'Delete appointment failed': props<{ data: unknown }>(),
  },
});

interface AppointmentsState {
  isLoading: boolean;
  error: unknown;
  /** Null as long as it is unknown whether there are any appointments. */
  appointments: Appointment[] | null;
  /** The appointment that was last loaded, not always the one on screen. */
  appointment: Appointment | null;
}

const initial: AppointmentsState = { isLoading: false, error: null, appointments: null, appointment: null };
const actions = AppointmentsActions;

export const appointmentsFeature = createFeature({
  name: 'appointments',
  reducer: createReducer(
    initial,
    on(
      actions.loadAppointments,
      actions.loadOneAppointment,
      actions.addNewAppointment,
      actions.updateAppointment,
      actions.deleteAppointment,
      state => ({ ...state, isLoading: true, error: null }),
    ),
    on(actions.loadAppointmentsSuccess, (state, { data }) => ({ ...state, isLoading: false, appointments: data })),
    on(actions.loadAppointmentSuccess, (state, { data }) => ({ ...state, isLoading: false, appointment: data })),
    on(actions.updateAppointmentSuccess, (state, { data }) => {
      // The open page and the list load the changed appointment again, but that may fail.
      const newest = (held: Appointment): Appointment => (held._id === data?._id ? data : held);
      return {
        ...state,
        isLoading: false,
        appointment: state.appointment && newest(state.appointment),
        appointments: state.appointments?.map(newest) ?? null,
      };
    }),
    on(actions.addNewAppointmentSuccess, actions.deleteAppointmentSuccess, state => ({ ...state, isLoading: false })),
    on(actions.loadAppointmentsFailed, (state, { error }) => ({
      ...state,
      isLoading: false,
      error,
      // After a failure, an empty list would be wrong if there are appointments by now.
      appointments: state.appointments?.length ? state.appointments : null,
    })),
    on(
      actions.loadAppointmentFailed,
      actions.addNewAppointmentFailed,
      actions.updateAppointmentFailed,
      actions.deleteAppointmentFailed,
      (state, { data }) => ({ ...state, isLoading: false, error: data }),
    ),
  ),
});
