/*
 * Tests the controls under `/local`: answers set in advance, the reset and the request log. Most
 * tests set something with one request and then watch how an ordinary route behaves. Set answers
 * are used up as they are given, so the order of the requests matters.
 */
import { backend } from '../testing';

it('gives set answers for as long as they last, in the order in which they were set', async () => {
  const { ask } = backend();
  const statuses = async (line: string, count: number) => {
    const found = [];
    for (let index = 0; index < count; index++) found.push((await ask(line)).status);
    return found;
  };
  await ask('POST /local/answers', { path: '/healthcheck', status: 503, times: 2 });
  await ask('POST /local/answers', { path: '/health*', method: 'get', status: 418 });
  // `times: 0` means without end, which the three equal answers below show.
  await ask('POST /local/answers', { path: '/healthcheck', method: 'POST', status: 409, times: 0 });
  // The first answer serves two requests, the wildcard one serves the third by its default of one
  // time, and the fourth reaches the real route.
  expect(await statuses('GET /healthcheck', 4)).toEqual([503, 503, 418, 200]);
  expect(await statuses('POST /healthcheck', 3)).toEqual([409, 409, 409]);
  await ask('POST /local/reset');
  // With the endless answer gone, no route takes a POST on this path.
  expect(await statuses('POST /healthcheck', 1)).toEqual([404]);
});

it.each([
  [{ body: { status: 'LOCKOUT' } }, 200, { status: 'LOCKOUT' }, 'application/json'],
  [{ body: '<p>Down</p>', status: 500 }, 500, '<p>Down</p>', 'text/html'],
  [{ status: 401 }, 401, { message: 'Unauthorized' }, 'application/json'],
  [{ delayMs: 30 }, 200, { status: 'ok' }, 'application/json'],
])('answers as %j says', async (answer, status, body, type) => {
  const { ask } = backend();
  await ask('POST /local/answers', { path: '/healthcheck', ...answer });
  const start = performance.now();
  expect(await ask('GET /healthcheck')).toMatchObject({
    status,
    body,
    headers: { 'content-type': expect.stringContaining(type) },
  });
  // The limit lies a little under the 30 ms that were set, as timers and clocks may differ
  // slightly.
  if ('delayMs' in answer) expect(performance.now() - start).toBeGreaterThan(25);
});

it('cuts the connection for the status 0', async () => {
  const { ask, server } = backend();
  // A cut connection only shows on a real socket, so this test listens on a free port that the
  // system picks.
  const address = await server.listen({ port: 0 });
  await ask('POST /local/answers', { path: '/healthcheck', status: 0 });
  await expect(fetch(`${address}/api/v1/main-be/healthcheck`)).rejects.toThrow();
  // The cut was used up by the first request.
  expect((await fetch(`${address}/api/v1/main-be/healthcheck`)).status).toBe(200);
  await server.close();
});

it('writes down what arrived, as it came', async () => {
  const { ask } = backend();
  // A path without a route is logged too, and its query stays encoded as it was sent.
  await ask('GET /missing?a=%20b&a', undefined, { 'X-KVR-App-Id': 'tallivo-care' });
  await ask('PUT /healthcheck', { deep: [1] });
  await ask('POST /idp/login', 'Username=a&Username=b', { 'content-type': 'application/x-www-form-urlencoded' });
  // This request must not appear in the log, nor do the control requests themselves.
  await ask('GET /assets/picture.svg');
  expect((await ask('GET /local/requests')).body).toEqual([
    expect.objectContaining({ method: 'GET', path: '/missing', query: 'a=%20b&a', body: null }),
    expect.objectContaining({ method: 'PUT', path: '/healthcheck', query: null, body: { deep: [1] } }),
    expect.objectContaining({
      path: '/idp/login',
      query: null,
      body: [
        ['Username', 'a'],
        ['Username', 'b'],
      ],
    }),
  ]);
  expect((await ask('GET /local/requests')).body[0]).toMatchObject({
    at: expect.any(Number),
    headers: { 'x-kvr-app-id': 'tallivo-care' },
  });
});
