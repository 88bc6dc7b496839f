/*
 * Holds the signed-in member's profile in the store, along with the state of its requests. A
 * facade call dispatches an action that marks the slice as loading; the effects send the request
 * and dispatch a success or failed action, which ends the loading. A load replaces the whole
 * profile, while answers to changes replace one part of it.
 */
import { createAction, createFeature, createReducer, on, props, type Action } from '@ngrx/store';
import { asked, idle, refused, type RequestState } from '../requests/request-state';
import type { OnboardingStatus, PersonProfile, ProfileMetadata } from './profile.model';

/**
 * `props` puts these fields directly into the action, beside its `type`, so the effects have to
 * separate the two again.
 */
type Fields = Partial<ProfileMetadata>;

export const PersonProfileActions = {
  loadCurrent: createAction('[PersonProfileService] Load current'),
  loadCurrentSuccess: createAction('[PersonProfileService] Load current success', props<{ data: PersonProfile }>()),
  loadCurrentFailed: createAction('[PersonProfileService] Load current failed', props<{ error: unknown }>()),
  updateCurrentMetadata: createAction('[PersonProfileService] Update current metadata', props<Fields>()),
  updateCurrentMetadataSuccess: createAction(
    '[PersonProfileService] Update current metadata success',
    props<{ data: ProfileMetadata }>(),
  ),
  updateCurrentMetadataFailed: createAction('[PersonProfileService] Update current failed', props<{ error: unknown }>()),
  patchCurrentMetadata: createAction('[PersonProfileService] Patch current metadata', props<Fields>()),
  // Both outcomes name the action that they answer, since several changes may be under way.
  patchCurrentMetadataSuccess: createAction(
    '[PersonProfileService] Patch current metadata success',
    props<{ data: ProfileMetadata; patch?: Action }>(),
  ),
  patchCurrentMetadataFailed: createAction(
    '[PersonProfileService] Patch current failed',
    props<{ error: unknown; patch?: Action }>(),
  ),
  updateStatus: createAction('[PersonProfileService] Update status', props<{ status: OnboardingStatus }>()),
  updateStatusSuccess: createAction('[PersonProfileService] Update status success', props<{ status: OnboardingStatus }>()),
  updateStatusFailed: createAction('[PersonProfileService] Update status failed', props<{ error: unknown }>()),
};

export interface PersonProfileState extends RequestState {
  /**
   * Stays in place while a newer load runs and also if that load fails.
   */
  current: PersonProfile | undefined;
}

/** Merges an answer into the held profile; while none is held, there is nothing to change. */
function answered(state: PersonProfileState, part: Partial<PersonProfile>): PersonProfileState {
  // The merge is shallow. With { metadata: { zip: '10001' } } as the part, the status and e-mail
  // stay, but the former metadata is replaced entirely, so an answer has to hold every field that
  // should remain.
  return { ...state, isLoading: false, current: state.current && { ...state.current, ...part } };
}

const initial: PersonProfileState = { ...idle, current: undefined };
const {
  updateCurrentMetadata,
  updateCurrentMetadataSuccess,
  updateCurrentMetadataFailed,
  patchCurrentMetadata,
  patchCurrentMetadataSuccess,
  patchCurrentMetadataFailed,
  ...actions
} = PersonProfileActions;

/**
 * Loads and status changes clear the last error when they start, through `asked`; metadata changes
 * only set `isLoading` and leave the error as it is. `isLoading` is one flag and no count, so the
 * first outcome clears it, even if another change is still queued.
 */
export const personProfileFeature = createFeature({
  name: 'personProfile',
  reducer: createReducer(
    initial,
    on(actions.loadCurrent, actions.updateStatus, asked),
    on(updateCurrentMetadata, patchCurrentMetadata, state => ({ ...state, isLoading: true })),
    on(actions.loadCurrentSuccess, (state, { data }) => ({ ...state, isLoading: false, current: data })),
    on(updateCurrentMetadataSuccess, patchCurrentMetadataSuccess, (state, { data }) => answered(state, { metadata: data })),
    on(actions.updateStatusSuccess, (state, { status }) => answered(state, { status })),
    on(actions.loadCurrentFailed, updateCurrentMetadataFailed, patchCurrentMetadataFailed, actions.updateStatusFailed, refused),
  ),
});
