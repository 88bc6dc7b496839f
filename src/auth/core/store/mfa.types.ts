export const MFA_STATUSES = ['NOTENROLLED', 'UNVERIFIED', 'VERIFIED', 'LOCKOUT'] as const;
export type MfaStatus = (typeof MFA_STATUSES)[number];

/** The way in which a code is sent to the member. */
export type ContactType = 'EMAIL' | 'SMS' | 'PHONE';

export interface EmailContact {
  label: string;
  emailAddress: string;
  /** The address of the member's own account. */
  accountEmail?: boolean;
}

export interface PhoneContact {
  label: string;
  countryCode: string;
  phoneNumber: string;
}

/** A contact that can receive codes. */
export type Contact = EmailContact | PhoneContact;

export interface ContactDetails {
  emailList?: EmailContact[];
  phoneList?: PhoneContact[];
}

export interface MfaUser {
  status: MfaStatus;
  username?: string;
  contactDetails?: ContactDetails;
  enrolledCredentials?: string[];
}

export interface MfaSystemInfo {
  availablePhoneCountryCodes?: { dialPrefix: number | string }[];
}

export interface RiskAnswer {
  status?: MfaStatus;
  riskResult?: { actionCode?: string };
}

export interface PhoneCheck {
  valid: boolean;
  countryCode?: string;
  nationalNumber?: string;
}

export interface ChallengeRequest {
  type: ContactType;
  label: string;
  /** Set when the code is requested again, which shows the member a notice. */
  resubmitFlag?: boolean;
}

export interface CodeRequest {
  code: string;
  type: ContactType;
}

export interface ContactUpdate {
  type: 'EMAIL' | 'PHONE';
  contactDetails: ContactDetails;
}
