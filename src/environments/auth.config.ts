/*
 * Builds one constant from the built-in settings, once, when the module is first loaded. Settings
 * are passed on under the names used here, so ossoDisabled becomes bypassOsso, while flags written
 * as plain true or false are the same for every installation. Two addresses are made by adding a
 * path to the back end's base address.
 */
import { environment } from './environment';

/**
 * The sign-in settings alone; the app id for the custom header lies outside them and is read from
 * the environment itself.
 */
const auth = environment.authComponents;

/** The app's sign-in configuration, laid over the sign-in library's defaults. */
export const APP_AUTH_CONFIG = {
  common: {
    appName: auth.appName,
    displayName: auth.displayName,
    apiUrl: auth.API,
    phoneApp: true,
    phoneBrowserTesting: auth.phoneBrowserTesting,
    loginSuccessRoute: auth.loginSuccessRoute,
    jwtTokenExpiresIn: auth.jwtTokenExpiresIn,
    refreshTokenExpiresIn: auth.refreshTokenExpiresIn,
    disableSessionTimeout: auth.sessionTimeoutDisabled,
    userProfileReturnRoute: auth.authUserProfileReturnRoute,
    loginRoute: auth.loginRoute,
    customNotifications: true,
    devMode: auth.devModeEnabled,
    customSessionTimeoutLogout: true,
    customHeaders: { 'x-kvr-app-id': environment.appId },
  },
  osso: {
    ossoSupportEmail: auth.ossoSupportEmail,
    bypassOsso: auth.ossoDisabled,
    federatedLoginUrl: `${auth.API}/osso/login/federated`,
    rpid: auth.rpid,
    ossoFailureUrl: auth.ossoFailureUrl,
    ossoLoginUrl: auth.ossoLoginPost,
    homeRealmUrl: `${auth.API}/osso/homerealm`,
    displayRegistrationTermsAndCondition: true,
    skipPrefilledRegistrationScreens: true,
    containerBackButton: false,
  },
  mfa: {
    mfaSupportEmail: auth.mfaSupportEmail,
    bypassMfa: auth.mfaDisabled,
    mfaUserUnverifiedLandingUrl: auth.mfaUserUnverifiedLandingUrl,
    defaultLockoutFlow: true,
  },
};
