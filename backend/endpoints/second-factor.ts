import { fieldsOf, isFields, textOf, type Fields } from '../http/fields';
import { member, Refusal, type MemberCall } from '../http/route';
import { notEnrolled, workEmail } from '../seed/accounts';
import type { Account, ContactDetails } from '../state/account';
import { sameAddress } from '../state/state';

const RIGHT_CODE = '246810';
const LOCKOUT_CODE = '000000';
const DIAL_PREFIXES = ['1', '33', '44', '49'];

/** A route whose requests must describe the device that they come from. */
const fromDevice = (path: string, answer: (call: MemberCall) => unknown) =>
  member.post(path, call => {
    if (!textOf(call.body['devicePrint'])) throw new Refusal('MalformedRequest');
    return answer(call);
  });

function userInfo({ identity, secondFactor: { status, contacts, enrolled } }: Account) {
  const types = [...contacts.emailList.map(() => 'EMAIL'), ...contacts.phoneList.map(() => 'PHONE')];
  return { status, username: identity.username, contactDetails: contacts, enrolledCredentials: enrolled ? types : [] };
}

/** Reads the contacts that were sent, and refuses them if one is invalid or there twice. */
function readContacts(account: Account, sent: Fields): ContactDetails {
  const list = (name: string, keys: string[]): Record<string, string>[] => {
    const entries = sent[name] ?? [];
    if (!Array.isArray(entries)) throw new Refusal('MalformedRequest');
    return entries.map(entry => {
      if (!isFields(entry) || keys.some(key => !entry[key])) throw new Refusal('MalformedRequest');
      return Object.fromEntries(keys.map(key => [key, String(entry[key])]));
    });
  };
  const emailList = list('emailList', ['label', 'emailAddress']).map(({ label, emailAddress }) => ({
    label,
    emailAddress,
    ...(sameAddress(emailAddress, account.identity.username) && { accountEmail: true as const }),
  }));
  const phoneList = list('phoneList', ['label', 'countryCode', 'phoneNumber']).map(({ label, countryCode, phoneNumber }) => ({
    label,
    countryCode,
    phoneNumber,
  }));

  const addresses = [
    ...emailList.map(({ emailAddress }) => emailAddress.toLowerCase()),
    ...phoneList.map(({ countryCode, phoneNumber }) => `+${countryCode} ${phoneNumber}`),
  ];
  if (new Set(addresses).size < addresses.length) throw new Refusal('DuplicateContactDetails');
  return { emailList, phoneList };
}

/** The address or number that a code of this type is sent to: that of the contact with this label. */
function destination({ emailList, phoneList }: ContactDetails, label: unknown, type: unknown): string {
  const email = emailList.find(contact => contact.label === label);
  const phone = phoneList.find(contact => contact.label === label);
  if (!email && !phone) throw new Refusal('ContactInfoNotFound');
  if (email && type === 'EMAIL') return email.emailAddress;
  if (phone && (type === 'SMS' || type === 'PHONE')) return `+${phone.countryCode}${phone.phoneNumber}`;
  throw new Refusal('UnsupportedChallengeType');
}

function readPhoneNumber(typed: string) {
  const abroad = /^[^\d+]*\+/.test(typed);
  const digits = typed.replace(/\D/g, '');
  const countryCode = abroad ? DIAL_PREFIXES.find(prefix => digits.startsWith(prefix)) : '1';
  if (!countryCode) return { valid: false };
  const nationalNumber = abroad ? digits.slice(countryCode.length) : digits;
  const valid = (countryCode === '1' ? /^\d{10}$/ : /^\d{7,11}$/).test(nationalNumber);
  return valid ? { valid, countryCode, nationalNumber } : { valid };
}

export const secondFactorRoutes = [
  fromDevice('/mfa/user-info', ({ member }) => (member.signedInBy ? { __bypass: true } : userInfo(member))),
  fromDevice('/mfa/create-user', ({ member: { identity, secondFactor } }) => {
    if (secondFactor.status !== 'NOTENROLLED') return;
    secondFactor.status = 'UNVERIFIED';
    secondFactor.contacts = workEmail(identity.username);
  }),
  member.post('/mfa/system-info', () => ({
    availablePhoneCountryCodes: DIAL_PREFIXES.map(prefix => ({ dialPrefix: Number(prefix) })),
  })),
  fromDevice('/mfa/analyze', ({ member: { secondFactor } }) => ({
    status: secondFactor.status,
    riskResult: { actionCode: secondFactor.risk },
  })),
  fromDevice('/mfa/update-user-and-enroll', ({ member, body }) => {
    const { secondFactor } = member;
    secondFactor.contacts = readContacts(member, fieldsOf(body['contactDetails']));
    secondFactor.enrolled = true;
    if (secondFactor.status === 'NOTENROLLED') secondFactor.status = 'UNVERIFIED';
    return userInfo(member);
  }),
  fromDevice('/mfa/challenge', ({ state, member: { secondFactor }, body: { contactDetailsLabel, type } }) => {
    const to = destination(secondFactor.contacts, contactDetailsLabel, type);
    state.outbox.push({ at: Date.now(), to, kind: 'code', type: type as 'EMAIL' | 'SMS' | 'PHONE', code: RIGHT_CODE });
    return { status: secondFactor.status };
  }),
  fromDevice('/mfa/authenticate', ({ member: { secondFactor }, body: { authenticationToken } }) => {
    if (authenticationToken === LOCKOUT_CODE) throw new Refusal('LOCKOUT');
    if (authenticationToken !== RIGHT_CODE) throw new Refusal('InvalidVerificationCode');
    secondFactor.status = 'VERIFIED';
  }),
  member.post('/mfa/create-support-incident', ({ state }) => ({ incidentId: `INC-${++state.supportIncidents}` })),
  member.post('/mfa/validate-phone-number', ({ body }) => readPhoneNumber(textOf(body['phoneNumber']))),
  fromDevice('/mfa/reset-user', ({ member }) => {
    member.secondFactor = { ...notEnrolled(), risk: member.secondFactor.risk };
  }),
];
