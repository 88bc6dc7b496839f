import type { FastifyReply, FastifyRequest, HTTPMethods } from 'fastify';
import type { Account } from '../state/account';
import type { State } from '../state/state';
import type { Company } from '../seed/companies';
import type { Part } from './body';
import type { Fields } from './fields';

/** A request, with all that its answer may depend on. */
export interface Call {
  state: State;
  params: Record<string, string>;
  query: Record<string, string | undefined>;
  /** The fields of a JSON record or a form. */
  body: Fields;
  /** The parts of an upload, in their order. */
  parts: Part[];
  headers: FastifyRequest['headers'];
  /** The address that the caller used for this server, without a path. */
  origin: string;
  /** The company that the request belongs to; undefined if it names one that does not exist. */
  company?: Company;
  reply: FastifyReply;
}

export interface MemberCall extends Call {
  member: Account;
  token: string;
}

export interface Route {
  method: HTTPMethods;
  path: string;
  needsToken: boolean;
  answer: (call: MemberCall) => unknown;
}

export { found, notFound, Refusal } from './refusal';

type Answer<C extends Call> = (call: C) => unknown;

const routesFor = (needsToken: boolean) => {
  const on =
    (method: HTTPMethods) =>
    (path: string, answer: Answer<MemberCall>): Route => ({ method, path, needsToken, answer });
  return { get: on('GET'), post: on('POST'), put: on('PUT'), patch: on('PATCH'), delete: on('DELETE') };
};

/** Routes open to everybody: whatever token comes along, they never answer 401. */
export const anyone: Record<keyof typeof member, (path: string, answer: Answer<Call>) => Route> = routesFor(false);

/** Routes that need a valid session token. */
export const member = routesFor(true);
