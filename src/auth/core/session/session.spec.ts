import { HttpClient } from '@angular/common/http';
import { createNgModule, Injector, NgModule } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { BehaviorSubject, type Observable } from 'rxjs';
import { jwt, signInLibrary } from '~/testing/sign-in';
import { outdated$ } from '~/util';
import {
  AuthenticationActions,
  AuthenticationFacade,
  AuthFacade,
  AuthModule,
  DEFAULT_AUTH_CONFIG,
  DEFAULT_AUTH_LABELS,
  LabelService,
  mergeAuthConfig,
  MfaActions,
  MODAL_SERVICE,
  OssoActions,
  type ProvidedAuthConfig,
  SessionTokens,
  SUPPORT_EMAIL_SERVICE,
} from '../index';
import { PAGE_LOCATION } from './page-location';

const REFRESH = '/osso/token/refresh';
const tokens = () => [localStorage.getItem('auth_token'), localStorage.getItem('refresh_token')];

function setUp(change: ProvidedAuthConfig = { mfa: { bypassMfa: true } }, providers: Parameters<typeof signInLibrary>[1] = []) {
  const library = signInLibrary(change, providers);
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
  const facade = TestBed.inject(AuthFacade);
  const state: { fully?: boolean } = {};
  facade.fullyAuthenticated$.subscribe(value => (state.fully = value));
  return { ...library, navigate, facade, state };
}

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  TestBed.resetTestingModule();
  vi.useRealTimers();
});

describe('the configuration', () => {
  it('keeps every default that the host leaves out, and takes an empty text for a value', () => {
    expect(mergeAuthConfig(DEFAULT_AUTH_CONFIG, {})).toEqual(DEFAULT_AUTH_CONFIG);

    const provided: ProvidedAuthConfig = { common: { loginRoute: '', logoutRoute: undefined, apiUrl: 'x' }, osso: { rpid: 'r' } };
    const merged = mergeAuthConfig(DEFAULT_AUTH_CONFIG, provided);
    expect(merged.common).toEqual({ ...DEFAULT_AUTH_CONFIG.common, loginRoute: '', apiUrl: 'x' });
    expect(merged.osso.rpid).toBe('r');
    expect(DEFAULT_AUTH_CONFIG.common.loginRoute).toBe('/');
  });
});

