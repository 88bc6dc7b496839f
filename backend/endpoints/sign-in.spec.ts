import { backend } from '../testing';

const form = (fields: string) => [fields, { 'content-type': 'application/x-www-form-urlencoded' }] as const;

describe('the sign-in form', () => {
  const failed = 'http://localhost/api/v1/main-be/osso/login/failed?errorMessage=';

  it.each([
    [
      'the right password',
      'Username=Member@ACME.example&Password=Abcdef1!',
      /^\/login-verify\?token=[^&]+&refreshToken=[a-z0-9]+$/i,
    ],
    ['a name sent twice', 'Username=x&Username=member@acme.example&Password=Abcdef1!', /^\/login-verify/],
    ['a wrong password', 'Username=member@acme.example&Password=no', `${failed}INVALID_USERNAME_PASSWORD`],
    ['nobody', 'Username=nobody@acme.example&Password=Abcdef1!', `${failed}INVALID_USERNAME_PASSWORD`],
    ['an empty form', '', `${failed}INVALID_USERNAME_PASSWORD`],
    ['another application', 'Username=member@acme.example&Password=Abcdef1!&RPID=other', `${failed}INVALID_RPID`],
    ['a locked account', 'Username=locked@acme.example&Password=no', '/osso/lockout'],
    ['an expired password', 'Username=expired@acme.example&Password=Abcdef1!', '/osso/expired-password'],
    [
      'a federated address',
      'Username=federated@partner.example&Password=no',
      '/api/v1/main-be/osso/login/federated?realm=partner',
    ],
    ['an address that signs in elsewhere', 'Username=member@sso.example&Password=Abcdef1!', `${failed}INVALID_USERNAME_PASSWORD`],
  ])('sends %s on its way', async (_case, fields, expected) => {
    const { status, headers } = await backend().ask('POST /idp/login', ...form(`RPID=urn:node:tallivocare&${fields}`));
    expect(status).toBe(303);
    if (typeof expected === 'string') expect(headers['location']).toBe(expected);
    else expect(headers['location']).toMatch(expected);
  });

  it('reports a failure to the address that came with the form', async () => {
    const fields = 'FailureUrl=http%3A%2F%2Fapp.example%2Ffailed%3Fa%3D1&RPID=urn:node:tallivocare&Username=x&Password=y';
    const { headers } = await backend().ask('POST /idp/login', ...form(fields));
    expect(headers['location']).toBe('http://app.example/failed?a=1&errorMessage=INVALID_USERNAME_PASSWORD');
  });
});

describe('a session', () => {
  it('is renewed by its refresh token, and the old token stays good', async () => {
    const ask = await backend().signedIn();
    const { body, headers } = await ask('POST /osso/token/refresh', { token: ask.refreshToken });
    expect(body).toEqual({});
    const renewed = { authorization: `Bearer ${headers['authentication']}` };
    expect(headers['authentication']).not.toBe(ask.token);
    expect((await ask('GET /proxy/tasks')).status).toBe(200);
    expect((await ask('GET /proxy/tasks', undefined, renewed)).status).toBe(200);
    expect(await ask('POST /osso/token/refresh', { token: 'other' })).toMatchObject({ status: 401 });

    expect((await ask('POST /osso/logout', {})).body).toEqual({ requestUrl: 'http://localhost:80/?slo=1' });
    expect((await ask('GET /proxy/tasks', undefined, renewed)).body).toEqual({ message: 'Unauthorized' });
    expect((await ask('POST /osso/token/refresh', { token: ask.refreshToken })).status).toBe(401);
  });

  it('ends after an hour, or with its account', async () => {
    const { ask: anybody, signedIn } = backend();
    const ask = await signedIn();
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 61 * 60_000 });
    expect((await ask('GET /proxy/tasks')).status).toBe(401);
    vi.useRealTimers();

    const fields = {
      firstName: 'A',
      lastName: 'B',
      countryCode: 'US',
      languageCode: 'en-US',
      password: 'x',
      confirmPassword: 'x',
    };
    await anybody('POST /osso/registration', { ...fields, username: 'short@acme.example' });
    const shortLived = await signedIn('short@acme.example');
    await anybody('POST /local/reset');
    expect(await shortLived('GET /proxy/tasks')).toMatchObject({ status: 401, body: { message: 'JWT: User not found' } });
  });

  it.each([
    ['GET /osso/login/federated?realm=partner', 'federated@partner.example'],
    ['GET /idp/company', 'member@sso.example'],
  ])('%s signs somebody in without a password', async (line, email) => {
    const { ask } = backend();
    const { headers, body } = await ask(line);
    const token = /(?:token=|jwt = ")([\w.-]+)/.exec(String(headers['location'] ?? body))?.[1];
    const authorization = `Bearer ${token}`;
    expect((await ask('GET /views/person-profile/current', undefined, { authorization })).body.email).toBe(email);
    const devicePrint = 'version=1';
    expect((await ask('POST /mfa/user-info', { devicePrint }, { authorization })).body).toEqual({ __bypass: true });
  });
});

it.each([
  ['GET /osso/homerealm/federated@partner.example', { homeRealm: 'partner' }],
  ['GET /osso/homerealm/nobody@acme.example', {}],
  ['GET /osso/homerealm/member@acme.example', { emailToken: expect.any(String) }],
  ['GET /osso/email-token/nobody@acme.example', { emailToken: expect.any(String) }],
  ['GET /proxy/login/blacklist?email=blocked@acme.example', { isBlacklisted: true, companyCode: 'ACME' }],
  ['GET /proxy/login/blacklist?email=nobody@acme.example', { message: 'Not found' }],
  ['GET /proxy/plugin/blacklist/is-in-blacklist?email=Blocked@acme.example', true],
  ['GET /proxy/plugin/blacklist/is-in-blacklist?email=nobody@acme.example', false],
])('%s', async (line, expected) => expect((await backend().ask(line)).body).toEqual(expected));
