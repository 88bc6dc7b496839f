import { createReducer, createSelector, on } from '@ngrx/store';
import { AuthenticationActions, SESSION_END } from './authentication.actions';
import { MfaActions } from './mfa.actions';
import type { ContactDetails, MfaStatus, MfaSystemInfo } from './mfa.types';

export interface MfaState extends MfaSystemInfo {
  status?: MfaStatus;
  contactDetails?: ContactDetails;
  enrolledCredentials?: string[];
  username?: string;
  locale?: string;
  /** Whether the second factor was passed in this session. */
  authenticated: boolean;
}

export const MFA_FEATURE = 'mfa';

const initialState: MfaState = { authenticated: false };

export const mfaReducer = createReducer(
  initialState,
  on(
    MfaActions.loadUserInfoSuccess,
    MfaActions.loadUserInfoOnlySuccess,
    MfaActions.continueFromEnrollmentSuccess,
    (state, { payload: { status, contactDetails, enrolledCredentials, username } }) => ({
      ...state,
      status,
      contactDetails,
      enrolledCredentials,
      username,
    }),
  ),
  on(MfaActions.updateUserInfoSuccess, (state, { payload: { contactDetails, enrolledCredentials } }) => ({
    ...state,
    contactDetails,
    enrolledCredentials,
  })),
  on(MfaActions.loadSystemInfoSuccess, (state, { payload }) => ({
    ...state,
    availablePhoneCountryCodes: payload.availablePhoneCountryCodes,
  })),
  on(MfaActions.setLocale, (state, { payload }) => ({ ...state, locale: payload })),
  on(MfaActions.mfaAuthSuccessDone, state => ({ ...state, authenticated: true })),
  // Resets everything but the language: the next member on this device must neither pass the second factor nor see data of the last one.
  on(AuthenticationActions.loginSuccess, ...SESSION_END, (state, { type }) =>
    // This timeout leaves the screen as it is. The data go when the member does anything, which ends the session.
    type === AuthenticationActions.sessionTimeoutCustomLogout.type
      ? { ...state, authenticated: false }
      : { ...initialState, locale: state.locale },
  ),
);

export const selectMfaState = (state: object): MfaState => (state as { [MFA_FEATURE]?: MfaState })[MFA_FEATURE] ?? initialState;

export const selectContactDetails = createSelector(selectMfaState, state => state.contactDetails);
export const selectEnrolledCredentials = createSelector(selectMfaState, state => state.enrolledCredentials);
export const selectMfaStatus = createSelector(selectMfaState, state => state.status);
export const selectMfaAuthenticated = createSelector(selectMfaState, state => state.authenticated);
export const selectAvailablePhoneCountryCodes = createSelector(selectMfaState, state => state.availablePhoneCountryCodes);
export const selectMfaLocale = createSelector(selectMfaState, state => state.locale);
export const selectMfaUsername = createSelector(selectMfaState, state => state.username);
