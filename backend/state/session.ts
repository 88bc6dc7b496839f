import type { Account } from './account';
import { accountOf, newId, type Session, type State } from './state';
import { parseFields, textOf } from '../http/fields';
import { Refusal } from '../http/route';

const HOUR = 3600;
const now = () => Math.floor(Date.now() / 1000);
const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');

/** A session token: a JWT. Nobody checks its signature, so a random id stands there, which makes every token different. */
export function newToken(account: Account): string {
  const claims = {
    sub: account.identity.username,
    exp: now() + HOUR,
    isFederated: !!account.signedInBy,
    isWhitelistLogin: false,
  };
  return [encode({ alg: 'HS256', typ: 'JWT' }), encode(claims), newId()].join('.');
}

export function startSession(state: State, account: Account): { token: string; refreshToken: string } {
  const session: Session = { account, refreshToken: newId(), tokens: [newToken(account)] };
  state.sessions.push(session);
  return { token: session.tokens[0], refreshToken: session.refreshToken };
}

export function endSession(state: State, token: string): void {
  const ended = state.sessions.find(({ tokens }) => tokens.includes(token));
  state.sessions = state.sessions.filter(session => session !== ended);
  for (const each of [token, ...(ended?.tokens ?? [])]) state.endedTokens.add(each);
}

/** The account that a token belongs to. A renewed session's old token stays valid, so that requests under way do not fail. */
export function accountOfToken(state: State, token: string): Account {
  const claims = parseFields(Buffer.from(token.split('.')[1] ?? '', 'base64url').toString());
  const expires = typeof claims['exp'] === 'number' ? claims['exp'] : 0;
  if (!claims['sub'] || expires <= now() || state.endedTokens.has(token)) throw new Refusal('Unauthorized', 401);
  const account = accountOf(state, textOf(claims['sub']));
  if (!account) throw new Refusal('JWT: User not found', 401);
  return account;
}
