import { createActionGroup, createFeature, createReducer, emptyProps, on, props } from '@ngrx/store';
import { asked, choose, idle, known, refused, settle, unsettled, type Choices, type RequestState } from '~/mobile-platform';
import { MedicationsActions } from './medications.store';
import type { Medication, NewMedication } from './medication';

export const MedicationActions = createActionGroup({
  source: 'MedicationStoreService',
  events: {
    Load: props<{ id: string }>(),
    'Load success': props<{ data: Medication }>(),
    'Load failed': props<{ error: unknown }>(),
    Create: props<{ data: NewMedication }>(),
    'Create success': props<{ data: Medication }>(),
    'Create failed': props<{ error: unknown }>(),
    Update: props<{ data: Medication }>(),
    'Update success': props<{ data: Medication }>(),
    'Update failed': props<{ error: unknown }>(),
    Delete: props<{ id: string }>(),
    'Delete success': props<{ data: Medication | null }>(),
    'Delete failed': props<{ error: unknown }>(),
    'Medication data reset': emptyProps(),
  },
});

interface MedicationState extends RequestState {
  /** The medication that was last loaded or saved, not always the one on screen. */
  data: Medication | null;
  /** The values that the member has given to `active` since the medication was loaded. */
  switches: Choices<boolean>;
}

const initial: MedicationState = { ...idle, data: null, switches: [] };
const actions = MedicationActions;

export const medicationFeature = createFeature({
  name: 'medication',
  reducer: createReducer(
    initial,
    on(actions.load, actions.create, actions.update, actions.delete, state =>
      asked({ ...state, switches: known(state.switches) }),
    ),
    on(actions.loadSuccess, actions.createSuccess, actions.updateSuccess, actions.deleteSuccess, (state, { data }) => ({
      ...state,
      isLoading: false,
      data,
      switches: unsettled(state.switches, [data?._id]),
    })),
    on(actions.loadFailed, actions.createFailed, actions.updateFailed, actions.deleteFailed, refused),
    on(actions.medicationDataReset, state => ({ ...state, data: null })),
    on(MedicationsActions.updateMedicationsStatus, (state, { medication: { _id, active } }) => ({
      ...state,
      switches: choose(state.switches, _id, !active),
    })),
    on(MedicationsActions.updateMedicationsStatusSuccess, state => ({ ...state, switches: settle(state.switches, true) })),
    on(MedicationsActions.updateMedicationsStatusFailed, state => ({ ...state, switches: settle(state.switches, false) })),
  ),
});