describe('a session', () => {
  it('renews its token on a timer whatever the member does, and ends after inactivity all the same', () => {
    const { facade, answer, http, navigate, newTypes, state } = setUp();
    facade.successfulLogin({ token: 'one', refreshToken: 'refresh' });
    expect(state.fully).toBe(true);
    expect(navigate.mock.calls).toEqual([[['/page/dashboard'], { replaceUrl: true }]]);

    for (let minutes = 2; minutes < 20; minutes += 2) {
      vi.advanceTimersByTime(119_000);
      http.expectNone(({ url }) => url.endsWith(REFRESH));
      vi.advanceTimersByTime(1000);
      expect(answer(REFRESH, {}, { headers: { authentication: `token ${minutes}` } }).body).toEqual({ token: 'refresh' });
      expect(tokens()).toEqual([`token ${minutes}`, 'refresh']);
    }
    newTypes();
    vi.advanceTimersByTime(120_000);
    expect(newTypes()).toContain(AuthenticationActions.sessionTimeoutCustomLogout.type);
    expect(tokens()).toEqual([null, null]);
    expect(state.fully).toBe(false);
    expect(navigate).toHaveBeenCalledTimes(1);

    vi.advanceTimersByTime(3_600_000);
    expect(newTypes()).toEqual([]);
  });

  it('lasts as long as an update of the period says, from the next restart on', () => {
    const { facade, newTypes } = setUp();
    facade.successfulLogin({ token: 'one', refreshToken: 'refresh' });
    facade.setRefreshTokenTime(30);
    vi.advanceTimersByTime(60_000);
    expect(newTypes()).not.toContain(AuthenticationActions.sessionTimeout.type);
    facade.resetSessionTimeout();
    vi.advanceTimersByTime(30_000);
    expect(newTypes()).toContain(AuthenticationActions.sessionTimeout.type);
  });

  it.each<[string, ProvidedAuthConfig, (store: ReturnType<typeof setUp>) => void, string | undefined, string[]]>([
    ['the member', {}, ({ facade }) => facade.logout(), '/', ['[Authentication] Log out finish']],
    ['the member, elsewhere', {}, ({ facade }) => facade.logout('/bye'), '/bye', ['[Authentication] Log out finish']],
    ['a lockout', {}, () => TestBed.inject(AuthenticationFacade).mfaForcedLogout('/locked'), '/locked', []],
    [
      'inactivity',
      { common: { customSessionTimeoutLogout: false } },
      ({ store }) => store.dispatch(AuthenticationActions.sessionTimeout()),
      '/',
      ['[Authentication] Session Timeout log out', '[Authentication] Failure Notification'],
    ],
    [
      'inactivity, in a host that does the rest',
      {},
      ({ store }) => store.dispatch(AuthenticationActions.sessionTimeout()),
      undefined,
      ['[Authentication] Session Timeout custom logout'],
    ],
    [
      'single logout',
      {},
      ({ facade, answer }) => {
        facade.singleLogout();
        answer('/osso/logout', { requestUrl: 'https://idp.example/bye' });
      },
      undefined,
      ['[Authentication] Session Timeout timer reset', '[Authentication] Single Logout Success'],
    ],
  ])('ended by %s leaves no token, timer or access', (how, config, end, route, follow) => {
    const page = { href: '' };
    const session = setUp({ ...config, mfa: { bypassMfa: true } }, [{ provide: PAGE_LOCATION, useValue: page }]);
    session.facade.successfulLogin({ token: 'one', refreshToken: 'refresh' });
    session.navigate.mockClear();
    session.newTypes();

    end(session);
    expect(tokens()).toEqual([null, null]);
    expect(session.state.fully).toBe(false);
    expect(session.navigate.mock.calls.map(([commands]) => commands)).toEqual(route === undefined ? [] : [[route]]);
    expect(session.newTypes().slice(1)).toEqual(follow);
    expect(page.href).toBe(how === 'single logout' ? 'https://idp.example/bye' : '');
    vi.advanceTimersByTime(3_600_000);
    expect(session.newTypes()).toEqual([]);
  });

  it.each([
    ['refused', 400, ['[Authentication] Refresh Token Failed', '[Authentication] Log out']],
    ['unauthorised', 401, ['[Authentication] Log out']],
  ])('ends once when its renewal is %s', (_, status, types) => {
    const { facade, answer, newTypes } = setUp();
    facade.successfulLogin({ token: 'one', refreshToken: 'refresh' });
    vi.advanceTimersByTime(120_000);
    newTypes();
    answer(REFRESH, {}, { status });
    expect(newTypes()).toEqual([...types, '[Authentication] Log out finish']);
    expect(tokens()).toEqual([null, null]);
  });

  it.each([
    ['goes on', 200, 'two', false],
    ['ends, where the back end says so,', 401, null, true],
  ])('%s when the network is back after a renewal that nobody has answered', (_, status, token, ends) => {
    const { facade, answer, http, newTypes } = setUp();
    facade.successfulLogin({ token: 'one', refreshToken: 'refresh' });
    vi.advanceTimersByTime(120_000);
    newTypes();
    answer(REFRESH, {}, { status: 503 });
    vi.advanceTimersByTime(600_000);
    http.verify();
    expect(tokens()).toEqual(['one', 'refresh']);
    dispatchEvent(new Event('online'));
    answer(REFRESH, {}, { status, headers: { authentication: 'two' } });
    expect(tokens()[0]).toBe(token);
    expect(newTypes().includes('[Authentication] Log out')).toBe(ends);
  });

  it.each(['OK', '<!doctype html><h1>Sign in to this network</h1>'])('outlasts the answer "%s" to its renewal', text => {
    const { facade, http, newTypes } = setUp();
    facade.successfulLogin({ token: 'one', refreshToken: 'refresh' });
    for (const _ of [1, 2]) {
      vi.advanceTimersByTime(120_000);
      const unreadable = Object.assign(new ProgressEvent('parse'), { text });
      http.expectOne(({ url }) => url.endsWith(REFRESH)).error(unreadable, { status: 200, statusText: 'OK' });
    }
    expect(newTypes()).not.toContain('[Authentication] Log out');
    expect(tokens()).toEqual(['one', 'refresh']);
  });

  it('is not brought back by a renewal that was under way at its end', () => {
    const { facade, http } = setUp();
    facade.successfulLogin({ token: 'one', refreshToken: 'refresh' });
    vi.advanceTimersByTime(120_000);
    const renewal = http.expectOne(({ url }) => url.endsWith(REFRESH));
    facade.logout();
    expect(renewal.cancelled).toBe(true);
  });

  it('never keeps an absent token as a text', () => {
    const { facade } = setUp();
    facade.successfulLogin({ token: 'one' });
    expect(tokens()).toEqual(['one', null]);
  });

  it.each([
    { minutes: 19, types: [] },
    { minutes: 21, types: ['[Authentication] Session Timeout timer expired', '[Authentication] Session Timeout custom logout'] },
  ])('counts $minutes minutes in which the phone slept, and its timers with it', ({ minutes, types }) => {
    const { facade, newTypes } = setUp();
    facade.successfulLogin({ token: 'one', refreshToken: 'refresh', isFederatedOrWhitelisted: false });
    newTypes();
    vi.setSystemTime(Date.now() + minutes * 60_000);
    document.dispatchEvent(new Event('visibilitychange'));
    expect(newTypes().filter(type => type.includes('Timeout'))).toEqual(types);
  });

  it.each([
    ['is on screen again', () => document.dispatchEvent(new Event('visibilitychange'))],
    ['is online again', () => dispatchEvent(new Event('online'))],
  ])('ends after a long sleep before a page loads its data anew, as soon as the app %s', (_, wake) => {
    const { facade, http } = setUp();
    const address = 'https://back.example/api/doses';
    const page = outdated$.subscribe(() => TestBed.inject(HttpClient).get(address, { withCredentials: true }).subscribe());
    facade.successfulLogin({ token: 'one', refreshToken: 'refresh' });
    vi.setSystemTime(Date.now() + 25 * 60_000);
    wake();
    page.unsubscribe();
    expect(tokens()).toEqual([null, null]);
    expect(http.expectOne(address).request.headers.has('Authorization')).toBe(false);
  });

  it('warns before it times out, and goes on when the member says so', () => {
    const close = vi.fn();
    const seconds: (number | null)[] = [];
    const openSessionTimeoutModal = vi.fn((_: unknown, timer: Observable<number | null>) => {
      timer.subscribe(left => seconds.push(left));
      return { close };
    });
    const { facade, newTypes } = setUp({ common: { sessionTimeoutWarningTime: 60 }, mfa: { bypassMfa: true } }, [
      { provide: MODAL_SERVICE, useValue: { openSessionTimeoutModal } },
    ]);
    facade.successfulLogin({ token: 'one', refreshToken: 'refresh', isFederatedOrWhitelisted: false });
    vi.advanceTimersByTime(1_139_000);
    expect(openSessionTimeoutModal).not.toHaveBeenCalled();
    vi.advanceTimersByTime(3000);
    expect(seconds).toEqual([60, 59, 58]);

    facade.resetSessionTimeout();
    expect(close).toHaveBeenCalledOnce();
    vi.advanceTimersByTime(1_199_000);
    expect(openSessionTimeoutModal).toHaveBeenCalledTimes(2);
    expect(seconds.at(-1)).toBe(1);
    newTypes();
    vi.advanceTimersByTime(1000);
    expect(newTypes()).toContain('[Authentication] Session Timeout custom logout');
    expect(close).toHaveBeenCalledTimes(2);
  });
});

