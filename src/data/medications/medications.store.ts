import { createActionGroup, createFeature, createReducer, emptyProps, on, props } from '@ngrx/store';
import { asked, choose, idle, known, refused, settle, unsettled, type Choices, type RequestState } from '~/mobile-platform';
import type {
  FamilyMedicationStatus,
  Medication,
  MedicationEvent,
  MedicationEventList,
  MedicationEventStatus,
  MedicationsByPerson,
} from './medication';

type Failure = { error: unknown };
/** The app sends some requests by itself, and nobody waits for their answers. */
export type Background = { inBackground?: boolean };

export const MedicationsActions = createActionGroup({
  source: 'MedicationsStoreService',
  events: {
    Load: props<{ familyMemberId: string } & Background>(),
    'Load success': props<{ data: MedicationEventList } & Background>(),
    'Load failed': props<Failure>(),
    'Load past': props<{ familyMemberId: string } & Background>(),
    'Load past success': props<{ data: MedicationEventList }>(),
    'Load past failed': props<Failure>(),
    'Load month': props<{ month: string; familyMemberId: string } & Background>(),
    'Load month success': props<{ data: MedicationEventList }>(),
    'Load month failed': props<Failure>(),
    'Load Manage list': emptyProps(),
    'Load Manage list Success': props<{ manageList: MedicationsByPerson[] }>(),
    // The odd name stays, since logs and tools know the action by it.
    'LoadloadManageList Manage list Failed': props<Failure>(),
    'Update Medications Event Status': props<{ medication: MedicationEvent; status: MedicationEventStatus | null }>(),
    'Update Medications Event Status Success': props<{ data: unknown }>(),
    'Update Medications Event Status Failed': props<Failure>(),
    'Update Medications Status': props<{ medication: Medication }>(),
    'Update Medications Status Success': props<{ data: unknown }>(),
    'Update Medications Status Failed': props<Failure>(),
    'Load Status By Family Members': props<Background>(),
    'Load Status By Family Members Success': props<{ statusByFamilyMembers: FamilyMedicationStatus[] }>(),
    'Load Status By Family Members Failed': props<Failure>(),
  },
});

interface MedicationsState extends RequestState {
  /** The person whose doses the lists hold; empty for the member. */
  familyMemberId: string;
  /** The month of `monthMedications`, as "YYYY-MM". */
  month: string;
  /** The phone's day on which today's doses were last asked for. The doses themselves fall on two days when the member is abroad. */
  day: string;
  /** The doses of today. */
  medications: MedicationEventList | null;
  monthMedications: MedicationEventList | null;
  pastMedications: MedicationEventList | null;
  manageList: MedicationsByPerson[] | null;
  /**
   * The marks that the member has set since the lists were loaded, by the doses' `eventId`. The lists are not loaded again after
   * each mark.
   */
  marks: Choices<MedicationEventStatus | null>;
  statusByFamilyMembers: FamilyMedicationStatus[] | null;
  statusByFamilyMembersIsLoading: boolean;
}

const initial: MedicationsState = {
  ...idle,
  familyMemberId: '',
  month: '',
  day: '',
  medications: null,
  monthMedications: null,
  pastMedications: null,
  manageList: null,
  marks: [],
  statusByFamilyMembers: null,
  statusByFamilyMembersIsLoading: false,
};
const actions = MedicationsActions;

/** Empties the lists when the person changes: nobody's doses may stay on screen under another name, even if loading fails. */
function dosesOf(state: MedicationsState, familyMemberId: string): MedicationsState {
  if (state.familyMemberId === familyMemberId) return state;
  return { ...state, familyMemberId, medications: null, pastMedications: null, monthMedications: null };
}

/** Forgets what was loaded on another day: yesterday's marks may not stand for today's, even if loading fails. */
function ofToday(state: MedicationsState): MedicationsState {
  const day = new Date().toDateString();
  if (state.day === day) return state;
  const people = state.statusByFamilyMembers?.map(person => ({ ...person, status: undefined })) ?? null;
  return { ...state, day, medications: null, statusByFamilyMembers: people };
}

/** For lists of doses. */
const askedForDoses = (state: MedicationsState): MedicationsState => asked({ ...state, marks: known(state.marks) });

/** Takes over loaded doses. Other lists that hold them get them, too, since the marks that these showed are dropped. */
function answered(state: MedicationsState, { medications }: MedicationEventList): MedicationsState {
  const loaded = new Map(medications.map(dose => [dose.eventId, dose]));
  const renew = (list: MedicationEventList | null): MedicationEventList | null =>
    list && { ...list, medications: list.medications.map(dose => loaded.get(dose.eventId) ?? dose) };
  return {
    ...state,
    isLoading: false,
    medications: renew(state.medications),
    pastMedications: renew(state.pastMedications),
    monthMedications: renew(state.monthMedications),
    marks: unsettled(state.marks, [...loaded.keys()]),
  };
}

export const medicationsFeature = createFeature({
  name: 'medications',
  reducer: createReducer(
    initial,
    on(actions.load, (state, { familyMemberId }) => askedForDoses(dosesOf(ofToday(state), familyMemberId))),
    on(actions.loadPast, (state, { familyMemberId }) => askedForDoses(dosesOf(state, familyMemberId))),
    on(actions.loadMonth, (state, { month, familyMemberId }) => {
      const { monthMedications, ...others } = dosesOf(state, familyMemberId);
      return askedForDoses({ ...others, month, monthMedications: month === state.month ? monthMedications : null });
    }),
    on(actions.loadManageList, actions.updateMedicationsStatus, asked),
    on(actions.loadSuccess, (state, { data }) => ({ ...answered(state, data), medications: data })),
    on(actions.loadPastSuccess, (state, { data }) => ({ ...answered(state, data), pastMedications: data })),
    on(actions.loadMonthSuccess, (state, { data }) => ({ ...answered(state, data), monthMedications: data })),
    on(actions.updateMedicationsEventStatus, (state, { medication, status }) =>
      asked({ ...state, marks: choose(state.marks, medication.eventId, status) }),
    ),
    on(actions.updateMedicationsEventStatusSuccess, state => ({
      ...state,
      isLoading: false,
      marks: settle(state.marks, true),
    })),
    on(actions.updateMedicationsEventStatusFailed, (state, failure) =>
      refused({ ...state, marks: settle(state.marks, false) }, failure),
    ),
    on(actions.loadManageListSuccess, (state, { manageList }) => ({ ...state, isLoading: false, manageList })),
    on(actions.updateMedicationsStatusSuccess, state => ({ ...state, isLoading: false })),
    on(
      actions.loadFailed,
      actions.loadPastFailed,
      actions.loadMonthFailed,
      actions.loadloadManageListManageListFailed,
      actions.updateMedicationsStatusFailed,
      refused,
    ),
    on(actions.loadStatusByFamilyMembers, state => ({
      ...ofToday(state),
      statusByFamilyMembersIsLoading: true,
      error: undefined,
    })),
    on(actions.loadStatusByFamilyMembersSuccess, (state, { statusByFamilyMembers }) => ({
      ...state,
      statusByFamilyMembersIsLoading: false,
      statusByFamilyMembers,
    })),
    on(actions.loadStatusByFamilyMembersFailed, (state, { error }) => ({
      ...state,
      statusByFamilyMembersIsLoading: false,
      error,
    })),
  ),
});
