import { settings } from './settings';

/** The app's built-in settings, fixed when it is built. */
export const environment = {
  production: true,
  routerLogging: false,
  logging: { level: 'warn', disableFileDetails: true, timestampFormat: 'HH:mm:ss.SSS' },
  API: settings.api,
  appId: 'tallivo-care',
  googleMapsAPIKey: settings.mapsKey,
  authComponents: {
    API: settings.api,
    appName: 'TALLIVOCARE_AWS',
    rpid: 'urn:node:tallivocare',
    ossoLoginPost: settings.signInPost,
    ossoFailureUrl: `${settings.api}/osso/login/failed`,
    loginSuccessRoute: '/page/dashboard',
    loginRoute: '',
    ossoSupportEmail: settings.signInSupportEmail,
    mfaSupportEmail: settings.codesSupportEmail,
    mfaUserUnverifiedLandingUrl: 'mfa/contact-method',
    phoneBrowserTesting: settings.signInInPage,
    devModeEnabled: false,
    mfaDisabled: false,
    ossoDisabled: false,
    sessionTimeoutDisabled: false,
    authUserProfileReturnRoute: '/page/dashboard',
    jwtTokenExpiresIn: 120,
    refreshTokenExpiresIn: 1200,
    displayName: 'Tallivo Care',
    staffEmailDomain: settings.staffEmailDomain,
  },
  pendo: {
    pendoApiKey: settings.analyticsKey,
    agent: settings.analyticsAgent,
    enablePendo: true,
    env: settings.analyticsEnvironment,
  },
} as const;
