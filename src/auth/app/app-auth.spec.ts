import { HttpClient, type HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { Actions, ofType } from '@ngrx/effects';
import { firstValueFrom, throwError } from 'rxjs';
import { AuthenticationActions, AuthFacade, LabelService, LoginFacade, MfaActions, OssoActions } from '~/auth/core';
import { BiometricErrorCode, Phone } from '~/device';
import { ConfigurationActions, DimensionsActions, I18nActions, PersonProfileActions, SessionActions } from '~/mobile-platform';
import { MAINTENANCE_ERROR } from '~/util';
import { API, launch, TOKEN } from '~/testing/app-sign-in';
import { jwt } from '~/testing/sign-in';
import {
  AUTH_CONFIG_LOOKUP,
  AuthCapability,
  AuthenticationConfigService,
  AuthPackageLabelsService,
  biometricErrorKey,
  AuthPackageLabelKey,
  BlackListService,
  CredentialStoreService,
  SupportEmailService,
} from './index';

const OSSO = { type: 'osso' };
const SSO = { type: 'sso', sso: { loginUrl: 'https://acme.example/login' } };

const profile = (status: string, variation = 'US:ACME') => ({
  _id: '1',
  email: 'ada@demo.example',
  variation,
  status,
  metadata: {},
});

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

describe('a launch', () => {
  it('begins signed out, and leaves the address alone that the app was opened with', async () => {
    const navigate = vi.spyOn(Router.prototype, 'navigate');
    const { auth, router, configure } = launch({ auth_token: TOKEN });
    expect(auth.authenticatorType).toBe('osso');
    expect([auth.isLoggedIn(), auth.hasRegistered, auth.hasLoggedIn]).toEqual([false, false, false]);
    expect(localStorage.getItem('auth_token')).toBeNull();
    expect(navigate).not.toHaveBeenCalled();

    await router.navigateByUrl('/osso/reset-password-verify');
    configure(OSSO);
    await vi.waitFor(() => expect(router.url).toBe('/'));
  });

  it.each([
    ['nothing', undefined, 'osso', 0],
    ['nonsense', '{', 'osso', 0],
    ['a company’s own sign-in', JSON.stringify(SSO), 'sso', 1],
    ['a sign-in of another kind', '{"type":"saml"}', undefined, 0],
    ['a company without a sign-in page', '{"type":"sso","sso":{"lookupProxy":1}}', undefined, 0],
  ])('with %s remembered', async (_, config, type, windows) => {
    const { auth, browser, toasts, speak } = launch(config ? { 'mp#auth-config': config } : {});
    expect(auth.authenticatorType).toBe(type);
    expect(browser.windows).toHaveLength(windows);
    expect(toasts).toEqual([]);
    await speak();
    expect(toasts).toEqual(type ? [] : ['Something went wrong.']);
    expect(auth.isSupported(AuthCapability.userRegistration)).toBe(type === 'osso');
    expect(auth.isSupported(AuthCapability.userRegistration, OSSO)).toBe(true);
  });
});

it('takes up the usual sign-in where that of the company is none that it knows', () => {
  const { auth } = launch({ 'mp#auth-config': '{"type":"saml"}' });
  auth.login();
  expect(auth.authenticatorType).toBe('osso');
});

describe('a full sign-in', () => {
  it.each([
    ['onboarding', 200, true],
    ['onboarded', 500, false],
  ])('of a member who is %s brings their data up to date', async (status, sync, updates) => {
    const { signIn, answer, actions, http, auth } = launch();
    signIn();
    await vi.advanceTimersByTimeAsync(0);
    actions.length = 0;
    expect(answer('/proxy/profile/sync/kf', {}, sync).method).toBe('PATCH');
    expect(auth.hasLoggedIn).toBe(true);
    expect(actions).toEqual(
      expect.arrayContaining(['[PersonProfileService] Load current', '[Plugins] Load status', '[Content-Page] Reload']),
    );
    answer('/person-profile/current', profile(status));
    const updated = http.match(({ url }) => url.endsWith('/update/status')).map(({ request }) => request.body);
    expect(updated).toEqual(updates ? [{ status: 'onboarded' }] : []);
  });

  it('opens the members’ pages, which wait for the code until then', async () => {
    const { router, store, auth } = launch();
    await router.navigateByUrl('/tasks/list');
    expect(router.url).toBe('/');

    TestBed.inject(AuthFacade).successfulLogin({ token: TOKEN, refreshToken: 'refresh' });
    const opened = router.navigateByUrl('/tasks/list');
    await vi.advanceTimersByTimeAsync(5000);
    expect(router.url).toBe('/');
    vi.spyOn(Router.prototype, 'navigate').mockResolvedValue(true);
    store.dispatch(MfaActions.mfaAuthSuccessDone());
    await opened;
    expect(router.url).toBe('/tasks/list');
    expect(auth.fullyAuthenticated$.value).toBe(true);
  });
});

it('takes the loader down for a lockout', () => {
  const { answer, hide } = launch();
  TestBed.inject(AuthFacade).successfulLogin({ token: TOKEN, refreshToken: 'refresh' });
  answer('/mfa/user-info', { status: 'LOCKOUT' });
  expect(hide).not.toHaveBeenCalled();
  answer('/mfa/create-support-incident', { incidentId: 'INC-1' });
  expect(hide).toHaveBeenCalled();
});

describe('the end of a session', () => {
  it.each<[string, boolean, (app: ReturnType<typeof launch>) => unknown]>([
    ['their log-out', true, ({ auth }) => auth.logout()],
    ['their log-out in another tab', true, () => new BroadcastChannel('log-out').postMessage(null)],
    [
      'a timeout',
      false,
      ({ store, router }) => {
        store.dispatch(AuthenticationActions.sessionTimeout());
        return router.navigateByUrl('/tasks/list');
      },
    ],
    ['a refused renewal', false, ({ store }) => store.dispatch(AuthenticationActions.refreshTokenFailed({}))],
    ['another member’s sign-in', false, ({ signIn }) => signIn()],
  ])('by %s leaves nothing of the member behind, and says once whether they asked for it', async (how, byMember, end) => {
    const app = launch();
    const ends: unknown[] = [];
    TestBed.inject(Actions)
      .pipe(ofType(SessionActions.signedOut))
      .subscribe(({ byMember }) => ends.push(byMember));
    app.signIn();
    app.store.dispatch(PersonProfileActions.loadCurrentSuccess({ data: profile('onboarded') as never }));
    expect(ends).toEqual([]);
    app.hide.mockClear();
    await end(app);
    await vi.waitFor(() => expect(ends).toEqual([byMember]));
    expect(await firstValueFrom(app.auth.currentUser$)).toBeUndefined();
    expect(app.hide).toHaveBeenCalled();
    if (how.includes('sign-in')) return;
    expect([localStorage.getItem('auth_token'), localStorage.getItem('refresh_token')]).toEqual([null, null]);
    await vi.waitFor(() => expect(app.router.url).toBe('/'));
  });

  it('comes at once, with a word, where the device’s clock runs ahead of a fresh token', async () => {
    const { auth, toasts, speak } = launch();
    const token = jwt({ sub: 'ada', exp: Date.now() / 1000 - 1 });
    TestBed.inject(AuthFacade).successfulLogin({ token, refreshToken: 'refresh' });
    expect(auth.loggedIn$.value).toBe(false);
    await speak();
    expect(toasts).toEqual(['[MISSING] device-time']);
  });

  it('by timeout keeps the screen until the member goes on', async () => {
    const { signIn, store, auth, router } = launch();
    signIn();
    store.dispatch(PersonProfileActions.loadCurrentSuccess({ data: profile('onboarded') as never }));
    store.dispatch(AuthenticationActions.sessionTimeout());
    expect(await firstValueFrom(auth.currentUser$)).toBeDefined();
    await router.navigateByUrl('/tasks/list');
    expect(router.url).toBe('/');
    expect(await firstValueFrom(auth.currentUser$)).toBeUndefined();
  });
});

it.each([
  ['the usual way', {}],
  ['on the company’s own page', { 'mp#auth-config': JSON.stringify(SSO) }],
])(
  'ends the session of a member who has signed in %s when somebody else does in another tab, and says so',
  async (_, storage) => {
    const { auth, signIn, browser, toasts, router, speak } = launch(storage);
    await speak();
    if (browser.windows.length) {
      browser.lastWindow.answer = { jwt: TOKEN, error: '' };
      browser.lastWindow.emit('loadstop');
    } else {
      signIn();
    }
    await vi.waitFor(() => expect(auth.fullyAuthenticated$.value).toBe(true));
    const opened = browser.windows.length;
    const bob = jwt({ sub: 'bob' });
    localStorage.setItem('auth_token', bob);
    dispatchEvent(new StorageEvent('storage'));
    await vi.waitFor(() => expect(router.url).toBe('/'));
    expect(auth.fullyAuthenticated$.value).toBe(false);
    expect(toasts).toEqual(['[MISSING] signed-in-elsewhere']);
    expect(localStorage.getItem('auth_token')).toBe(bob);
    // The company's own sign-in must not begin again, since it would sign the new member out.
    await vi.advanceTimersByTimeAsync(100);
    expect(browser.windows).toHaveLength(opened);
  },
);

describe('the company’s own sign-in page', () => {
  const start = () => launch({ 'mp#auth-config': JSON.stringify(SSO) });
  const soon = (seconds: number) => jwt({ exp: Date.now() / 1000 + seconds });

  it('opens once, signs the member in and leads them to the dashboard', async () => {
    const { auth, browser, answer, router } = start();
    auth.login();
    expect(browser.windows.map(({ address }) => address)).toEqual(['https://acme.example/login']);
    browser.lastWindow.answer = { jwt: TOKEN, error: '' };
    browser.lastWindow.emit('loadstop');
    await vi.waitFor(() => expect(browser.lastWindow.closed).toBe(true));
    expect(auth.getToken()).toBe(TOKEN);
    expect(auth.fullyAuthenticated$.value).toBe(true);
    await vi.advanceTimersByTimeAsync(0);
    answer('/proxy/profile/sync/kf', {});
    await vi.waitFor(() => expect(router.url).toBe('/page/dashboard'));
  });

  it.each([
    ['refuses', { jwt: '', error: 'No such member' }],
    ['says nothing', undefined],
    ['cannot be asked', new Error('closed')],
  ])('that %s signs nobody in', async (_, answer) => {
    const { auth, browser, toasts, speak } = start();
    await speak();
    browser.lastWindow.answer = answer;
    browser.lastWindow.emit('loadstop');
    await vi.waitFor(() => expect(browser.lastWindow.closed).toBe(true));
    expect(auth.isLoggedIn()).toBe(false);
    await vi.waitFor(() => expect(toasts).toEqual(['Something went wrong.']));
    auth.login();
    expect(browser.windows).toHaveLength(2);
  });

  it('that cannot be reached closes after a while, says so and waits for a tap', async () => {
    const { auth, browser, toasts, speak } = start();
    await speak();
    browser.lastWindow.emit('loaderror');
    await vi.advanceTimersByTimeAsync(4900);
    expect(browser.lastWindow.closed).toBe(false);
    await vi.advanceTimersByTimeAsync(100);
    expect(browser.lastWindow.closed).toBe(true);
    await vi.waitFor(() => expect(toasts).toEqual(['Something went wrong.']));
    expect([auth.waitsForTap, browser.windows.length]).toEqual([true, 1]);
    auth.login();
    expect(browser.windows).toHaveLength(2);
  });

  it('does not open again by itself when the company could not be told of a log-out', async () => {
    const { auth, browser, toasts, speak } = launch({
      'mp#auth-config': JSON.stringify({ ...SSO, sso: { ...SSO.sso, logoutUrl: 'https://acme.example/logout' } }),
    });
    await speak();
    browser.lastWindow.answer = { jwt: TOKEN };
    browser.lastWindow.emit('loadstop');
    await vi.waitFor(() => expect(auth.isLoggedIn()).toBe(true));
    const left = auth.logout();
    expect(browser.lastWindow.address).toBe('https://acme.example/logout');
    browser.lastWindow.emit('loaderror');
    await left;
    await vi.advanceTimersByTimeAsync(100);
    expect(browser.windows.map(({ closed }) => closed)).toEqual([true, true]);
    expect([auth.getToken(), auth.waitsForTap, toasts]).toEqual([undefined, true, ['Something went wrong.']]);
  });

  it.each([
    ['comes back when', 61_000, 2, []],
    ['waits for a tap, so as not to begin for ever, when from the start', 0, 1, ['[MISSING] server-error']],
  ])('%s the back end does not know the session', async (_, age, windows, told) => {
    const { auth, browser, http, actions, toasts, router, speak } = start();
    await speak();
    browser.lastWindow.answer = { jwt: TOKEN, error: '' };
    browser.lastWindow.emit('loadstop');
    await vi.waitFor(() => expect(auth.isLoggedIn()).toBe(true));
    await vi.advanceTimersByTimeAsync(age);
    for (const path of ['a', 'b']) TestBed.inject(HttpClient).get(`${API}/${path}`).subscribe();
    for (const path of ['a', 'b']) http.expectOne(`${API}/${path}`).flush({}, { status: 401, statusText: 'Unauthorized' });
    await vi.advanceTimersByTimeAsync(100);
    expect(router.url).toBe('/');
    expect(browser.windows).toHaveLength(windows);
    expect(auth.waitsForTap).toBe(windows === 1);
    expect(toasts).toEqual(told);
    expect([auth.isLoggedIn(), auth.getToken()]).toEqual([false, undefined]);
    expect(actions.filter(type => type === SessionActions.signedOut.type)).toHaveLength(1);
  });

  it('leaves the next member alone when the former one’s request is refused late', async () => {
    const { auth, browser, http } = start();
    const enter = async (token: string) => {
      browser.lastWindow.answer = { jwt: token, error: '' };
      browser.lastWindow.emit('loadstop');
      await vi.waitFor(() => expect(auth.getToken()).toBe(token));
    };
    await enter(TOKEN);
    TestBed.inject(HttpClient).get(`${API}/logo`).subscribe();
    await auth.logout();
    await vi.advanceTimersByTimeAsync(0);
    const bob = jwt({ sub: 'bob', exp: Date.now() / 1000 + 3600 });
    await enter(bob);
    http.expectOne(`${API}/logo`).flush({}, { status: 401, statusText: 'Unauthorized' });
    expect([auth.isLoggedIn(), auth.getToken()]).toEqual([true, bob]);
  });

  it('comes back a minute before the token runs out', async () => {
    const { auth, browser } = start();
    browser.lastWindow.answer = { jwt: soon(125), error: '' };
    browser.lastWindow.emit('loadstop');
    await vi.waitFor(() => expect(auth.isLoggedIn()).toBe(true));
    await vi.advanceTimersByTimeAsync(60_000);
    expect(auth.isLoggedIn()).toBe(true);
    await vi.advanceTimersByTimeAsync(30_000);
    expect(auth.isLoggedIn()).toBe(false);
    expect(auth.getToken()).toBeUndefined();
    expect(browser.windows).toHaveLength(2);
  });
});

describe('a request', () => {
  const ask = (url: string, headers: Record<string, string> = {}) => {
    const seen: unknown[] = [];
    TestBed.inject(HttpClient)
      .get(url, { headers })
      .subscribe({ error: (error: HttpErrorResponse | Error) => seen.push('status' in error ? error.status : error.message) });
    return seen;
  };

  it.each([
    ['to the back end', `${API}/x`, {}, `Bearer ${TOKEN}`],
    ['on behalf of a company', `${API}/x`, { 'x-kvr-secret': '{}' }, null],
    ['to anybody else', 'https://maps.example/x', {}, null],
  ])('%s carries the token that belongs there', (_, url, headers, authorization) => {
    const { signIn, http } = launch();
    signIn();
    ask(url, headers);
    expect(http.expectOne(url).request.headers.get('Authorization')).toBe(authorization);
  });

  it('waits a moment for a token that is being replaced', async () => {
    const { browser, http, auth } = launch({ 'mp#auth-config': JSON.stringify(SSO) });
    browser.lastWindow.answer = { jwt: TOKEN };
    browser.lastWindow.emit('loadstop');
    await vi.waitFor(() => expect(auth.isLoggedIn()).toBe(true));
    localStorage.removeItem('auth_token');
    const lost = ask(`${API}/lost`);
    await vi.advanceTimersByTimeAsync(599);
    expect(lost).toEqual([]);
    await vi.advanceTimersByTimeAsync(1);
    expect(lost).toEqual(['No Token']);
    http.expectNone(`${API}/lost`);

    ask(`${API}/late`);
    const late = jwt({ sub: 'ada', exp: Date.now() / 1000 + 7200 });
    localStorage.setItem('auth_token', late);
    await vi.advanceTimersByTimeAsync(200);
    expect(http.expectOne(`${API}/late`).request.headers.get('Authorization')).toBe(`Bearer ${late}`);
  });

  it.each([
    [`${API}/mfa/user-info`, 401, 'JWT: User not found', ['[MISSING] user-not-found']],
    [`${API}/osso/profile`, 400, 'JWT: User not found', []],
    [`${API}/proxy/tasks`, 401, 'JWT: User not found', []],
  ])('to %s that fails with %s takes the loader down and tells of a missing account', (url, status, message, expected) => {
    const { http, toasts, hide } = launch();
    ask(url);
    hide.mockClear();
    http.expectOne(url).flush({ message }, { status, statusText: 'refused' });
    expect(toasts).toEqual(expected);
    expect(hide).toHaveBeenCalled();
  });
});

describe('the configuration of the sign-in', () => {
  const ask = () => {
    const seen: unknown[] = [];
    TestBed.inject(AuthenticationConfigService)
      .loadBySecret$({ company: { code: 'ACME' } })
      .subscribe({ next: config => seen.push(config), error: error => seen.push(error) });
    return seen;
  };
  const path = '/configurations/my/default/authentication';

  it('comes for a company code, and is remembered', () => {
    const { answer, store, browser } = launch();
    store.dispatch(ConfigurationActions.loadSuccess({ lookup: AUTH_CONFIG_LOOKUP, config: { config: { type: 'old' } } }));
    const seen = ask();
    expect(seen).toEqual([]);
    expect(answer(path, { config: SSO }).headers.get('x-kvr-secret')).toBe('{"company":{"code":"ACME"}}');
    expect(seen).toEqual([SSO]);
    expect(localStorage.getItem('mp#auth-config')).toBe(JSON.stringify(SSO));
    expect(browser.windows).toHaveLength(1);
  });

  it('is the usual one for a company without one of its own', () => {
    const { answer } = launch();
    const changes: unknown[] = [];
    TestBed.inject(AuthenticationConfigService).config$.subscribe(config => changes.push(config));
    const seen = ask();
    answer(path, {}, 404);
    expect(seen).toEqual([OSSO]);
    expect(localStorage.getItem('mp#auth-config')).toBe('{"type":"osso"}');
    expect(changes).toEqual([]);
  });

  it('fails without a status, and with the outage itself', () => {
    const { answer, store } = launch();
    const seen = ask();
    answer(path, {}, 500);
    expect(seen).toEqual([expect.any(Error)]);
    expect(seen[0]).not.toHaveProperty('status');
    const inOutage = ask();
    store.dispatch(ConfigurationActions.loadFailed({ lookup: AUTH_CONFIG_LOOKUP, error: MAINTENANCE_ERROR }));
    expect(inOutage).toEqual([MAINTENANCE_ERROR]);
    expect(localStorage.getItem('mp#auth-config')).toBeNull();
  });

  it('follows the member’s company', () => {
    const { answer, store, auth } = launch();
    store.dispatch(PersonProfileActions.loadCurrentSuccess({ data: profile('onboarded') as never }));
    answer(path, { config: SSO });
    expect(auth.authenticatorType).toBe('sso');
  });
});

describe('biometric sign-in', () => {
  const typed = (name: string) => ({ username: name, password: `${name}'s password` });
  const signInWith = async (phone: ReturnType<typeof launch>, { username, password }: ReturnType<typeof typed>) => {
    await TestBed.inject(CredentialStoreService).saveUnverifiedCredentials(username, password);
    phone.signIn();
    await vi.advanceTimersByTimeAsync(0);
  };
  const refuse = async (phone: ReturnType<typeof launch>, { username, password }: ReturnType<typeof typed>) => {
    await TestBed.inject(CredentialStoreService).saveUnverifiedCredentials(username, password);
    phone.store.dispatch(AuthenticationActions.loginFailed('INVALID_USERNAME_PASSWORD'));
    await vi.advanceTimersByTimeAsync(0);
  };
  const kept = () => TestBed.inject(CredentialStoreService).getStoredCredentials();

  it('replays the pair that last signed a member in fully', async () => {
    const phone = launch();
    expect(await kept()).toMatchObject({ verified: false });
    await refuse(phone, typed('eve'));
    expect(await kept()).toMatchObject({ verified: false });

    await signInWith(phone, typed('ada'));
    expect(await kept()).toEqual({ ...typed('ada'), verified: true, processing: false });
    await phone.auth.logout();
    await signInWith(phone, typed('bob'));
    expect(await kept()).toMatchObject(typed('bob'));
  });

  it('keeps its pair after a refused password, a replay and a sign-in elsewhere', async () => {
    const phone = launch();
    await signInWith(phone, typed('ada'));
    await phone.auth.logout();
    await refuse(phone, typed('eve'));
    // These credentials were typed, but the sign-in was never answered.
    await TestBed.inject(CredentialStoreService).saveUnverifiedCredentials('eve', 'anything');
    await TestBed.inject(CredentialStoreService).setIsProcessing(true);
    expect(await kept()).toMatchObject({ processing: true });
    phone.signIn();
    await vi.advanceTimersByTimeAsync(0);
    expect(await kept()).toEqual({ ...typed('ada'), verified: true, processing: false });

    await phone.auth.logout();
    await TestBed.inject(CredentialStoreService).saveUnverifiedCredentials('fay', 'anything');
    phone.store.dispatch(OssoActions.checkFederatedUserSuccess({} as never));
    phone.signIn();
    await vi.advanceTimersByTimeAsync(0);
    expect(await kept()).toMatchObject(typed('ada'));
  });

  it('keeps nothing in a browser', async () => {
    const desktop = launch({}, [{ provide: Phone, useValue: { isPhoneApp: false } }]);
    await signInWith(desktop, typed('ada'));
    expect([...desktop.secrets]).toEqual([]);
  });

  it.each([
    [BiometricErrorCode.DISMISSED, 'DISMISSED'],
    [BiometricErrorCode.ANDROID_FACE_RECOGNITION_FAILED, 'AUTHENTICATION_FAILED'],
    [BiometricErrorCode.NOT_VERIFIED, 'NOT_VERIFIED'],
    [12345, 'AUTHENTICATION_FAILED'],
  ])('explains the error %s', (code, key) => expect(biometricErrorKey(code)).toBe(key));
});

it('names each translation key of the sign-in screens', () => {
  const { CANCEL_BUTTON, MINUTES, REGISTRATION_VALIDATION_INVALID_VERIFICATION_ID: invalid } = AuthPackageLabelKey;
  expect([CANCEL_BUTTON, MINUTES, invalid.trim()]).toEqual([
    'cancel-button',
    'min',
    'registration-validation-invalid-verification-id',
  ]);
  expect(Object.keys(AuthPackageLabelKey).length).toBe(144);
});

it('puts the sign-in screens into the member’s language', () => {
  const { store } = launch();
  const data = { auth: { 'cancel-button': 'Abbrechen', 'registration-validation-invalid-verification-id': 'Falsch' } };
  store.dispatch(I18nActions.loadSuccess({ language: 'de', data }));
  TestBed.inject(AuthPackageLabelsService).updateAuthPackageLabels();
  const labels: Record<string, Record<string, string>> = {};
  TestBed.inject(LabelService)._labels$.subscribe(table => Object.assign(labels, table));
  expect(labels).toMatchObject({
    COMMON_LABELS: { CANCEL_BUTTON: 'Abbrechen', SUBMIT_BUTTON: '[MISSING] submit-button' },
    REGISTRATION_VALIDATION: {
      INVALID_VERIFICATION_ID: 'Falsch',
      SUCCESS_MESSAGE: expect.stringContaining('Thank you for registering!'),
    },
    SELECT_CONTACT: { PHONE_NUMBER_PLACEHOLDER: '+XXXXXXXXXXXX', EMAIL_PLACEHOLDER: '' },
  });
});

it.each([
  ['de', 'Abbrechen'],
  // The texts of the sign-in library itself.
  [undefined, 'Cancel'],
])('begins with the texts of the language that the member has chosen: %s', (chosen, text) => {
  const { store } = launch(chosen ? { 'mp#language': chosen } : {});
  const labels = TestBed.inject(LabelService).getLabels('RESET_PASSWORD');
  const seen: string[] = [];
  labels.subscribe(({ CANCEL_BUTTON }) => seen.push(CANCEL_BUTTON));
  store.dispatch(I18nActions.loadSuccess({ language: chosen ?? 'en', data: { auth: { 'cancel-button': 'Abbrechen' } } }));
  expect(seen.at(-1)).toBe(text);
});

describe('a refusal that comes before the texts of the app', () => {
  const refuse = {
    password: async ({ router }: ReturnType<typeof launch>) => {
      await router.navigateByUrl('/?errorMessage=INVALID_USERNAME_PASSWORD');
      TestBed.inject(LoginFacade);
    },
    'mailed link': async ({ store, answer }: ReturnType<typeof launch>) => {
      store.dispatch(OssoActions.validateResetPasswordID('old'));
      answer('/validate-reset-password-id', { message: 'INVALID_RESET_PASSWORD_ID' }, 400);
    },
  };
  const auth = { 'invalid-username-password': 'Falsches Passwort.', 'invalid-reset-password-id': 'Ungültiger Link.' };

  it.each([
    ['password', { auth }, 'Falsches Passwort.'],
    ['mailed link', { auth }, 'Ungültiger Link.'],
    ['password', undefined, 'Invalid Username or password, please try again.'],
    ['mailed link', undefined, 'This Reset Password Link is invalid.'],
  ] as const)('of a %s waits for them, but not for ever: %j', async (what, data, notice) => {
    const app = launch({ 'mp#language': 'de' });
    await refuse[what](app);
    await vi.advanceTimersByTimeAsync(4000);
    expect(app.toasts).toEqual([]);
    if (data) app.store.dispatch(I18nActions.loadSuccess({ language: 'de', data }));
    await vi.advanceTimersByTimeAsync(data ? 0 : 1000);
    expect(app.toasts).toEqual([notice]);

    await refuse['mailed link'](app);
    expect(app.toasts).toHaveLength(2);
  });
});

describe('the blacklist', () => {
  it.each<[string, unknown, number, unknown]>([
    ['an answer', { isBlacklisted: true, companyCode: 'ACME' }, 200, { isBlacklisted: true, companyCode: 'ACME' }],
    ['an unknown address', {}, 404, '[MISSING] invalid-username-password'],
    ['a failure', {}, 500, '[MISSING] something-went-wrong'],
  ])('gives %s at a sign-in', async (_, body, status, expected) => {
    const { answer } = launch();
    const result = TestBed.inject(BlackListService)
      .checkBlacklist('a+b&c@demo.example', 'US:ACME')
      .catch((error: Error) => error.message);
    const request = answer('/proxy/login/blacklist', body, status);
    expect(request.urlWithParams).toContain('email=a%2Bb%26c%40demo');
    expect(request.headers.get('x-kvr-variation')).toBe('US:ACME');
    expect(await result).toEqual(expected);
  });

  it('gives no answer in an outage', async () => {
    launch();
    // By then, the requests of the launch have been sent.
    await vi.advanceTimersByTimeAsync(0);
    vi.spyOn(TestBed.inject(HttpClient), 'get').mockReturnValue(throwError(() => MAINTENANCE_ERROR));
    expect(await TestBed.inject(BlackListService).isInBlacklist('a@demo.example')).toBeUndefined();
  });
});

it('names the company’s address for help, or else the country’s', () => {
  const { store, actions } = launch();
  const seen: unknown[] = [];
  TestBed.inject(SupportEmailService).mfaSupportEmail$.subscribe(address => seen.push(address));
  const contacts = (email: string) => ({ customData: [{ uid: 'contacts', data: { email } }] });
  const load = (company: string) =>
    store.dispatch(
      DimensionsActions.loadSuccess({ data: { company: contacts(company), country: contacts('us@ostrel.example') } }),
    );
  load('');
  expect([seen[0], seen.at(-1)]).toEqual([undefined, 'us@ostrel.example']);
  load('help@acme.example');
  expect(seen.at(-1)).toBe('help@acme.example');
  store.dispatch(MfaActions.loadUserInfoSuccess({ status: 'UNVERIFIED' }));
  expect(actions).toContain(DimensionsActions.load.type);
});
