import { createReducer, createSelector, on } from '@ngrx/store';
import { toMerged } from 'es-toolkit';
import { DEFAULT_AUTH_LABELS } from '../config/default-labels';
import type { LabelGroup, LabelTable } from '../config/label-table';
import { AuthenticationActions, type KeyValue, SESSION_END } from './authentication.actions';

export interface AuthenticationState {
  appName?: string;
  authLabels: LabelTable;
  countryList?: KeyValue[];
  languageList?: KeyValue[];
  /** Whether the password was accepted; undefined until a sign-in or a session check has ended. */
  logged?: boolean;
  isFederatedOrWhitelisted: boolean;
}

export const AUTHENTICATION_FEATURE = 'authentication';

const initialState: AuthenticationState = { authLabels: DEFAULT_AUTH_LABELS, isFederatedOrWhitelisted: false };

export const authenticationReducer = createReducer(
  initialState,
  on(AuthenticationActions.setAppName, (state, { payload }) => ({ ...state, appName: payload })),
  // Merged with the defaults, not with the present labels, so that an update also undoes the one before it.
  on(AuthenticationActions.loadAuthLabels, (state, { payload }) => ({
    ...state,
    authLabels: toMerged<LabelTable, LabelTable>(DEFAULT_AUTH_LABELS, payload),
  })),
  on(AuthenticationActions.getCountryListSuccess, (state, { payload }) => ({ ...state, countryList: payload })),
  on(AuthenticationActions.getLanguageListSuccess, (state, { payload }) => ({ ...state, languageList: payload })),
  on(AuthenticationActions.loginSuccess, AuthenticationActions.checkSessionSuccess, (state, { payload }) => ({
    ...state,
    logged: true,
    isFederatedOrWhitelisted: !!payload.isFederatedOrWhitelisted,
  })),
  on(AuthenticationActions.checkSessionFailed, ...SESSION_END, state => ({ ...state, logged: false })),
);

export const selectAuthenticationState = (state: object): AuthenticationState =>
  (state as { [AUTHENTICATION_FEATURE]?: AuthenticationState })[AUTHENTICATION_FEATURE] ?? initialState;

export const selectAppName = createSelector(selectAuthenticationState, state => state.appName);
export const selectAuthLabels = createSelector(selectAuthenticationState, state => state.authLabels);
export const selectCountryList = createSelector(selectAuthenticationState, state => state.countryList);
export const selectLanguageList = createSelector(selectAuthenticationState, state => state.languageList);
export const selectLogged = createSelector(selectAuthenticationState, state => state.logged);
export const selectIsFederatedOrWhitelisted = createSelector(selectAuthenticationState, state => state.isFederatedOrWhitelisted);
export const selectCommonLabels = createSelector(selectAuthLabels, labels => labels['COMMON_LABELS']);

/** The texts of one group over the common ones. */
export const selectLabelGroup = ({ labelGroup }: { labelGroup: string }) =>
  createSelector(selectAuthLabels, (labels): LabelGroup => ({ ...labels['COMMON_LABELS'], ...labels[labelGroup] }));