describe('a session check', () => {
  it.each<[string, string | null, ProvidedAuthConfig, string[]]>([
    ['nobody', null, {}, ['[Authentication] Check Session Failed']],
    ['an unreadable token', 'nonsense', {}, ['[Authentication] Check Session Failed']],
    [
      'a member',
      jwt(),
      {},
      [
        '[MFA] Load User Info',
        '[MFA] Load System Info',
        '[Authentication] Check Session Success',
        '[Authentication] Check Session Finished',
        '[Authentication] Refresh Token',
        '[Authentication] Session Timeout timer reset',
      ],
    ],
    [
      'a federated member',
      jwt({ isFederated: true }),
      {},
      ['[Authentication] Check Session Success', '[Authentication] Check Session Finished', '[Authentication] Refresh Token'],
    ],
    [
      'a federated member who needs a code as well',
      jwt({ isFederated: true }),
      { mfa: { enableMfaForFederatedUsers: true } },
      [
        '[MFA] Load User Info',
        '[MFA] Load System Info',
        '[Authentication] Check Session Success',
        '[Authentication] Check Session Finished',
        '[Authentication] Refresh Token',
        '[Authentication] Session Timeout timer reset',
      ],
    ],
  ])('of %s', (_, token, config, types) => {
    const { facade, newTypes, navigate, store, state } = setUp(config);
    TestBed.inject(SessionTokens).session = token;
    newTypes();
    facade.checkSession();
    expect(newTypes().slice(1)).toEqual(types);
    store.dispatch(MfaActions.mfaAuthSuccessDone());
    expect(newTypes()).toEqual(['[MFA] Mfa Auth Success Done', '[Utility] no action']);
    expect(state.fully).toBe(types.length > 1);
    expect(navigate).not.toHaveBeenCalled();
  });
});

