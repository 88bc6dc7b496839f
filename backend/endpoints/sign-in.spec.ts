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
