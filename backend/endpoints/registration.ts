import { fieldsOf, textOf, type Fields } from '../http/fields';
import { anyone, member, Refusal } from '../http/route';
import { newAccount } from '../seed/accounts';
import { companyByVariation } from '../seed/companies';
import { registrationCountries, registrationLanguages } from '../seed/regions';
import type { Account, ProfileMetadata } from '../state/account';
import { accountOf, newId, type MailedLink, type State } from '../state/state';
import { emailOfToken } from './sign-in';

const pages = { registration: '/osso/registration/verify', password: '/osso/reset-password-verify' };
const kinds = { registration: 'registration-link', password: 'reset-link' } as const;

function mailLink(state: State, purpose: MailedLink['for'], account: Account): void {
  const id = newId();
  state.links.push({ id, for: purpose, account });
  const link = `${pages[purpose]}?VerificationID=${id}`;
  state.outbox.push({ at: Date.now(), to: account.identity.username, kind: kinds[purpose], link });
}

/** The link behind an id. The ids `expired` and `broken` always fail, so that the app's messages for it can be tried. */
function mailedLink(state: State, purpose: MailedLink['for'], id: unknown, expired: string, invalid: string): MailedLink {
  if (id === 'expired') throw new Refusal(expired);
  if (id === 'broken') throw new Refusal('Internal server error', 500);
  const link = state.links.find(each => each.for === purpose && each.id === id);
  if (!link) throw new Refusal(invalid);
  return link;
}

const resetLink = (state: State, id: unknown) =>
  mailedLink(state, 'password', id, 'RESET_PASSWORD_LINK_EXPIRED', 'INVALID_RESET_PASSWORD_ID');

/** The password policy: eight characters with a digit, and either a symbol or both upper and lower case. */
const meetsPolicy = (password: string) =>
  password.length >= 8 &&
  /\d/.test(password) &&
  (/[^a-z\d]/i.test(password) || (/[a-z]/.test(password) && /[A-Z]/.test(password)));

/** What somebody entered before they had an account, in the shape of a profile. */
function readNewcomer({ variation, metadata }: Fields) {
  const { companyCode, ...told } = fieldsOf(metadata);
  const company = companyByVariation(textOf(variation));
  return {
    variation: company?.variation ?? 'US:ACME',
    metadata: {
      ...told,
      ...(company && { company: { code: textOf(companyCode) || company.code }, country: { code: company.country } }),
    } as Partial<ProfileMetadata>,
  };
}

/** The employees in the company's own register, by their number. */
const employees = new Map([
  ['E100', { firstName: 'Erin', lastName: 'Vale', gender: 'female' }],
  ['E200', { firstName: 'Toni' }],
]);

export const registrationRoutes = [
  anyone.get('/osso/system/Country/key-values', () => registrationCountries),
  anyone.get('/osso/system/Language/key-values', () => registrationLanguages),
  anyone.get('/proxy/plugin/blacklist/is-allowed-domain', ({ query }) => !/@refused\.example$/i.test(query['email'] ?? '')),
  anyone.get('/mp-osso/user/validate', ({ state, query }) => ({ exists: !!accountOf(state, query['email'] ?? '') })),
  anyone.post('/osso/registration/username/validate', ({ state, body }) => ({
    exists: !!accountOf(state, textOf(body['username'])),
  })),
  anyone.post('/proxy/create-onboarding-profile', ({ state, body }) => {
    const email = textOf(body['email']).toLowerCase();
    if (!email) throw new Refusal('MalformedRequest');
    state.newcomers.set(email, readNewcomer(body));
  }),
  anyone.post('/proxy/plugin/employees', ({ body }) => employees.get(textOf(body['employeeId'])) ?? null),

  anyone.post('/osso/registration', ({ state, body }) => {
    const text = (name: string) => textOf(body[name]).trim();
    const [username, firstName, lastName] = [text('username'), text('firstName'), text('lastName')];
    const password = textOf(body['password']);
    const knows = (list: { key: string }[], name: string) => list.some(({ key }) => key === body[name]);
    if (!username || !firstName || !lastName || !password) throw new Refusal('USERNAME_PASSWORD_FIRST_LAST_NAMES_REQUIRED');
    if (accountOf(state, username)) throw new Refusal('USERNAME_ALREADY_EXIST');
    if (!knows(registrationCountries, 'countryCode')) throw new Refusal('INVALID_COUNTRY_KEY');
    if (!knows(registrationLanguages, 'languageCode')) throw new Refusal('INVALID_LANGUAGE_KEY');
    if (password !== body['confirmPassword']) throw new Refusal('CONFIRM_PASSWORD_NOT_EQUAL');

    const newcomer = state.newcomers.get(username.toLowerCase());
    const account = newAccount(username, firstName, lastName, newcomer?.variation, newcomer?.metadata);
    Object.assign(account.identity, { countryCode: body['countryCode'], languageCode: body['languageCode'] });
    state.accounts.push({ ...account, password, hindrance: 'unconfirmed' });
    state.newcomers.delete(username.toLowerCase());
    mailLink(state, 'registration', state.accounts[state.accounts.length - 1]);
  }),
  anyone.post('/osso/registration/complete', ({ state, body }) => {
    const codes = ['REGISTRATION_LINK_EXPIRED', 'INVALID_VERIFICATION_ID'] as const;
    const { account } = mailedLink(state, 'registration', body['verificationId'], ...codes);
    if (account.hindrance === 'unconfirmed') account.hindrance = undefined;
  }),

  anyone.post('/osso/password/sendmail', ({ state, body }) => {
    const account = accountOf(state, textOf(body['username']));
    if (!account) throw new Refusal('User not found', 404);
    mailLink(state, 'password', account);
  }),
  anyone.post('/osso/password/expired/sendmail', ({ state, headers }) => {
    const account = accountOf(state, emailOfToken(textOf(headers['email-token'])));
    if (!account) throw new Refusal('INVALID_EMAIL_TOKEN');
    mailLink(state, 'password', account);
  }),
  anyone.post('/osso/password/validate-reset-password-id', ({ state, body }) => void resetLink(state, body['resetPasswordId'])),
  anyone.post('/osso/password/reset', ({ state, body }) => {
    const link = resetLink(state, body['resetPasswordId']);
    const password = textOf(body['newPassword']);
    if (password !== body['confirmPassword']) throw new Refusal('CONFIRM_PASSWORD_NOT_EQUAL');
    if (!meetsPolicy(password) || password === link.account.password) throw new Refusal('PASSWORD_NOT_MEET_POLICY');
    link.account.password = password;
    if (link.account.hindrance === 'expired') link.account.hindrance = undefined;
    state.links = state.links.filter(each => each !== link);
  }),

  member.get('/osso/profile', ({ member }) => member.identity),
  member.put('/osso/profile', ({ member, body }) => {
    const changed = ['firstName', 'lastName', 'countryCode', 'languageCode'].filter(name => textOf(body[name]));
    Object.assign(member.identity, Object.fromEntries(changed.map(name => [name, body[name]])));
    return member.identity;
  }),
];
