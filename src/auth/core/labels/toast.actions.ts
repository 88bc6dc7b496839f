import { createAction } from '@ngrx/store';
import { payload } from '../store/payload';

export enum AuthToastActionTypes {
  AUTH_TOAST_ERROR = '[Authentication] Toast Error',
  AUTH_TOAST_MESSAGE = '[Authentication] Toast Message',
  AUTH_TOAST_SUCCESS = '[Authentication] Toast Success',
}

export interface ToastPayload {
  title?: string;
  message?: string;
}

/** Toasts that the library shows itself, through the front end's toast service. */
export const AuthToastActions = {
  error: createAction(AuthToastActionTypes.AUTH_TOAST_ERROR, payload<ToastPayload>()),
  message: createAction(AuthToastActionTypes.AUTH_TOAST_MESSAGE, payload<ToastPayload>()),
  success: createAction(AuthToastActionTypes.AUTH_TOAST_SUCCESS, payload<ToastPayload>()),
};
