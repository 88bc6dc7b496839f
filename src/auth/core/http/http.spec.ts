import { Location } from '@angular/common';
import { HttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Router, type UrlTree } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { firstValueFrom, type Observable } from 'rxjs';
import { jwt, signInLibrary } from '~/testing/sign-in';
import {
  AuthenticationActions,
  AuthFacade,
  AuthGuard,
  AuthLoginVerifyComponent,
  LoginPageGuard,
  MfaActions,
  MfaPagesGuard,
  type ProvidedAuthConfig,
  SessionTokens,
} from '../index';

interface Guard {
  canActivate(): Observable<boolean | UrlTree>;
}

const API = 'https://back.example/api';
const RESET = '[Authentication] Session Timeout timer reset';

function setUp(config?: ProvidedAuthConfig) {
  const library = signInLibrary(config);
  const client = TestBed.inject(HttpClient);
  const ask = (url: string, withCredentials = true) => {
    const seen: unknown[] = [];
    client.get(url, { withCredentials }).subscribe({
      next: () => seen.push('answer'),
      error: ({ status }) => seen.push(status),
      complete: () => seen.push('end'),
    });
    return { seen, request: library.http.expectOne(url) };
  };
  return { ...library, ask };
}

describe('a request', () => {
  it.each([
    ['the back end', `${API}/x`, true, 'Bearer session', null],
    ['the back end, before a sign-in', `${API}/x`, false, null, 'email'],
    ['anybody else', 'https://maps.example/x', true, null, null],
    ['anybody else, before a sign-in', 'https://maps.example/x', false, null, null],
    ['a look-alike of the back end', 'https://back.example.evil.example/api/x', true, null, null],
    ['a file of the app', '/assets/x.json', true, null, null],
  ])('to %s carries no token that is not meant for it', (_, url, withCredentials, authorization, emailToken) => {
    const { ask } = setUp();
    TestBed.inject(SessionTokens).session = 'Bearer session';
    localStorage.setItem('email_token', 'email');
    const { headers } = ask(url, withCredentials).request.request;
    expect(headers.get('x-kvr-app-id')).toBe('tallivo-care');
    expect([headers.get('Authorization'), headers.get('Email-Token')]).toEqual([authorization, emailToken]);
  });

  it('to a back end on the app’s own origin carries the token by a relative address too', () => {
    const { ask } = setUp({ common: { apiUrl: `${globalThis.location.origin}/api` } });
    TestBed.inject(SessionTokens).session = 'session';
    expect(ask('/api/x').request.request.headers.get('Authorization')).toBe('Bearer session');
  });

  it.each([
    ['the back end', `${API}/x`, 'renewed'],
    ['anybody else', 'https://maps.example/x', 'session'],
  ])('takes a renewed token from %s or leaves it', (_, url, token) => {
    const { ask } = setUp();
    TestBed.inject(SessionTokens).session = 'session';
    ask(url, false).request.flush({}, { headers: { authentication: 'renewed' } });
    expect(localStorage.getItem('auth_token')).toBe(token);
  });

  it('takes no token for a session that ended meanwhile', () => {
    const { ask } = setUp();
    TestBed.inject(SessionTokens).session = 'session';
    const { request } = ask(`${API}/x`);
    TestBed.inject(AuthFacade).logout();
    request.flush({}, { headers: { authentication: 'renewed' } });
    expect(localStorage.getItem('auth_token')).toBeNull();
  });

  it.each([
    ['ada', 'bob', 200],
    ['ada', 'bob', 401],
    ['ada', 'nobody', 401],
    ['nobody', 'bob', 200],
    ['nobody', 'bob', 401],
  ])('sent for %s leaves %s alone, who is signed in when its answer comes: %s', (former, next, status) => {
    const { ask, newTypes } = setUp({ mfa: { bypassMfa: true } });
    const facade = TestBed.inject(AuthFacade);
    const signIn = (who: string) => who !== 'nobody' && facade.successfulLogin({ token: who, refreshToken: 'refresh' });
    signIn(former);
    const { request } = ask(`${API}/logo`);
    if (former !== 'nobody') facade.logout();
    signIn(next);
    newTypes();
    request.flush({}, { status, statusText: 'answered', headers: { authentication: 'renewed' } });
    expect(localStorage.getItem('auth_token') ?? 'nobody').toBe(next);
    expect(newTypes()).toEqual([]);
  });

  it('counts for its session, though another answer has renewed the token meanwhile', () => {
    const { ask } = setUp({ mfa: { bypassMfa: true } });
    TestBed.inject(AuthFacade).successfulLogin({ token: 'one', refreshToken: 'refresh' });
    const requests = ['a', 'b', 'c'].map(path => ask(`${API}/${path}`).request);
    for (const token of ['two', 'three']) {
      requests.shift()!.flush({}, { headers: { authentication: token } });
      expect(localStorage.getItem('auth_token')).toBe(token);
    }
    requests[0].flush({}, { status: 401, statusText: 'Unauthorized' });
    expect(localStorage.getItem('auth_token')).toBeNull();
  });

  it.each<[string, string, boolean, ProvidedAuthConfig, boolean]>([
    ['of a member', `${API}/x`, false, {}, true],
    ['for a new token', `${API}/osso/token/refresh`, false, {}, false],
    ['of a federated member', `${API}/x`, true, {}, false],
    ['of a federated member who times out as well', `${API}/x`, true, { common: { enableAllUserSessionTimeout: true } }, true],
    ['without timeouts', `${API}/x`, false, { common: { disableSessionTimeout: true } }, false],
  ])('%s counts as a sign of life or not', (_, url, isFederatedOrWhitelisted, config, counts) => {
    const { ask, newTypes } = setUp(config);
    ask('/before-sign-in');
    expect(newTypes()).not.toContain(RESET);
    TestBed.inject(AuthFacade).successfulLogin({ token: 'one', refreshToken: 'refresh', isFederatedOrWhitelisted });
    newTypes();
    ask(url);
    expect(newTypes()).toEqual(counts ? [RESET] : []);
  });

  it('refused for want of a session ends without a word, and signs out once the session is settled', () => {
    const { ask, newTypes, store } = setUp();
    newTypes();
    const unsettled = ask(`${API}/x`);
    unsettled.request.flush({}, { status: 401, statusText: 'Unauthorized' });
    expect(newTypes()).toEqual([]);

    store.dispatch(AuthenticationActions.checkSessionFailed('Unauthenticated'));
    newTypes();
    const settled = ask(`${API}/x`);
    settled.request.flush({}, { status: 401, statusText: 'Unauthorized' });
    expect(newTypes()).toEqual(['[Authentication] Log out', '[Authentication] Log out finish']);
    expect([unsettled.seen, settled.seen]).toEqual([['end'], ['end']]);

    const broken = ask(`${API}/x`);
    broken.request.flush({}, { status: 500, statusText: 'Broken' });
    expect(broken.seen).toEqual([500]);
  });
});

