import { Capacitor } from '@capacitor/core';

/** What differs from one installation to the next. */
export interface Settings {
  /** Base address of the back end, absolute. */
  api: string;
  /** Where the sign-in form is posted. */
  signInPost: string;
  signInSupportEmail: string;
  codesSupportEmail: string;
  staffEmailDomain: string;
  /** Origins from which widgets may come besides the app's and the back end's, separated by spaces. */
  widgetOrigins: string;
  mapsKey: string;
  /** Address of the map's tiles, with "{z}", "{x}" and "{y}" for the tile and "{key}" in place of the key. */
  mapsTiles: string;
  /** Names the map's owner; may be HTML with links. */
  mapsCredit: string;
  analyticsKey: string;
  /** Address of the analytics service's script, with "{key}" in place of the key. */
  analyticsAgent: string;
  analyticsEnvironment: string;
  /** True where no in-app browser is at hand: the page itself posts the sign-in form. */
  signInInPage: boolean;
}

// `npm run build` puts an installation's values in place of these names. The local build knows none of them.
declare const TALLIVO_API: string | undefined;
declare const TALLIVO_SIGN_IN_POST: string;
declare const TALLIVO_SIGN_IN_SUPPORT_EMAIL: string;
declare const TALLIVO_CODES_SUPPORT_EMAIL: string;
declare const TALLIVO_STAFF_EMAIL_DOMAIN: string;
declare const TALLIVO_WIDGET_ORIGINS: string;
declare const TALLIVO_MAPS_KEY: string;
declare const TALLIVO_MAPS_TILES: string;
declare const TALLIVO_MAPS_CREDIT: string;
declare const TALLIVO_ANALYTICS_KEY: string;
declare const TALLIVO_ANALYTICS_AGENT: string;

/** The local back end serves the app itself, so every address begins with the page's own origin. */
const origin = globalThis.location?.origin ?? '';

export const settings: Settings =
  typeof TALLIVO_API === 'undefined'
    ? {
        api: `${origin}/api/v1/main-be`,
        signInPost: `${origin}/idp/login`,
        signInSupportEmail: 'signin@ostrel.example',
        codesSupportEmail: 'codes@ostrel.example',
        staffEmailDomain: 'ostrel.example',
        widgetOrigins: '',
        mapsKey: '',
        mapsTiles: `${origin}/local/map/{z}/{x}/{y}`,
        mapsCredit: 'Natural Earth',
        analyticsKey: '',
        analyticsAgent: '',
        analyticsEnvironment: 'local',
        signInInPage: true,
      }
    : {
        api: TALLIVO_API,
        signInPost: TALLIVO_SIGN_IN_POST,
        signInSupportEmail: TALLIVO_SIGN_IN_SUPPORT_EMAIL,
        codesSupportEmail: TALLIVO_CODES_SUPPORT_EMAIL,
        staffEmailDomain: TALLIVO_STAFF_EMAIL_DOMAIN,
        widgetOrigins: TALLIVO_WIDGET_ORIGINS,
        mapsKey: TALLIVO_MAPS_KEY,
        mapsTiles: TALLIVO_MAPS_TILES,
        mapsCredit: TALLIVO_MAPS_CREDIT,
        analyticsKey: TALLIVO_ANALYTICS_KEY,
        analyticsAgent: TALLIVO_ANALYTICS_AGENT,
        analyticsEnvironment: 'Prod',
        signInInPage: !Capacitor.isNativePlatform(),
      };
