import type { HttpResponse } from '@angular/common/http';
import { createAction } from '@ngrx/store';
import type { LabelTable } from '../config/label-table';
import { payload } from './payload';

export enum AuthenticationActionTypes {
  SET_APP_NAME = '[Authentication] Set App Name',
  LOAD_AUTH_LABELS = '[Authentication] Load Auth Labels',
  GET_COUNTRY_LIST = '[System] Get Country List',
  GET_COUNTRY_LIST_SUCCESS = '[System] Get Country List Success',
  GET_COUNTRY_LIST_FAILED = '[System] Get Country List Failed',
  GET_LANGUAGE_LIST = '[System] Get Language List',
  GET_LANGUAGE_LIST_SUCCESS = '[System] Get Language List Success',
  GET_LANGUAGE_LIST_FAILED = '[System] Get Language List Failed',
  LOGIN_SUCCESS = '[Authentication] Login Success',
  LOGIN_FINISH = '[Authentication] Login Successfully Finished',
  LOGIN_FAILED = '[Authentication] Login Failed',
  CHECK_SESSION = '[Authentication] Check Session',
  CHECK_SESSION_SUCCESS = '[Authentication] Check Session Success',
  CHECK_SESSION_FAILED = '[Authentication] Check Session Failed',
  CHECK_SESSION_FINISH = '[Authentication] Check Session Finished',
  LOGOUT = '[Authentication] Log out',
  LOGOUT_FINISH = '[Authentication] Log out finish',
  REFRESH_TOKEN = '[Authentication] Refresh Token',
  REFRESH_TOKEN_SUCCESS = '[Authentication] Refresh Token Success',
  REFRESH_TOKEN_FAILED = '[Authentication] Refresh Token Failed',
  UPDATE_REFRESH_TOKEN_TIME = '[Authentication] Update Refresh Token Expires In Time',
  RESET_REFRESH_TOKEN_TIME = '[Authentication] Reset Refresh Token Expires In Time to Default',
  SESSION_TIMEOUT = '[Authentication] Session Timeout timer expired',
  SESSION_TIMEOUT_LOGOUT = '[Authentication] Session Timeout log out',
  RESET_SESSION_TIMEOUT = '[Authentication] Session Timeout timer reset',
  SESSION_TIMEOUT_WARNING = '[Authentication] Session Timeout warning',
  SESSION_TIMEOUT_CUSTOM_LOGOUT_HOOK = '[Authentication] Session Timeout custom logout',
  LOCKOUT_LOGOUT = '[Authentication] Lockout log out',
  SINGLE_LOGOUT = '[Authentication] Single Logout',
  SINGLE_LOGOUT_SUCCESS = '[Authentication] Single Logout Success',
  SINGLE_LOGOUT_FAILED = '[Authentication] Single Logout Failed',
  SINGLE_LOGOUT_SUCCESS_MESSAGE = '[Authentication] Single Logout Success Message',
  AUTH_SUCCESS_NOTIFICATION = '[Authentication] Success Notification',
  AUTH_FAILURE_NOTIFICATION = '[Authentication] Failure Notification',
}

export enum UtilityActionTypes {
  NO_ACTION = '[Utility] no action',
}

/** The kinds of notification that an effect can give. */
export enum AuthNotificationResult {
  SUCCESS = 'success',
  FAILURE = 'failure',
}

/** Who has ended a session: the member; nobody, so that the member needs a notice; or something that has a notice of its own. */
export type EndedBy = 'member' | 'itself' | 'other';

export interface LoginSuccessPayload {
  token: string;
  refreshToken?: string;
  /** Whether the session has no inactivity timeout, unless all sessions have one. */
  isFederatedOrWhitelisted?: boolean;
}

/** An entry of the back end's country or language list: its code and the name to show. */
export interface KeyValue {
  key: string;
  value: string;
}

/** `message` is absent where the back end named an error that no text explains. */
export interface NotificationPayload {
  message?: string;
}

const Types = AuthenticationActionTypes;