describe('a guard', () => {
  const OPEN = true;
  it.each([
    ['nobody', [], ['/', OPEN, OPEN]],
    ['a member without a code yet', ['signed in'], [OPEN, OPEN, OPEN]],
    ['a member after the code', ['signed in', 'code'], [OPEN, '/page/dashboard', '/page/dashboard']],
  ])('leads %s where they belong', async (_, steps, expected) => {
    const { store, answer } = setUp();
    if (steps.includes('signed in')) {
      TestBed.inject(AuthFacade).successfulLogin({ token: jwt(), refreshToken: 'refresh' });
      answer('/mfa/system-info', {});
    }
    if (steps.includes('code')) store.dispatch(MfaActions.mfaAuthSuccessDone());

    const decide = async (guard: Guard) => {
      const decision = await firstValueFrom(guard.canActivate());
      return decision === true || decision.toString();
    };
    const guards = [AuthGuard, MfaPagesGuard, LoginPageGuard].map(guard => TestBed.inject<Guard>(guard));
    expect(await Promise.all(guards.map(decide))).toEqual(expected);
  });

  it('has a session checked whose tokens are still there, and sends a member with only one of them away', async () => {
    const { newTypes } = setUp();
    const guard = TestBed.inject(AuthGuard);
    TestBed.inject(SessionTokens).session = jwt();
    expect(String(await firstValueFrom(guard.canActivate()))).toBe('/');
    TestBed.inject(SessionTokens).refresh = 'refresh';
    newTypes();
    expect(await firstValueFrom(guard.canActivate())).toBe(true);
    expect(newTypes()[0]).toBe('[Authentication] Check Session');
  });
});

describe('the landing of a web sign-in', () => {
  const land = async (address: string) => {
    const library = signInLibrary();
    TestBed.inject(Router).resetConfig([
      { path: '', pathMatch: 'full', children: [] },
      { path: 'login-verify', component: AuthLoginVerifyComponent },
    ]);
    localStorage.setItem('email_token', 'email');
    await RouterTestingHarness.create(address);
    const signIn = library.actions.find(({ type }) => type === '[Authentication] Login Success');
    return { ...library, signIn: signIn?.payload };
  };

  it.each([
    ['a cookie before the address', `auth_token=${jwt({ sub: 'cookie' })}`, jwt({ sub: 'cookie' })],
    ['the address', undefined, jwt({ sub: 'address' })],
  ])('takes the tokens from %s and leaves neither behind', async (_, cookie, token) => {
    if (cookie) document.cookie = `${cookie};path=/`;
    const { signIn } = await land(`/login-verify?token=${jwt({ sub: 'address' })}&refreshToken=refresh`);
    expect(signIn).toEqual({ token, refreshToken: 'refresh', isFederatedOrWhitelisted: false });
    expect(document.cookie).not.toContain('auth_token');
    expect(localStorage.getItem('email_token')).toBeNull();
    expect(TestBed.inject(Location).path()).not.toContain('token');
  });

  it.each([
    ['VERIFIED', '/mfa/analyze'],
    ['NOTENROLLED', '/mfa/create-user'],
    ['LOCKOUT', '/mfa/create-support-incident'],
  ])('leads to the login page when the second factor fails before it has a screen: %s, %s', async (status, failing) => {
    const { answer } = await land(`/login-verify?token=${jwt()}&refreshToken=refresh`);
    answer('/mfa/user-info', { status });
    expect(TestBed.inject(Router).url).toContain('/login-verify');
    answer(failing, { message: 'ServerError' }, { status: 500 });
    await vi.waitFor(() => expect(TestBed.inject(Router).url).toBe('/'));
  });

  it.each(['/login-verify', '/login-verify?token=nonsense&refreshToken=refresh'])(
    'signs nobody in from %s, and leads to the login page',
    async address => {
      const { signIn } = await land(address);
      expect(signIn).toBeUndefined();
      expect(localStorage.getItem('email_token')).toBeNull();
      await vi.waitFor(() => expect(TestBed.inject(Router).url).toBe('/'));
    },
  );
});
