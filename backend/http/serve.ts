import type { FastifyInstance, FastifyRequest } from 'fastify';
import { companyByCode, companyByVariation } from '../seed/companies';
import type { Account } from '../state/account';
import { accountOfToken } from '../state/session';
import type { State } from '../state/state';
import { fullPath } from './address';
import { bodyFields, partsOf } from './body';
import { fieldsOf, parseFields } from './fields';
import { parseQuery, rawQuery } from './query';
import type { MemberCall, Route } from './route';

/** Adds a route to the server: checks the token, collects the data of the request in a `Call`, and sends the answer. */
export function serve(app: FastifyInstance, state: State, { method, path, needsToken, answer }: Route): void {
  app.route({
    method,
    url: fullPath(path),
    handler: async (request, reply) => {
      const token = /^Bearer (.+)$/i.exec(request.headers.authorization ?? '')?.[1] ?? '';
      const caller = needsToken ? accountOfToken(state, token) : callerIfKnown(state, token);
      const query = parseQuery(rawQuery(request.url));
      const call: MemberCall = {
        state,
        query,
        params: request.params as Record<string, string>,
        body: bodyFields(request.body),
        parts: partsOf(request.body),
        headers: request.headers,
        origin: `${request.protocol}://${request.host}`,
        company: companyOf(request, query['variation'], caller),
        // Undefined without a valid token; only routes that need one read `member`.
        member: caller as Account,
        token,
        reply,
      };
      const result = await answer(call);
      if (result === reply) return reply;
      const nothing = method === 'DELETE' ? null : {};
      return reply.type('application/json').send(JSON.stringify(result === undefined ? nothing : result));
    },
  });
}

function callerIfKnown(state: State, token: string): Account | undefined {
  try {
    return accountOfToken(state, token);
  } catch {
    return undefined;
  }
}

/** The company of a request: that of its company code, else of its variation, else of the caller's profile. */
function companyOf({ headers }: FastifyRequest, variationInQuery?: string, caller?: Account) {
  const { code } = fieldsOf(parseFields(headers['x-kvr-secret'])['company']);
  // A company code of blanks arrives as an empty text, which belongs to no company.
  if (code !== undefined) return companyByCode(code);
  const variation = headers['x-kvr-variation'] || variationInQuery || caller?.profile.variation || 'US:ACME';
  return companyByVariation(String(variation));
}
