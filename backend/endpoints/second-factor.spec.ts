import { backend } from '../testing';

/** Signs a member in. `ask` sends the description of the device with every request, as the app does. */
async function member(user: string) {
  const server = backend();
  const signedIn = await server.signedIn(user);
  const ask = async (path: string, fields: object = {}) =>
    (await signedIn(`POST /mfa/${path}`, { devicePrint: 'version=1', ...fields })).body;
  return { ...server, ask, signedIn };
}

const email = (label: string, emailAddress: string) => ({ label, emailAddress });
const phone = (label: string, phoneNumber: string) => ({ label, countryCode: '1', phoneNumber });

it('takes a new member from nothing to a verified contact', async () => {
  const { ask, signedIn } = await member('new@acme.example');
  expect(await ask('user-info')).toMatchObject({ status: 'NOTENROLLED', username: 'new@acme.example' });

  await ask('create-user', { locale: 'en-US' });
  expect(await ask('user-info')).toMatchObject({
    status: 'UNVERIFIED',
    contactDetails: { emailList: [{ label: 'Work Email', emailAddress: 'new@acme.example', accountEmail: true }] },
    enrolledCredentials: [],
  });

  const contactDetails = { emailList: [email('Home', 'noa@home.example')], phoneList: [phone('Mobile', '5550100100')] };
  const enrolled = await ask('update-user-and-enroll', { contactDetails, type: 'PHONE' });
  expect(enrolled).toMatchObject({ status: 'UNVERIFIED', contactDetails });
  expect(enrolled.enrolledCredentials).toHaveLength(2);

  await ask('challenge', { contactDetailsLabel: 'Mobile', type: 'SMS' });
  const [message] = (await signedIn('GET /local/outbox')).body;
  expect(message).toMatchObject({ to: '+15550100100', kind: 'code', type: 'SMS' });

  expect(await ask('authenticate', { authenticationToken: '123456' })).toEqual({ message: 'InvalidVerificationCode' });
  expect(await ask('authenticate', { authenticationToken: message.code })).toEqual({});
  expect((await ask('user-info')).status).toBe('VERIFIED');
  expect(await ask('analyze')).toMatchObject({ riskResult: { actionCode: 'CHALLENGE' } });
});

it('locks nobody out for longer than one sign-in', async () => {
  const { ask } = await member('mfa@acme.example');
  expect(await ask('authenticate', { authenticationToken: '000000' })).toEqual({ message: 'LOCKOUT' });
  expect((await ask('user-info')).status).toBe('VERIFIED');
  expect((await ask('create-support-incident')).incidentId).toBe('INC-1001');
  expect((await ask('create-support-incident')).incidentId).toBe('INC-1002');
});

it.each([
  ['user-info', { devicePrint: '' }, 'MalformedRequest'],
  ['challenge', { contactDetailsLabel: 'Nobody', type: 'EMAIL' }, 'ContactInfoNotFound'],
  ['challenge', { type: 'EMAIL' }, 'ContactInfoNotFound'],
  ['challenge', { contactDetailsLabel: 'Phone', type: 'EMAIL' }, 'UnsupportedChallengeType'],
  ['challenge', { contactDetailsLabel: 'Email', type: 'SMS' }, 'UnsupportedChallengeType'],
  [
    'update-user-and-enroll',
    { contactDetails: { emailList: [email('A', 'a@b.example'), email('B', 'A@b.example')] } },
    'DuplicateContactDetails',
  ],
  [
    'update-user-and-enroll',
    { contactDetails: { phoneList: [phone('A', '5550100100'), phone('B', '5550100100')] } },
    'DuplicateContactDetails',
  ],
  ['update-user-and-enroll', { contactDetails: { phoneList: [{ label: 'A' }] } }, 'MalformedRequest'],
])('%s refuses %j', async (path, fields, message) => {
  const { ask } = await member('mfa@acme.example');
  expect(await ask(path, fields)).toEqual({ message });
});

it.each([
  ['555 010 0199', { valid: true, countryCode: '1', nationalNumber: '5550100199' }],
  ['+1 (555) 010-0199', { valid: true, countryCode: '1', nationalNumber: '5550100199' }],
  ['(+49) 30 1234567', { valid: true, countryCode: '49', nationalNumber: '301234567' }],
  ['+1 555 010', { valid: false }],
  ['+44 123456', { valid: false }],
  ['+7 495 1234567', { valid: false }],
  ['', { valid: false }],
])('reads the phone number %j', async (phoneNumber, expected) => {
  const { ask } = await member('mfa@acme.example');
  expect(await ask('validate-phone-number', { phoneNumber })).toEqual(expected);
});
