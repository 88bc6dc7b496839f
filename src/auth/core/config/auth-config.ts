import type { Type } from '@angular/core';
import { toMerged } from 'es-toolkit';
import type { LabelTable } from './label-table';

/** The content of the session-timeout warning: a component that takes the countdown as its input `timer`. */
export type DialogContent = Type<object>;

/** Times are in seconds. */
export interface CommonAuthConfig {
  /** The application's name at the identity provider. */
  appName?: string;
  displayName?: string;
  /** Base address of the back end. */
  apiUrl?: string;
  loginRoute: string;
  logoutRoute: string;
  loginSuccessRoute?: string;
  /** Lifetime of the session token, which is renewed at its end. */
  jwtTokenExpiresIn: number;
  /** How long a member may be inactive before the session ends. */
  refreshTokenExpiresIn: number;
  /** When true, sign-in pages open in the in-app browser. */
  phoneApp: boolean;
  /** When true, the phone build runs in a desktop browser, and signs in as a web page does. */
  phoneBrowserTesting: boolean;
  disableSessionTimeout: boolean;
  /** When true, federated and whitelisted members time out as well. */
  enableAllUserSessionTimeout: boolean;
  /** Length of the countdown before the session times out. Without it, there is no warning. */
  sessionTimeoutWarningTime?: number;
  customSessionTimeoutWarningTemplate?: DialogContent;
  /** When true, a timeout only ends the session; the host does the rest. */
  customSessionTimeoutLogout: boolean;
  /** When true, messages go to the host as notification actions instead of toasts. */
  customNotifications: boolean;
  /** Whether the login page confirms a single logout when its address has the query parameter `slo`. */
  defaultSuccessSingleLogoutBehavior: boolean;
  /** Sign-in by user name alone, for development. */
  devMode: boolean;
  userProfileReturnRoute: string;
  /** Headers for every request. */
  customHeaders?: Record<string, string>;
  labels?: LabelTable;
}

export interface OssoConfig {
  /** When true, the sign-in form hands its values to the host instead of posting them. */
  bypassOsso: boolean;
  federatedOnly: boolean;
  skipPrefilledRegistrationScreens: boolean;
  ossoSupportEmail?: string;
  ossoLoginUrl?: string;
  ossoFailureUrl?: string;
  rpid?: string;
  relayState?: string;
  homeRealmUrl?: string;
  federatedLoginUrl?: string;
  displayRegistrationTermsAndCondition?: boolean;
  containerBackButton?: boolean;
}

export interface MfaConfig {
  bypassMfa: boolean;
  enableMfaForFederatedUsers: boolean;
  locale: string;
  mfaUserUnverifiedLandingUrl: string;
  /** When true, a lockout opens the lockout dialog. Otherwise, it signs the member out and leaves the rest to the host. */
  defaultLockoutFlow: boolean;
  defaultLockoutFlowBackRoute: string;
  phoneCountryCode: string;
  mfaSupportEmail?: string;
  resendCodeTimer?: number;
}

/** The complete sign-in settings, with the defaults filled in. */
export interface AuthenticationConfig {
  common: CommonAuthConfig;
  osso: OssoConfig;
  mfa: MfaConfig;
}

/** The sign-in settings as a host gives them, whole or in part. */
export type ProvidedAuthConfig = { [Section in keyof AuthenticationConfig]?: Partial<AuthenticationConfig[Section]> };

export const DEFAULT_AUTH_CONFIG: AuthenticationConfig = {
  common: {
    loginRoute: '/',
    logoutRoute: '/',
    jwtTokenExpiresIn: 120,
    refreshTokenExpiresIn: 600,
    phoneApp: false,
    phoneBrowserTesting: false,
    disableSessionTimeout: false,
    enableAllUserSessionTimeout: false,
    customSessionTimeoutLogout: false,
    customNotifications: false,
    defaultSuccessSingleLogoutBehavior: true,
    devMode: false,
    userProfileReturnRoute: '/',
  },
  osso: { bypassOsso: false, federatedOnly: false, skipPrefilledRegistrationScreens: false },
  mfa: {
    bypassMfa: false,
    enableMfaForFederatedUsers: false,
    locale: 'en-US',
    mfaUserUnverifiedLandingUrl: '/mfa/contact-information',
    defaultLockoutFlow: false,
    defaultLockoutFlowBackRoute: '/',
    phoneCountryCode: '',
  },
};

/** The defaults with the provided settings over them, key by key. An empty text counts, a key without a value does not. */
export function mergeAuthConfig<D extends ProvidedAuthConfig, P extends ProvidedAuthConfig>(defaults: D, provided: P): D & P {
  return toMerged(defaults, provided);
}
