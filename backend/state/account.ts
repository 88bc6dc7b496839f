import type { PersonProfile as AppProfile } from '../../src/mobile-platform/profile/profile.model';
import type { AsJson } from './as-json';
import type { Records } from './records';

export type PersonProfile = AsJson<AppProfile>;
export type ProfileMetadata = PersonProfile['metadata'];

export interface ContactDetails {
  emailList: { label: string; emailAddress: string; accountEmail?: true }[];
  phoneList: { label: string; countryCode: string; phoneNumber: string }[];
}

export interface SecondFactor {
  status: 'NOTENROLLED' | 'UNVERIFIED' | 'VERIFIED';
  risk: 'ALLOW' | 'CHALLENGE';
  contacts: ContactDetails;
  /** Whether the member has sent the contacts themselves. Until then, they come from the account. */
  enrolled: boolean;
}

/** The identity provider's own record of a person. */
export interface Identity {
  firstName: string;
  lastName: string;
  countryCode: string;
  languageCode: string;
  username: string;
}

export interface Account {
  identity: Identity;
  password: string;
  /** Why the right password doesn't sign in. */
  hindrance?: 'locked' | 'expired' | 'unconfirmed';
  /** Who vouches for the person in place of a password: a federated realm, or the company's own sign-in page. */
  signedInBy?: { realm: string } | { company: string };
  blacklisted?: boolean;
  secondFactor: SecondFactor;
  profile: PersonProfile;
  records: Records;
}
