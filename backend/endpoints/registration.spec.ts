import { backend } from '../testing';

const person = {
  firstName: 'Ida',
  lastName: 'Wolf',
  countryCode: 'US',
  languageCode: 'en-US',
  username: 'Ida@custom.example',
  password: 'Abcdef1!',
  confirmPassword: 'Abcdef1!',
};

const idIn = (link: string) => new URL(link, 'http://localhost').searchParams.get('VerificationID');

const signIn = async ({ ask }: ReturnType<typeof backend>, Password: string, Username = person.username) => {
  const form = new URLSearchParams({ Username, Password, RPID: 'urn:node:tallivocare' });
  const { headers } = await ask('POST /idp/login', form.toString(), { 'content-type': 'application/x-www-form-urlencoded' });
  return String(headers['location']);
};

it('makes an account that keeps what its owner told before', async () => {
  const server = backend();
  const acceptedDocs = [{ type: 'terms-of-use', version: '3', country: 'US' }];
  await server.ask('POST /proxy/create-onboarding-profile', {
    timezone: 'Europe/Berlin',
    email: 'ida@custom.example',
    variation: 'US:CUSTOM',
    metadata: { firstName: 'Ida', lastName: 'Wolf', companyCode: 'CUSTOM', acceptedDocs, employeeNumber: 'E100' },
  });
  expect((await server.ask('POST /osso/registration', person)).status).toBe(200);
  expect(await signIn(server, 'Abcdef1!')).toContain('ACCOUNT_DISABLED');

  const [{ to, link }] = (await server.ask('GET /local/outbox')).body;
  expect(to).toBe(person.username);
  expect(link).toMatch(/^\/osso\/registration\/verify\?/);
  await server.ask('POST /osso/registration/complete', { verificationId: idIn(link) });
  expect(await signIn(server, 'Abcdef1!')).toMatch(/^\/login-verify/);

  const ask = await server.signedIn(person.username);
  expect((await ask('GET /views/person-profile/current')).body).toMatchObject({
    status: 'onboarding',
    variation: 'US:CUSTOM',
    metadata: { company: { code: 'CUSTOM' }, country: { code: 'US' }, acceptedDocs, employeeNumber: 'E100' },
  });
});

it.each([
  [{ lastName: ' ' }, 'USERNAME_PASSWORD_FIRST_LAST_NAMES_REQUIRED'],
  [{ username: 'MEMBER@acme.example' }, 'USERNAME_ALREADY_EXIST'],
  [{ countryCode: 'United States' }, 'INVALID_COUNTRY_KEY'],
  [{ languageCode: 'English' }, 'INVALID_LANGUAGE_KEY'],
  [{ confirmPassword: 'other' }, 'CONFIRM_PASSWORD_NOT_EQUAL'],
])('refuses a registration with %j', async (fields, message) => {
  expect(await backend().ask('POST /osso/registration', { ...person, ...fields })).toMatchObject({
    status: 400,
    body: { message },
  });
});

it('sets a new password once, by the mailed link', async () => {
  const server = backend();
  const username = 'expired@acme.example';
  const { emailToken } = (await server.ask(`GET /osso/email-token/${username}`)).body;
  await server.ask('POST /osso/password/expired/sendmail', {}, { 'email-token': emailToken });
  const resetPasswordId = idIn((await server.ask('GET /local/outbox')).body[0].link);
  const reset = async (newPassword: string, confirmPassword = newPassword) =>
    (await server.ask('POST /osso/password/reset', { resetPasswordId, newPassword, confirmPassword })).body.message;

  expect((await server.ask('POST /osso/password/validate-reset-password-id', { resetPasswordId })).status).toBe(200);
  expect(await reset('Newpass1!', 'Newpass2!')).toBe('CONFIRM_PASSWORD_NOT_EQUAL');
  for (const poor of ['Abcdef1!', 'Short1!', 'noDigits!', 'nocase123'])
    expect(await reset(poor)).toBe('PASSWORD_NOT_MEET_POLICY');
  expect(await reset('Newpass1!')).toBeUndefined();
  expect(await reset('Otherpass1!')).toBe('INVALID_RESET_PASSWORD_ID');
  expect(await signIn(server, 'Newpass1!', username)).toMatch(/^\/login-verify/);
});

it.each([
  ['registration/complete', { verificationId: 'expired' }, 400, 'REGISTRATION_LINK_EXPIRED'],
  ['registration/complete', {}, 400, 'INVALID_VERIFICATION_ID'],
  ['password/validate-reset-password-id', { resetPasswordId: 'expired' }, 400, 'RESET_PASSWORD_LINK_EXPIRED'],
  ['password/validate-reset-password-id', { resetPasswordId: 'broken' }, 500, 'Internal server error'],
  ['password/sendmail', { username: 'nobody@acme.example' }, 404, 'User not found'],
  ['password/expired/sendmail', {}, 400, 'INVALID_EMAIL_TOKEN'],
])('%s answers %j with %i %s', async (path, fields, status, message) => {
  expect(await backend().ask(`POST /osso/${path}`, fields)).toMatchObject({ status, body: { message } });
});
