import { inject, InjectionToken } from '@angular/core';
import { type Observable, of } from 'rxjs';
import {
  type AuthenticationConfig,
  DEFAULT_AUTH_CONFIG,
  type DialogContent,
  mergeAuthConfig,
  type ProvidedAuthConfig,
} from './auth-config';

/** The settings that the host gives to `AuthModule.forRoot`. */
export const PROVIDED_CONFIG = new InjectionToken<ProvidedAuthConfig>('providedConfig');

export const DEFAULT_CONFIG = new InjectionToken<AuthenticationConfig>('defaultConfig', {
  providedIn: 'root',
  factory: () => DEFAULT_AUTH_CONFIG,
});

/** The settings that every part of the library reads. */
export const AUTHENTICATION_CONFIG = new InjectionToken<AuthenticationConfig>('authentication.config', {
  providedIn: 'root',
  factory: () => mergeAuthConfig(inject(DEFAULT_CONFIG), inject(PROVIDED_CONFIG)),
});

export interface DialogRef {
  close(): void;
}

export interface LockoutDetails {
  incidentId?: string;
  supportUrl: string;
}

/** The dialogs of a sign-in front end. It may offer only some of them. */
export interface AuthModalService {
  /** Opens a dialog that the member can't close by Escape or a click outside; `timer` emits the whole seconds left. */
  openSessionTimeoutModal?(content: DialogContent | undefined, timer: Observable<number | null>): DialogRef;
  openLockoutModal?(details: LockoutDetails): void;
  closeAnyOpenModals?(): void;
  openUpdateContactsModal?(): void;
  openMfaEnrollModal?(): void;
  openChallengeModal?(): void;
}

export const MODAL_SERVICE = new InjectionToken<AuthModalService>('modal.service');

export interface AuthToast {
  type: 'info' | 'alert' | 'success';
  title?: string;
  message?: string;
  /** Closes the toast by itself after a moment. */
  autoDismiss?: boolean;
}

/** The toasts of a sign-in front end. */
export interface ToastManagerService {
  open(toast: AuthToast): void;
  removeAll(): void;
}

export const TOAST_MANAGER_SERVICE = new InjectionToken<ToastManagerService>('toast-manager.service');

/** The addresses to which members may write for help. Each stream emits again when its address changes. */
export interface SupportEmailSource {
  mfaSupportEmail$?: Observable<string | undefined>;
  ossoSupportEmail$?: Observable<string | undefined>;
}

export const SUPPORT_EMAIL_SERVICE = new InjectionToken<SupportEmailSource>('support-email.service');

/** Emits once the host has set the texts in the member's language, or waits for them no longer. */
export const TEXTS_READY = new InjectionToken<Observable<unknown>>('texts.ready', {
  providedIn: 'root',
  factory: () => of(true),
});
