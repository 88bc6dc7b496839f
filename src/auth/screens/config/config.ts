/*
 * Builds the settings of the sign-in screens in layers, where the later argument of a merge wins.
 * An app that sets loginRoute to an empty string keeps it, while one that passes an empty mfa
 * still gets a resendCodeTimer of 900.
 */
import { inject, InjectionToken } from '@angular/core';
import { DEFAULT_AUTH_CONFIG, mergeAuthConfig, type ProvidedAuthConfig } from '~/auth/core';
import { SOLVANCE_AUTH_LABELS } from './labels';

/** The defaults of these screens' settings. */
export const SOLVANCE_DEFAULT_AUTH_CONFIG = {
  common: DEFAULT_AUTH_CONFIG.common,
  osso: { bypassOsso: false, skipPrefilledRegistrationScreens: false },
  mfa: {
    defaultLockoutFlow: false,
    defaultLockoutFlowBackRoute: '/',
    bypassMfa: false,
    phoneCountryCode: '',
    locale: 'en-US',
    mfaUserUnverifiedLandingUrl: '/mfa/contact-method',
    resendCodeTimer: 900,
  },
} satisfies ProvidedAuthConfig;

export type SolvanceAuthConfig = typeof SOLVANCE_DEFAULT_AUTH_CONFIG & ProvidedAuthConfig;

/** Merges the settings: the screens' defaults, then the screens' texts, then those of the app. */
export function solvanceAuthConfig(appConfig: ProvidedAuthConfig): SolvanceAuthConfig {
  // Merged first, so that the app can replace a single text and keep the rest.
  const defaults = mergeAuthConfig(SOLVANCE_DEFAULT_AUTH_CONFIG, { common: { labels: SOLVANCE_AUTH_LABELS } });
  return mergeAuthConfig(defaults, appConfig);
}

/**
 * Has no factory, so injecting it without a provider throws; the same holds for the next token.
 */
export const SOLVANCE_DEFAULT_CONFIG = new InjectionToken<SolvanceAuthConfig>('defaultConfig');

export const SOLVANCE_PROVIDED_CONFIG = new InjectionToken<ProvidedAuthConfig>('providedConfig');

/** The settings that the sign-in screens read. */
export const SOLVANCE_AUTHENTICATION_CONFIG = new InjectionToken<SolvanceAuthConfig>('authentication.config', {
  providedIn: 'root',
  // Runs once, at the first inject; the provided settings win over the defaults.
  factory: () => mergeAuthConfig(inject(SOLVANCE_DEFAULT_CONFIG), inject(SOLVANCE_PROVIDED_CONFIG)),
});
