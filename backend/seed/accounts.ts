/*
 * Builds the sample accounts, which between them reach the different outcomes of a sign-in.
 * `newAccount` makes the bare account, `settled` takes one and completes its onboarding, and
 * `sampleAccounts` spreads the result and overrides single fields. Each call builds new account
 * objects, so a change to an account in one list does not reach another list.
 */
import type { Account, ContactDetails, ProfileMetadata, SecondFactor } from '../state/account';
import { noRecords } from '../state/records';
import { companyByVariation } from './companies';
import { allAccepted } from './documents';
import { sampleRecords } from './records';

/** The password of every sample account. */
export const PASSWORD = 'Abcdef1!';

export const workEmail = (emailAddress: string): ContactDetails => ({
  emailList: [{ label: 'Work Email', emailAddress, accountEmail: true }],
  phoneList: [],
});

/**
 * A function rather than a constant, so that each account gets contact lists of its own.
 */
export const notEnrolled = (): SecondFactor => ({
  status: 'NOTENROLLED',
  risk: 'CHALLENGE',
  contacts: { emailList: [], phoneList: [] },
  enrolled: false,
});

const verified = (email: string): SecondFactor => ({
  status: 'VERIFIED',
  risk: 'ALLOW',
  contacts: workEmail(email),
  enrolled: true,
});

/** An account as registration leaves it: nothing accepted, no second factor, every page still to be seen. */
export function newAccount(
  email: string,
  firstName: string,
  lastName: string,
  variation = 'US:ACME',
  metadata: Partial<ProfileMetadata> = {},
): Account {
  // "DE:SSO" gives country "DE" and company "SSO", and with them the language "de-DE"; every other
  // country gets "en-US". The `metadata` argument is spread last below, so it wins over the
  // defaults: a given `dob` replaces null.
  const [country, company] = variation.split(':');
  return {
    identity: { firstName, lastName, countryCode: country, languageCode: country === 'DE' ? 'de-DE' : 'en-US', username: email },
    password: PASSWORD,
    secondFactor: notEnrolled(),
    profile: {
      _id: `person-${email.toLowerCase()}`,
      email,
      variation,
      status: 'onboarding',
      metadata: {
        firstName,
        lastName,
        company: { code: company },
        country: { code: country },
        acceptedDocs: [],
        visibleClinics: ['10', '20'],
        dob: null,
        ...metadata,
      },
    },
    records: noRecords(),
  };
}

/** An account whose owner has finished the onboarding, accepted all documents and set up a second factor. */
function settled(
  email: string,
  firstName: string,
  lastName: string,
  variation?: string,
  metadata?: Partial<ProfileMetadata>,
): Account {
  // An undefined `variation` or `metadata` passes straight through, and the defaults of
  // `newAccount` apply.
  const account = newAccount(email, firstName, lastName, variation, metadata);
  // Looks at the finished profile, not at the parameter, which is undefined for accounts that rely
  // on the default "US:ACME".
  const company = companyByVariation(account.profile.variation);
  account.profile.status = 'onboarded';
  // For Acme this gives terms-of-use "3" and privacy-policy "2". A variation that belongs to no
  // company leaves the list empty.
  account.profile.metadata.acceptedDocs = company ? allAccepted(company) : [];
  account.secondFactor = verified(email);
  return account;
}

export function sampleAccounts(now: Date): Account[] {
  return [
    {
      ...settled('member@acme.example', 'Ann', 'Lee', 'US:ACME', {
        dob: '1986-04-12',
        gender: 'female',
        address1: '215 West 44th Street',
        apt: '7B',
        city: 'New York',
        state: 'NY',
        zip: '10036',
      }),
      records: sampleRecords(now),
    },
    {
      ...settled('mfa@acme.example', 'Max', 'Reed', 'US:ACME', { disableCompanyChange: true }),
      secondFactor: {
        ...verified('mfa@acme.example'),
        risk: 'CHALLENGE',
        contacts: {
          emailList: [{ label: 'Email', emailAddress: 'mfa@acme.example', accountEmail: true }],
          phoneList: [{ label: 'Phone', countryCode: '1', phoneNumber: '5550100199' }],
        },
      },
    },
    newAccount('new@acme.example', 'Noa', 'Berg'),
    { ...settled('locked@acme.example', 'Lou', 'Hart'), hindrance: 'locked' },
    { ...settled('expired@acme.example', 'Eve', 'Stone'), hindrance: 'expired' },
    { ...settled('blocked@acme.example', 'Bo', 'Frost'), blacklisted: true },
    { ...settled('federated@partner.example', 'Fay', 'Moss'), signedInBy: { realm: 'partner' } },
    { ...settled('member@sso.example', 'Sam', 'Kohl', 'DE:SSO'), signedInBy: { company: 'SSO' } },
  ];
}