it('signs a member in by other means without tokens, timers or codes, until they sign out', () => {
  const { store, facade, navigate, newTypes } = setUp({});
  newTypes();
  store.dispatch(OssoActions.bypassLogin('token'));
  expect(newTypes()).toEqual(['[OSSO] Bypass Login', '[Authentication] Login Success', 'NOOP']);
  expect(navigate).toHaveBeenCalledWith(['/page/dashboard'], { replaceUrl: true });

  facade.logout();
  newTypes();
  facade.successfulLogin({ token: 'one', refreshToken: 'refresh' });
  expect(newTypes()).toContain('[MFA] Load User Info');
});

it('runs once, though a lazy module imports it again', () => {
  const { facade, http, newTypes, answer } = setUp();
  newTypes();
  @NgModule({ imports: [AuthModule] })
  class LoginPageModule {}
  const lazy = createNgModule(LoginPageModule, TestBed.inject(Injector)).injector;
  expect(lazy.get(AuthFacade)).toBe(facade);
  expect(newTypes().filter(type => !type.startsWith('@ngrx'))).toEqual([]);

  facade.successfulLogin({ token: 'one', refreshToken: 'refresh' });
  expect(newTypes().filter(type => type === '[Authentication] Login Successfully Finished')).toHaveLength(1);
  vi.advanceTimersByTime(120_000);
  answer(REFRESH, {});
  http.verify();
});

describe('the texts', () => {
  it('fall back to the defaults at each update, save for the keys that it names', () => {
    const { facade } = setUp();
    const labels: Record<string, string> = {};
    TestBed.inject(LabelService)
      .getLabels('LOGIN')
      .subscribe(group => Object.assign(labels, group));
    facade.updateLabels({ LOGIN: { FORGOT_PASSWORD_LINK: 'Lost it?' }, OTHER: { NEW: 'new' } });
    expect(labels).toEqual({
      ...DEFAULT_AUTH_LABELS.COMMON_LABELS,
      ...DEFAULT_AUTH_LABELS.LOGIN,
      FORGOT_PASSWORD_LINK: 'Lost it?',
    });
    facade.updateLabels({ LOGIN: { REGISTRATION_LINK: 'Join' } });
    expect(labels).toMatchObject({ FORGOT_PASSWORD_LINK: 'Forgot Password', REGISTRATION_LINK: 'Join' });
    facade.revertLabelsToDefault();
    expect(labels).toEqual({ ...DEFAULT_AUTH_LABELS.COMMON_LABELS, ...DEFAULT_AUTH_LABELS.LOGIN });
  });

  it('name the address for help, from the host or else from the configuration', () => {
    const mfaSupportEmail$ = new BehaviorSubject<string | undefined>(undefined);
    const { facade } = setUp({ osso: { ossoSupportEmail: 'signin@ostrel.example' } }, [
      { provide: SUPPORT_EMAIL_SERVICE, useValue: { mfaSupportEmail$ } },
    ]);
    const labels = TestBed.inject(LabelService);
    mfaSupportEmail$.next('help@acme.example');
    expect(labels._mfaSupportLabel$.value).toBe('Need Help? Contact help@acme.example');
    expect(labels._ossoSupportLabel$.value).toBe('Need Help? Contact signin@ostrel.example');
    facade.updateLabels({ COMMON_LABELS: { CONTACT_SUPPORT_LINK: '{support_email} or {support_email}' } });
    expect(labels._mfaSupportLabel$.value).toBe('help@acme.example or help@acme.example');
  });
});
