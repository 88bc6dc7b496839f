/*
 * Signs members in and out and hands them session tokens. A posted password form goes through
 * `signInAddress`, which only picks the address to redirect to; on success `landing` starts a
 * session and puts both tokens into that address. Accounts with a realm take a second step through
 * the federated route, and company sign-in has its own page that carries the token in a script.
 * Sessions live in the shared state, where a refresh adds a token to the session and a logout ends
 * it.
 */
import { API_PATH } from '../http/address';
import { textOf } from '../http/fields';
import { anyone, found, member, Refusal, type Call } from '../http/route';
import type { Account } from '../state/account';
import { endSession, newToken, startSession } from '../state/session';
import { accountOf, type State } from '../state/state';

/** Names the address in the request for a password mail. Every address has such a token, so it doesn't tell who has an account. */
export const emailToken = (email: string) => Buffer.from(email).toString('base64url');
/**
 * Reverses `emailToken`. Node decodes malformed base64url without throwing, so a bad token gives
 * some other text instead of an error.
 */
export const emailOfToken = (token: string) => Buffer.from(token, 'base64url').toString();

/**
 * `signedInBy` holds either a realm or a company. Without an account, with a password account or
 * with a company account the result is undefined.
 */
const realmOf = (account?: Account) =>
  account?.signedInBy && 'realm' in account.signedInBy ? account.signedInBy.realm : undefined;

/** The address to which a finished sign-in leads, with the tokens that the app stores. */
function landing(state: State, account: Account): string {
  const { token, refreshToken } = startSession(state, account);
  return `/login-verify?token=${token}&refreshToken=${refreshToken}`;
}

/**
 * The order of the checks decides the answer. Realm and lock come before the password, so a locked
 * account leads to the lockout page whatever was typed. Expired and unconfirmed come after it, so
 * an expired account with a wrong password gets INVALID_USERNAME_PASSWORD.
 */
function signInAddress({ state, body, origin }: Call): string {
  const failed = (code: string) => {
    const base = `${origin}${API_PATH}/osso/login/failed`;
    // `URL.canParse` without a base accepts absolute addresses only, so a missing or relative
    // `FailureUrl` falls back to the failure route below.
    const address = URL.canParse(textOf(body['FailureUrl'])) ? new URL(textOf(body['FailureUrl'])) : new URL(base);
    address.searchParams.set('errorMessage', code);
    return address.href;
  };

  if (body['RPID'] !== 'urn:node:tallivocare') return failed('INVALID_RPID');
  const account = accountOf(state, textOf(body['Username']));
  const realm = realmOf(account);
  if (realm) return `${API_PATH}/osso/login/federated?realm=${realm}`;
  if (account?.hindrance === 'locked') return '/osso/lockout';
  // Realm accounts have left by now, so `signedInBy` here means company sign-in, which is refused
  // with the same code as an unknown name.
  if (!account || account.signedInBy || account.password !== body['Password']) return failed('INVALID_USERNAME_PASSWORD');
  if (account.hindrance === 'expired') return '/osso/expired-password';
  if (account.hindrance === 'unconfirmed') return failed('ACCOUNT_DISABLED');
  return landing(state, account);
}

const page = (body: string) =>
  `<!doctype html><html lang="en"><meta charset="utf-8"><title>Company sign-in</title>${body}</html>`;

export const signInRoutes = [
  anyone.post('/idp/login', call => call.reply.redirect(signInAddress(call), 303)),
  anyone.get('/osso/login/failed', ({ query, reply }) =>
    reply.redirect(`/?errorMessage=${encodeURIComponent(query['errorMessage'] ?? '')}`, 303),
  ),
  anyone.get('/osso/login/federated', ({ state, query, reply }) => {
    // The first `realmOf` check matters: without it, a request that names no realm would match the
    // first account that has none.
    const account = found(state.accounts.find(each => realmOf(each) && realmOf(each) === query['realm']));
    return reply.redirect(landing(state, account), 303);
  }),
  anyone.get('/osso/email-token/:user', ({ params }) => ({ emailToken: emailToken(params['user']) })),
  anyone.get('/osso/homerealm/:user', ({ state, params }) => {
    const account = accountOf(state, params['user']);
    if (!account) return {};
    const homeRealm = realmOf(account);
    return homeRealm ? { homeRealm } : { emailToken: emailToken(params['user']) };
  }),
  anyone.get('/proxy/login/blacklist', ({ state, query }) => {
    const account = found(accountOf(state, query['email'] ?? ''));
    return { isBlacklisted: !!account.blacklisted, companyCode: account.profile.metadata.company?.code };
  }),
  anyone.get(
    '/proxy/plugin/blacklist/is-in-blacklist',
    ({ state, query }) => !!accountOf(state, query['email'] ?? '')?.blacklisted,
  ),

  member.post('/osso/token/refresh', ({ state, member, body, reply }) => {
    // The refresh token must belong to the caller's own account, not just exist.
    const session = state.sessions.find(({ account, refreshToken }) => account === member && refreshToken === body['token']);
    if (!session) throw new Refusal('Unauthorized', 401);
    const token = newToken(member);
    session.tokens.push(token);
    // Not returned on purpose of the contract with `serve`: a returned reply counts as already
    // answered, while undefined makes it send `{}` along with this header.
    reply.header('authentication', token);
  }),
  member.post('/osso/logout', ({ state, token, origin }) => {
    endSession(state, token);
    return { requestUrl: `${origin}/?slo=1` };
  }),
  anyone.get('/osso/dev/login/:user', ({ state, params }) => {
    const { token, refreshToken } = startSession(state, found(accountOf(state, params['user'])));
    return { authToken: token, refreshToken };
  }),

  // The app reads both global variables as soon as the first page has loaded.
  anyone.get('/idp/company', ({ state, reply }) => {
    const account = found(state.accounts.find(({ signedInBy }) => signedInBy && 'company' in signedInBy));
    const { token } = startSession(state, account);
    return reply.type('text/html').send(page(`<p>Signed in.</p><script>var jwt = "${token}", error = "";</script>`));
  }),
  anyone.get('/idp/company/logout', ({ reply }) => reply.type('text/html').send(page('<p>You are signed out. Goodbye!</p>'))),
];
