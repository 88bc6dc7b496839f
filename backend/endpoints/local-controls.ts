/*
 * Lets a test or developer steer the backend while it runs: reset it, set answers in advance, and
 * read the logged requests and the outbox. The routes and the hooks work on one shared state
 * object. Each ordinary request is logged on arrival, gets its body added once that is parsed, and
 * is then answered by the first matching set answer or passed on to its route.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { STATUS_CODES } from 'node:http';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { isControl, servedPath } from '../http/address';
import { partsOf } from '../http/body';
import { rawQuery } from '../http/query';
import { anyone, Refusal } from '../http/route';
import { configurations } from '../seed/configurations';
import { freshState, type LoggedRequest, type SetAnswer, type State } from '../state/state';

/**
 * The reset overwrites the fields of the state object in place, because the hooks and routes hold
 * on to that very object.
 */
export const localControlRoutes = [
  anyone.post('/local/reset', ({ state }) => void Object.assign(state, freshState())),
  anyone.post('/local/answers', ({ state, body: { method, path, status, times = 1, delayMs = 0, ...rest } }) => {
    // `NaN` fails the comparison and is refused as well.
    const isNumber = (value: unknown) => typeof value === 'number' && value >= 0;
    if (typeof path !== 'string' || ![status ?? 0, times, delayMs].every(isNumber)) throw new Refusal('MalformedRequest');
    // Zero times becomes `Infinity`, which never counts down to zero. The answer's `body` travels
    // in `rest`, so one that wasn't sent stays undefined.
    state.answers.push({
      method: method == null ? undefined : String(method).toUpperCase(),
      path,
      status: status as number | undefined,
      times: (times as number) || Infinity,
      delayMs: delayMs as number,
      ...rest,
    });
  }),
  anyone.get('/local/requests', ({ state }) => state.requests),
  anyone.get('/local/outbox', ({ state }) => state.outbox),
  /** The features whose pages the page builder can open. */
  anyone.get('/local/pages', () => [...configurations.keys()].flatMap(name => /^([^/]+)\/quarl$/.exec(name)?.[1] ?? [])),
];

/** Logs requests, and gives the answers that `/local/answers` has set, before any route handles them. */
export function watchRequests(app: FastifyInstance, state: State): void {
  // Ties a request to its log entry between the two hooks. The keys are weak, so finished requests
  // can be freed.
  const logged = new WeakMap<FastifyRequest, LoggedRequest>();

  // The body isn't parsed yet at this point, so it starts as null. Logging here also keeps
  // requests that fail before the second hook.
  app.addHook('onRequest', async request => {
    const path = servedPath(request.url);
    if (!path || isControl(path)) return;
    const { method, headers, url } = request;
    const entry = { at: Date.now(), method, path, query: rawQuery(url), headers, body: null };
    logged.set(request, entry);
    state.requests.push(entry);
  });

  app.addHook('preHandler', async (request, reply) => {
    const entry = logged.get(request);
    if (!entry) return;
    entry.body = loggable(request.body);
    const answer = state.answers.find(each => matches(each, entry));
    if (!answer) return;
    // An answer with `times: 2` goes to 1 and stays, then to 0 and leaves. This happens before the
    // wait, so that a request arriving meanwhile can't use it again.
    if (--answer.times <= 0) state.answers.splice(state.answers.indexOf(answer), 1);
    await wait(answer.delayMs);
    // When only a delay was set, this returns undefined and the route answers as usual.
    return give(answer, reply);
  });
}

/** The body for the log, without the bytes of uploaded files, which nobody could read. */
const loggable = (body: unknown) =>
  partsOf(body).length ? partsOf(body).map(({ bytes: _bytes, ...part }) => part) : (body ?? null);

/**
 * A path ending in `*` is compared as a prefix of path and query together, so `/items?id=1*` also
 * works. Without the star, the query is ignored.
 */
const matches = ({ method, path }: SetAnswer, request: LoggedRequest) =>
  (!method || method === request.method) &&
  (path.endsWith('*') ? `${request.path}?${request.query ?? ''}`.startsWith(path.slice(0, -1)) : path === request.path);

function give({ status, body }: SetAnswer, reply: FastifyReply): FastifyReply | undefined {
  if (status === undefined && body === undefined) return undefined;
  if (status === 0) {
    // Fastify must be told to leave the reply alone before its socket is destroyed, or it would
    // still try to answer.
    reply.hijack();
    reply.raw.destroy();
    return reply;
  }
  reply.code(status ?? 200);
  if (typeof body === 'string') return reply.type('text/html').send(body);
  // A status of 401 without a body gives `{ message: 'Unauthorized' }`. A body of null counts as
  // set and is sent as such.
  const usual = reply.statusCode < 400 ? {} : { message: STATUS_CODES[reply.statusCode] };
  return reply.type('application/json').send(JSON.stringify(body === undefined ? usual : body));
}
