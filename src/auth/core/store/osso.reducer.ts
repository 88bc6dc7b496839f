import { createReducer, createSelector, on } from '@ngrx/store';
import { AuthenticationActions } from './authentication.actions';
import type { AuthFailure } from './send-request';
import { OssoActions } from './osso.actions';
import { type OssoProfile, Stage, UserType } from './osso.types';

export interface OssoState {
  userType: UserType;
  isEmailTokenUnderWay: boolean;
  registerUser: { validatedEmail: boolean; stage: Stage; validatedRegistration: Stage; error?: AuthFailure };
  forgotPassword: { stage: Stage; error?: AuthFailure };
  resetPassword: { stage: Stage; id?: string; error?: AuthFailure };
  userProfile?: OssoProfile;
}

export const OSSO_FEATURE = 'osso';

const initialState: OssoState = {
  userType: UserType.None,
  isEmailTokenUnderWay: false,
  registerUser: { validatedEmail: false, stage: Stage.INITIAL, validatedRegistration: Stage.INITIAL },
  forgotPassword: { stage: Stage.INITIAL },
  resetPassword: { stage: Stage.INITIAL },
};

/** Changes some fields in one part of this slice. */
const patch =
  <Flow extends 'registerUser' | 'forgotPassword' | 'resetPassword'>(flow: Flow, change: Partial<OssoState[Flow]>) =>
  (state: OssoState): OssoState => ({ ...state, [flow]: { ...state[flow], ...change } });

export const ossoReducer = createReducer(
  initialState,
  on(OssoActions.setBrandedUser, (state): OssoState => ({ ...state, userType: UserType.Branded })),
  on(OssoActions.checkFederatedUserSuccess, (state): OssoState => ({ ...state, userType: UserType.Federated })),
  on(OssoActions.resetUserType, (state): OssoState => ({ ...state, userType: UserType.None })),

  on(OssoActions.createAndSetEmailToken, (state): OssoState => ({ ...state, isEmailTokenUnderWay: true })),
  on(OssoActions.createAndSetEmailTokenSuccess, OssoActions.createAndSetEmailTokenFailed, (state): OssoState => ({
    ...state,
    isEmailTokenUnderWay: false,
  })),

  // A new check makes the result of the last one invalid.
  on(
    OssoActions.validateRegistrationEmailIsUnique,
    OssoActions.resetValidateRegistrationEmailCheck,
    patch('registerUser', { validatedEmail: false, stage: Stage.INITIAL, error: undefined }),
  ),
  on(OssoActions.validateRegistrationEmailIsUniqueSuccess, patch('registerUser', { validatedEmail: true })),
  on(OssoActions.validateRegistrationEmailIsUniqueFailed, (state, { payload: error }) =>
    patch('registerUser', { validatedEmail: false, stage: Stage.FAILURE, error })(state),
  ),
  on(OssoActions.resetRegisterUserStage, patch('registerUser', { stage: Stage.INITIAL, error: undefined })),
  on(OssoActions.registerANewUserSuccess, patch('registerUser', { stage: Stage.SUCCESS, error: undefined })),
  on(OssoActions.registerANewUserFailed, (state, { payload: error }) =>
    patch('registerUser', { stage: Stage.FAILURE, error })(state),
  ),
  on(OssoActions.validateRegistrationID, patch('registerUser', { validatedRegistration: Stage.INITIAL })),
  on(OssoActions.validateRegistrationIDSuccess, patch('registerUser', { validatedRegistration: Stage.SUCCESS })),
  on(OssoActions.validateRegistrationIDFailed, patch('registerUser', { validatedRegistration: Stage.FAILURE })),

  on(OssoActions.resetForgotPasswordStage, patch('forgotPassword', { stage: Stage.INITIAL, error: undefined })),
  on(
    OssoActions.sendForgotPasswordEmailSuccess,
    OssoActions.sendExpiredPasswordEmailSuccess,
    patch('forgotPassword', { stage: Stage.SUCCESS, error: undefined }),
  ),
  on(OssoActions.sendForgotPasswordEmailFailed, OssoActions.sendExpiredPasswordEmailFailed, (state, { payload: error }) =>
    patch('forgotPassword', { stage: Stage.FAILURE, error })(state),
  ),

  on(OssoActions.validateResetPasswordIDSuccess, (state, { payload: id }) => patch('resetPassword', { id })(state)),
  // Keeps the id: the screen resets its stage when it opens, but needs the id for its request.
  on(OssoActions.resetResetPasswordStage, patch('resetPassword', { stage: Stage.INITIAL, error: undefined })),
  on(OssoActions.resetPasswordSuccess, patch('resetPassword', { stage: Stage.SUCCESS, error: undefined })),
  on(OssoActions.resetPasswordFailed, (state, { payload: error }) =>
    patch('resetPassword', { stage: Stage.FAILURE, error })(state),
  ),

  on(OssoActions.getProfileSuccess, (state, { payload }): OssoState => ({ ...state, userProfile: payload })),
  // The next member on this device must not see the data of the last one.
  on(AuthenticationActions.loginSuccess, (state): OssoState => ({ ...state, userProfile: undefined })),
);

export const selectOssoState = (state: object): OssoState =>
  (state as { [OSSO_FEATURE]?: OssoState })[OSSO_FEATURE] ?? initialState;

const message = (error?: AuthFailure): string | null => error?.error?.message ?? null;

export const selectIsBranded = createSelector(selectOssoState, state => state.userType === UserType.Branded);
export const selectIsEmailTokenUnderWay = createSelector(selectOssoState, state => state.isEmailTokenUnderWay);
export const selectValidatedEmail = createSelector(selectOssoState, state => state.registerUser.validatedEmail);
export const selectRegisterUserStage = createSelector(selectOssoState, state => state.registerUser.stage);
export const selectValidatedRegistration = createSelector(selectOssoState, state => state.registerUser.validatedRegistration);
export const selectRegisterUserError = createSelector(selectOssoState, state => message(state.registerUser.error));
export const selectForgotPasswordStage = createSelector(selectOssoState, state => state.forgotPassword.stage);
export const selectForgotPasswordError = createSelector(selectOssoState, state => message(state.forgotPassword.error));
export const selectResetPasswordStage = createSelector(selectOssoState, state => state.resetPassword.stage);
export const selectResetPasswordId = createSelector(selectOssoState, state => state.resetPassword.id);
export const selectResetPasswordError = createSelector(selectOssoState, state => message(state.resetPassword.error));
export const selectUserProfile = createSelector(selectOssoState, state => state.userProfile);
