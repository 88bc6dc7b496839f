/*
 * Tests how tabs that share `localStorage` agree on whose session it is. The tests act as this tab
 * through `SessionTokens`, and as another through `elsewhere`, direct writes to storage or a
 * second `BroadcastChannel`. They then compare the tab's own tokens, the stored ones and the calls
 * from `endedElsewhere$`. A direct write without an event stands for the moment before the browser
 * has reported a change. Storage is cleared before each test, since it would carry tokens over to
 * the next.
 */
import { TestBed } from '@angular/core/testing';
import { jwt } from '~/testing/sign-in';
import { SessionTokens } from '../index';

const [ada, bob] = ['ada', 'bob'].map(sub => jwt({ sub }));
const stored = () => [localStorage.getItem('auth_token'), localStorage.getItem('refresh_token')];

/** Changes the tokens as another tab would, which fires a `storage` event on this page. */
function elsewhere(session: string | null, refresh: string | null): void {
  for (const [name, token] of Object.entries({ auth_token: session, refresh_token: refresh })) {
    if (token) localStorage.setItem(name, token);
    else localStorage.removeItem(name);
  }
  // The browser sends this event only to other pages, so it is fired by hand here, once both
  // entries are written.
  dispatchEvent(new StorageEvent('storage', { key: 'auth_token' }));
}

function signIn(session = ada) {
  const tokens = TestBed.inject(SessionTokens);
  const ended = vi.fn();
  tokens.endedElsewhere$.subscribe(ended);
  Object.assign(tokens, { session, refresh: 'ada 1' });
  return { tokens, ended };
}

beforeEach(() => localStorage.clear());

/**
 * Has the same `sub` as `ada` but is a different string, so it can stand for a renewal. Its
 * expiry, one second into 1970, doesn't matter to these tests.
 */
const renewed = jwt({ sub: 'ada', exp: 1 });
const nameless = jwt({ exp: 1 });

// A token without `sub` counts as somebody else's, even if this tab's own token has none either.
it.each([
  ['renews the session of the same member', ada, renewed, 'ada 2', renewed, 'ada 2', false],
  ['is opened, and clears the tokens away', ada, null, null, ada, 'ada 1', false],
  ['signs somebody else in', ada, bob, 'bob 1', null, null, true],
  ['signs somebody in who may be anybody', ada, nameless, 'x', null, null, true],
  ['signs somebody in while nobody knows whose session this is', jwt(), nameless, 'x', null, null, true],
])('another tab %s', (_, own, session, refresh, ownSession, ownRefresh, ends) => {
  const { tokens, ended } = signIn(own);
  elsewhere(session, refresh);
  expect([tokens.session, tokens.refresh]).toEqual([ownSession, ownRefresh]);
  expect(ended.mock.calls).toEqual(ends ? [['other']] : []);
  tokens.clear();
  // After an end, `clear` must leave the other member's tokens in storage. Otherwise it removes
  // the tab's own.
  expect(stored()).toEqual(ends ? [session, refresh] : [null, null]);
});

it('puts its own tokens back after another tab was opened, unless somebody signs in there at once', () => {
  // Fake timers come first, so that the delay before the tokens are put back runs on them.
  vi.useFakeTimers();
  signIn();
  elsewhere(null, null);
  vi.advanceTimersByTime(1000);
  expect(stored()).toEqual([ada, 'ada 1']);

  // Whoever signs in at that moment knows the newest tokens of the open tabs, whichever tab puts them back.
  elsewhere(renewed, 'ada 2');
  elsewhere(null, null);
  vi.advanceTimersByTime(1000);
  expect(stored()).toEqual([renewed, 'ada 2']);

  elsewhere(null, null);
  // The `storage` event for this change comes a moment later.
  localStorage.setItem('auth_token', bob);
  // Bob's token was written during the delay, so nothing is put back: the refresh token stays null
  // instead of becoming 'ada 2'.
  vi.advanceTimersByTime(1000);
  expect(stored()).toEqual([bob, null]);
  vi.useRealTimers();
});