/** The session: how it begins, is checked, renewed and ended. */
export const AuthenticationActions = {
  setAppName: createAction(Types.SET_APP_NAME, payload<string | undefined>()),
  loadAuthLabels: createAction(Types.LOAD_AUTH_LABELS, payload<LabelTable>()),
  getCountryList: createAction(Types.GET_COUNTRY_LIST),
  getCountryListSuccess: createAction(Types.GET_COUNTRY_LIST_SUCCESS, payload<KeyValue[]>()),
  getCountryListFailed: createAction(Types.GET_COUNTRY_LIST_FAILED, payload<unknown>()),
  getLanguageList: createAction(Types.GET_LANGUAGE_LIST),
  getLanguageListSuccess: createAction(Types.GET_LANGUAGE_LIST_SUCCESS, payload<KeyValue[]>()),
  getLanguageListFailed: createAction(Types.GET_LANGUAGE_LIST_FAILED, payload<unknown>()),

  loginSuccess: createAction(Types.LOGIN_SUCCESS, payload<LoginSuccessPayload>()),
  loginFinish: createAction(Types.LOGIN_FINISH),
  /** The payload is the identity provider's error code. */
  loginFailed: createAction(Types.LOGIN_FAILED, payload<string>()),
  checkSession: createAction(Types.CHECK_SESSION),
  checkSessionSuccess: createAction(Types.CHECK_SESSION_SUCCESS, payload<{ isFederatedOrWhitelisted: boolean }>()),
  checkSessionFailed: createAction(Types.CHECK_SESSION_FAILED, payload<string>()),
  checkSessionFinish: createAction(Types.CHECK_SESSION_FINISH),

  refreshToken: createAction(Types.REFRESH_TOKEN),
  refreshTokenSuccess: createAction(Types.REFRESH_TOKEN_SUCCESS),
  refreshTokenFailed: createAction(Types.REFRESH_TOKEN_FAILED, payload<unknown>()),
  updateRefreshTokenTime: createAction(Types.UPDATE_REFRESH_TOKEN_TIME, payload<number>()),
  resetRefreshTokenTime: createAction(Types.RESET_REFRESH_TOKEN_TIME),

  /** The payload is the route to open instead of the usual one. */
  logout: createAction(Types.LOGOUT, (route?: string, by: EndedBy = 'itself') => ({ payload: route, by })),
  logoutFinish: createAction(Types.LOGOUT_FINISH),
  lockoutLogout: createAction(Types.LOCKOUT_LOGOUT, payload<{ route?: string }>()),
  sessionTimeout: createAction(Types.SESSION_TIMEOUT),
  sessionTimeoutLogout: createAction(Types.SESSION_TIMEOUT_LOGOUT),
  sessionTimeoutCustomLogout: createAction(Types.SESSION_TIMEOUT_CUSTOM_LOGOUT_HOOK),
  resetSessionTimeout: createAction(Types.RESET_SESSION_TIMEOUT),
  singleLogout: createAction(Types.SINGLE_LOGOUT),
  singleLogoutSuccess: createAction(Types.SINGLE_LOGOUT_SUCCESS, payload<HttpResponse<{ requestUrl: string }>>()),
  singleLogoutFailed: createAction(Types.SINGLE_LOGOUT_FAILED, payload<unknown>()),
  singleLogoutSuccessMessage: createAction(Types.SINGLE_LOGOUT_SUCCESS_MESSAGE),

  successNotification: createAction(Types.AUTH_SUCCESS_NOTIFICATION, payload<NotificationPayload>()),
  failureNotification: createAction(Types.AUTH_FAILURE_NOTIFICATION, payload<NotificationPayload>()),
};

/** The actions that end a session, whatever its end is called. */
export const SESSION_END = [
  AuthenticationActions.logout,
  AuthenticationActions.lockoutLogout,
  AuthenticationActions.sessionTimeoutLogout,
  AuthenticationActions.sessionTimeoutCustomLogout,
  AuthenticationActions.singleLogoutSuccess,
] as const;

/** For effects that must dispatch an action but have nothing to do. */
export const noAction = createAction(UtilityActionTypes.NO_ACTION);

/** The outcome of a sign-in in bypass mode. */
export const noop = createAction('NOOP');
