/** The kind of account that the home-realm look-up found. */
export enum UserType {
  None = 0,
  Federated = 1,
  Branded = 2,
}

/** The progress of a request on a password or registration screen. */
export enum Stage {
  INITIAL = 'initial',
  SUCCESS = 'success',
  FAILURE = 'failure',
}

export interface OssoProfile {
  firstName: string;
  lastName: string;
  countryCode: string;
  languageCode: string;
  username: string;
}

export interface RegistrationRecord extends OssoProfile {
  password: string;
  confirmPassword: string;
  additionalData?: Record<string, string>;
}

/** The data of an invitation for a new member. Further keys are sent on as additional data. */
export interface RegistrationPrefill {
  username: string;
  firstName?: string;
  lastName?: string;
  country?: string;
  language?: string;
  [additional: string]: string | undefined;
}

export interface ResetPasswordRequest {
  resetPasswordId: string;
  newPassword: string;
  confirmPassword: string;
}

/** The fields that the identity provider's sign-in page takes. */
export interface LoginFormValue {
  username?: string | null;
  password?: string | null;
  applicationName?: string | null;
  rpid?: string | null;
  failureUrl?: string | null;
  relayState?: string | null;
}