it('keeps a new session though an open tab puts its own tokens back at the same moment', () => {
  // Bob's tokens are there before this session begins. Seeing them again therefore counts as a
  // late write by an old tab, not as a new sign-in, and the session goes on.
  elsewhere(bob, 'bob 1');
  const { tokens, ended } = signIn();
  // The `storage` event comes a moment later, and a request without a token would end the session.
  localStorage.setItem('auth_token', bob);
  expect(tokens.session).toBe(ada);
  elsewhere(bob, 'bob 1');
  expect([tokens.session, tokens.refresh]).toEqual(stored());
  expect(stored()).toEqual([ada, 'ada 1']);
  expect(ended).not.toHaveBeenCalled();
  // With the refresh token of somebody else, the next renewal would lead into their session.
  elsewhere(ada, 'bob 1');
  expect(tokens.refresh).toBe('ada 1');
});

it('leaves the refresh token of the same member’s newer session alone when a late renewal comes', () => {
  const { tokens } = signIn();
  localStorage.setItem('refresh_token', 'ada 2');
  localStorage.setItem('auth_token', renewed);
  // A new token is kept only while the session still has one.
  expect(tokens.session).toBe(renewed);
  tokens.session = ada;
  expect(stored()).toEqual([ada, 'ada 2']);
});

it('never speaks for somebody else, even before the browser tells of them', () => {
  const { tokens, ended } = signIn();
  localStorage.setItem('auth_token', bob);
  expect(tokens.session).toBeNull();
  // A page restored from the browser's back/forward cache gets this event. The tab must notice Bob
  // then, without any `storage` event.
  dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
  expect(ended).toHaveBeenCalledOnce();
});

it('tells the other tabs of a log-out, but of no other end, and hears of theirs', async () => {
  const { tokens, ended } = signIn();
  const otherTab = new BroadcastChannel('log-out');
  const heard = vi.fn();
  otherTab.addEventListener('message', heard);
  tokens.clear('itself');
  tokens.session = ada;
  // A timeout clears the tokens before the member logs out.
  tokens.clear();
  // The token is gone by now, yet the message still names 'ada', so the member has to be
  // remembered past a timeout.
  tokens.clear('member');
  await vi.waitFor(() => expect(heard).toHaveBeenCalled());
  expect(heard.mock.calls.map(([{ data }]) => data)).toEqual(['ada']);

  otherTab.postMessage(null);
  // Messages arrive asynchronously, so this session is already set when the one above is heard.
  tokens.session = ada;
  await vi.waitFor(() => expect(ended.mock.calls).toEqual([['member']]));
  expect(stored()).toEqual([null, null]);
  otherTab.close();
});

it.each([
  ['the same member', ada, 'ada', true],
  ['somebody else', ada, 'bob', false],
  ['nobody knows whom', ada, undefined, true],
  ['somebody, where nobody knows whose session this is', nameless, 'ada', true],
])('hears of a log-out of %s', async (_, own, member, ends) => {
  const { ended } = signIn(own);
  const otherTab = new BroadcastChannel('log-out');
  otherTab.postMessage(member);
  // A fixed wait, since the case in which nothing happens gives `waitFor` nothing to wait for.
  await new Promise(done => setTimeout(done, 50));
  expect(ended).toHaveBeenCalledTimes(ends ? 1 : 0);
  otherTab.close();
});

it.each([
  ['has timed out, and whose page still shows their data,', undefined, ['other']],
  ['is over', 'itself', undefined],
] as const)('another member who signs in elsewhere, after a session that %s', (_, by, ends) => {
  const { tokens, ended } = signIn();
  tokens.clear(by);
  elsewhere(renewed, 'ada 2');
  expect(ended).not.toHaveBeenCalled();
  elsewhere(bob, 'bob 1');
  // `lastCall` is undefined if there was no call, as after 'itself', when the tab no longer holds
  // on to the member.
  expect(ended.mock.lastCall).toEqual(ends);
  expect(stored()).toEqual([bob, 'bob 1']);
});

it('begins signed out, whatever was stored before', () => {
  elsewhere(bob, 'bob 1');
  expect(TestBed.inject(SessionTokens).session).toBeNull();
  expect(stored()).toEqual([null, null]);
});
