/*
 * Tests the server as a whole: access to its routes, malformed input, the choice of company, the
 * delivery of the app and requests from other origins. The first tests run over the exported list
 * of routes, so a new route is covered without a change here. They use soft expectations, so one
 * run reports every route that fails.
 */
import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createServer, routes } from './server';
import { backend } from './testing';

/**
 * Builds the line that ask expects, with x for each path parameter: GET /items/:id becomes GET
 * /items/x.
 */
const lineOf = ({ method, path }: (typeof routes)[number]) => `${method} ${path.replace(/:\w+/g, 'x')}`;

describe('every route', () => {
  it('asks for a token or never answers 401', async () => {
    const { ask } = backend();
    for (const route of routes) {
      // The token is invalid on purpose. The comparison works both ways: a route that needs a
      // token must answer 401, and one that needs none must not be put off by a bad one.
      const { status } = await ask(lineOf(route), undefined, { authorization: 'Bearer rubbish' });
      expect.soft(status === 401, lineOf(route)).toBe(route.needsToken);
    }
  });

  it.each([
    ['a list', '[1]', 'application/json'],
    ['null', 'null', 'application/json'],
    ['fields of the wrong kind', JSON.stringify(wrongFields()), 'application/json'],
    ['half a JSON record', '{"a":', 'application/json'],
    ['an upload cut short', '--x\r\nContent-Disposition: form-data; name="data"\r\n\r\n{', 'multipart/form-data; boundary=x'],
    ['an upload without a boundary', 'x', 'multipart/form-data'],
    ['nothing', '', 'application/json'],
  ])('survives %s', async (_case, payload, type) => {
    const { signedIn } = backend();
    for (const route of routes.filter(({ method }) => method !== 'GET')) {
      // Signs in anew for each route, so that whatever one route does to the session cannot decide
      // the answer of the next. The id in the query is that of a sample medication, which lets
      // routes that look one up get further than an unknown id would.
      const ask = await signedIn();
      const { status, body } = await ask(`${lineOf(route)}?id=metformin`, payload, { 'content-type': type });
      expect.soft(status, `${lineOf(route)} ${JSON.stringify(body)}`).toBeLessThan(500);
    }
  });

  // The first two queries hold broken percent escapes. The last uses names that every plain object
  // inherits, so a lookup without a check for own keys would find something there.
  it.each(['?id=%', '?url=%E0%A4%A', '?date=2024-99&id=a.b.c', '?type=constructor&language=__proto__'])(
    'survives the query %s',
    async query => {
      const { signedIn } = backend();
      const ask = await signedIn();
      for (const route of routes.filter(({ method }) => method === 'GET')) {
        expect.soft((await ask(lineOf(route) + query)).status, lineOf(route)).toBeLessThan(500);
      }
    },
  );
});

/** A body with every field that some route reads, each with a value of the wrong type. */
function wrongFields() {
  const names = 'metadata reminders contactDetails title date dueDate email username path status active token variation';
  // Each field becomes a list holding an object, where a route may expect a string, a date or an
  // object; emailList inside is a number.
  return Object.fromEntries(names.split(' ').map(name => [name, [{ emailList: 5 }]]));
}

describe('the company of a request', () => {
  const document = [{ type: 'terms-of-use', version: 3, variation: 'US:CUSTOM' }];

  // In the first case the two headers disagree, and the result shows that the secret wins over
  // DE:SSO. An unknown company gets an empty list, not the documents of some default.
  it.each([
    [
      'the secret, before anything else',
      '',
      { 'x-kvr-secret': '{"company":{"code":"CUSTOM"}}', 'x-kvr-variation': 'DE:SSO' },
      document,
    ],
    ['the variation header', '', { 'x-kvr-variation': 'US:CUSTOM' }, document],
    ['the variation in the query', '?variation=US:CUSTOM', { 'x-kvr-variation': '' }, document],
    ['an unknown company', '', { 'x-kvr-secret': '{"company":{"code":"NONE"}}' }, []],
  ])('follows %s', async (_case, query, headers, expected) => {
    const { body } = await backend().ask(`GET /proxy/plugin/documents/items${query}`, undefined, headers);
    // Taking a slice instead of the first element lets one comparison cover both the first
    // document and the empty list.
    expect(body.slice(0, 1)).toEqual(expected);
  });

  it('is the member’s own when nothing names it', async () => {
    const ask = await backend().signedIn('member@sso.example');
    expect((await ask('GET /proxy/plugin/documents/items')).body[0].variation).toBe('DE:SSO');
    expect((await ask('GET /configurations/my/default/authentication')).body.config.type).toBe('sso');
  });
});

describe('the files of the app', () => {
  const appDir = mkdtempSync(join(tmpdir(), 'app-'));
  writeFileSync(join(appDir, 'index.html'), 'the app');
  const server = createServer({ appDir });

  // Paths of the app's own pages exist only in the browser, so a request that accepts HTML gets
  // index.html. A missing picture has to stay a 404, and so do unknown paths under /api and /idp,
  // even when HTML is accepted.
  it.each([
    ['/', '*/*', 200],
    ['/page/dashboard', 'text/html,*/*', 200],
    ['/invalid-account;email=a@b.example', 'text/html', 200],
    ['/assets/missing.svg', 'image/svg+xml,*/*', 404],
    ['/api/v1/main-be/missing', 'text/html', 404],
    ['/idp/missing', 'text/html', 404],
  ])('%s asked for as %s gives %i', async (url, accept, status) => {
    const answer = await server.inject({ url, headers: { accept } });
    expect(answer.statusCode).toBe(status);
    if (status === 200) expect(answer.body).toBe('the app');
  });
});

it('lets a page from another origin ask and read the renewed token', async () => {
  const { headers, status } = await backend().ask('OPTIONS /osso/token/refresh', undefined, { origin: 'http://localhost:4200' });
  expect(status).toBe(204);
  // Browsers refuse a wildcard origin for requests with credentials, so the origin has to be
  // named. A script can read the authentication header only if it is exposed.
  expect(headers).toMatchObject({
    'access-control-allow-origin': 'http://localhost:4200',
    'access-control-allow-credentials': 'true',
    'access-control-expose-headers': 'authentication',
    'access-control-allow-headers': expect.stringContaining('x-kvr-app-id'),
  });
});
