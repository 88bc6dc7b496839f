import type { Settings } from './settings';

// Each name is replaced by its value when the app is built; `npm run build` refuses to start while one is missing.
declare const TALLIVO_API: string;
declare const TALLIVO_SIGN_IN_POST: string;
declare const TALLIVO_SIGN_IN_SUPPORT_EMAIL: string;
declare const TALLIVO_CODES_SUPPORT_EMAIL: string;
declare const TALLIVO_STAFF_EMAIL_DOMAIN: string;
declare const TALLIVO_MAPS_KEY: string;
declare const TALLIVO_ANALYTICS_KEY: string;
declare const TALLIVO_ANALYTICS_AGENT: string;

export const settings: Settings = {
  production: true,
  api: TALLIVO_API,
  signInPost: TALLIVO_SIGN_IN_POST,
  signInSupportEmail: TALLIVO_SIGN_IN_SUPPORT_EMAIL,
  codesSupportEmail: TALLIVO_CODES_SUPPORT_EMAIL,
  staffEmailDomain: TALLIVO_STAFF_EMAIL_DOMAIN,
  mapsKey: TALLIVO_MAPS_KEY,
  analyticsKey: TALLIVO_ANALYTICS_KEY,
  analyticsAgent: TALLIVO_ANALYTICS_AGENT,
  analyticsEnvironment: 'Prod',
  signInInPage: false,
};
