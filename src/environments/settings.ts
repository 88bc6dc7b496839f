/** What differs from one installation to the next. */
export interface Settings {
  production: boolean;
  /** Base address of the back end, absolute. */
  api: string;
  /** Where the sign-in form is posted. */
  signInPost: string;
  signInSupportEmail: string;
  codesSupportEmail: string;
  staffEmailDomain: string;
  mapsKey: string;
  analyticsKey: string;
  /** Address of the analytics service's script, with "{key}" in place of the key. */
  analyticsAgent: string;
  analyticsEnvironment: string;
  /** True where no in-app browser is at hand: the page itself posts the sign-in form. */
  signInInPage: boolean;
}

/** The local back end serves the app itself, so every address begins with the page's own origin. */
const origin = globalThis.location?.origin ?? '';

export const settings: Settings = {
  production: true,
  api: `${origin}/api/v1/main-be`,
  signInPost: `${origin}/idp/login`,
  signInSupportEmail: 'signin@ostrel.example',
  codesSupportEmail: 'codes@ostrel.example',
  staffEmailDomain: 'ostrel.example',
  mapsKey: '',
  analyticsKey: '',
  analyticsAgent: '',
  analyticsEnvironment: 'local',
  signInInPage: true,
};
