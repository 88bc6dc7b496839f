import { createActionGroup, createFeature, createReducer, emptyProps, on, props } from '@ngrx/store';
import type { FamilyMember } from './family-member';

type Failure = { payload: unknown };

export const FamilyMembersActions = createActionGroup({
  source: 'FAMILY_MEMBERS',
  events: {
    'Load Family Members': emptyProps(),
    'Load Family Members Success': props<{ payload: FamilyMember[] }>(),
    'Load Family Members Failed': props<Failure>(),
    /** The payload is the form that `toMemberForm` makes. */
    'Add New Family Member': props<{ payload: FormData }>(),
    'Add New Family Member Failed': props<Failure>(),
    'Edit Family Member': props<{ payload: FormData }>(),
    'Edit Family Member Failed': props<Failure>(),
    'Delete Family Member': props<{ payload: string }>(),
    'Delete Family Member Success': emptyProps(),
    'Delete Family Member Failed': props<Failure>(),
    // The spelling mistake stays, since logs and tools know the action by this name.
    'Family Menber Data Reset': emptyProps(),
  },
});

export const FamilyMemberActions = createActionGroup({
  source: 'FAMILY_MEMBER',
  events: {
    'Load Family Member': props<{ payload: string }>(),
    'Load Family Member Success': props<{ payload: FamilyMember }>(),
    'Load Family Member Failed': props<Failure>(),
  },
});

interface FamilyMembersState {
  isLoading: boolean;
  errors: unknown;
  familyMembers: FamilyMember[];
  /** False until the back end has answered: only then does an empty list mean that there is nobody. */
  isListLoaded: boolean;
  /** The person that was last loaded or edited, not always the one on screen. */
  familyMember: FamilyMember | null;
}

const initial: FamilyMembersState = {
  isLoading: false,
  errors: null,
  familyMembers: [],
  isListLoaded: false,
  familyMember: null,
};
const all = FamilyMembersActions;
const one = FamilyMemberActions;

export const familyMembersFeature = createFeature({
  name: 'family-members',
  reducer: createReducer(
    initial,
    on(all.loadFamilyMembers, one.loadFamilyMember, all.addNewFamilyMember, all.deleteFamilyMember, state => ({
      ...state,
      isLoading: true,
      errors: null,
    })),
    on(all.loadFamilyMembersSuccess, (state, { payload }) => ({
      ...state,
      isLoading: false,
      familyMembers: payload,
      isListLoaded: true,
    })),
    on(one.loadFamilyMemberSuccess, (state, { payload }) => ({
      ...state,
      isLoading: false,
      familyMember: payload,
      // Loading the list again after a change may fail.
      familyMembers: state.familyMembers.map(held => (held._id === payload._id ? payload : held)),
    })),
    on(all.deleteFamilyMemberSuccess, state => ({ ...state, isLoading: false })),
    on(
      all.loadFamilyMembersFailed,
      one.loadFamilyMemberFailed,
      all.addNewFamilyMemberFailed,
      all.deleteFamilyMemberFailed,
      (state, { payload }) => ({ ...state, isLoading: false, errors: payload }),
    ),
    on(all.familyMenberDataReset, state => ({ ...state, isLoading: false, familyMember: null, errors: null })),
  ),
});
