import { TestBed } from '@angular/core/testing';
import { Phone } from '~/device';
import { jwt } from '~/testing/sign-in';
import { SessionTokens } from '../index';

const [ada, bob] = ['ada', 'bob'].map(sub => jwt({ sub }));
const stored = () => [localStorage.getItem('auth_token'), localStorage.getItem('refresh_token')];

/** Another tab changes the tokens, of which the browser tells this page. */
function elsewhere(session: string | null, refresh: string | null): void {
  for (const [name, token] of Object.entries({ auth_token: session, refresh_token: refresh })) {
    if (token) localStorage.setItem(name, token);
    else localStorage.removeItem(name);
  }
  dispatchEvent(new StorageEvent('storage', { key: 'auth_token' }));
}

function launch() {
  const tokens = TestBed.inject(SessionTokens);
  const takenOver = vi.fn();
  tokens.takenOver$.subscribe(takenOver);
  return { tokens, takenOver };
}

function signIn() {
  const page = launch();
  Object.assign(page.tokens, { session: ada, refresh: 'ada 1' });
  return page;
}

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
});

it.each([
  ['renews the session of the same member', jwt({ sub: 'ada', exp: 1 }), 'ada 2', jwt({ sub: 'ada', exp: 1 }), 'ada 2', 0],
  ['signs out', null, null, ada, 'ada 1', 0],
  ['signs somebody else in', bob, 'bob 1', null, null, 1],
])('another tab %s', (_, session, refresh, ownSession, ownRefresh, ends) => {
  const { tokens, takenOver } = signIn();
  elsewhere(session, refresh);
  expect([tokens.session, tokens.refresh]).toEqual([ownSession, ownRefresh]);
  expect(takenOver).toHaveBeenCalledTimes(ends);
  tokens.clear();
  expect(stored()).toEqual(ends ? [session, refresh] : [null, null]);
});

it('never speaks for somebody else, even before the browser tells of them', () => {
  const { tokens, takenOver } = signIn();
  localStorage.setItem('auth_token', bob);
  expect(tokens.session).toBeNull();
  dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
  expect(takenOver).toHaveBeenCalledOnce();
});

it.each([
  ['a new tab', false, () => undefined, [bob, 'bob 1']],
  ['a page that is loaded again', false, () => signIn(), [null, null]],
  ['the phone app', true, () => undefined, [null, null]],
])('%s begins signed out, and clears away only what is its own', (_, isPhoneApp, before, left) => {
  before();
  TestBed.resetTestingModule();
  TestBed.configureTestingModule({ providers: [{ provide: Phone, useValue: { isPhoneApp } }] });
  if (!sessionStorage.length) elsewhere(bob, 'bob 1');
  const { tokens } = launch();
  expect(tokens.session).toBeNull();
  expect(stored()).toEqual(left);
});
