import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup } from '@angular/forms';
import { Router } from '@angular/router';
import { Capacitor, type HttpOptions } from '@capacitor/core';
import { combineLatest, of, Subject, throwError } from 'rxjs';
import { jwt, signInLibrary } from '~/testing/sign-in';
import { NATIVE_HTTP } from '../http/native-http';
import {
  AuthenticationActions,
  AuthFacade,
  AuthValidators,
  MfaActions,
  MfaComponentService,
  MfaFacade,
  MfaService,
  MfaStoreService,
  MODAL_SERVICE,
  PhoneNumberValidator,
  type ProvidedAuthConfig,
  SessionTokens,
  SUPPORT_EMAIL_SERVICE,
} from '../index';
import { PAGE_LOCATION } from '../session/page-location';

function setUp(config: ProvidedAuthConfig = {}, providers: Parameters<typeof signInLibrary>[1] = []) {
  const page = { href: '' };
  const openLockoutModal = vi.fn();
  const library = signInLibrary(config, [
    { provide: PAGE_LOCATION, useValue: page },
    { provide: MODAL_SERVICE, useValue: { openLockoutModal } },
    ...providers,
  ]);
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
  const state: { fully?: boolean } = {};
  TestBed.inject(AuthFacade).fullyAuthenticated$.subscribe(value => (state.fully = value));
  const signIn = () => {
    TestBed.inject(AuthFacade).successfulLogin({ token: jwt(), refreshToken: 'refresh' });
    library.answer('/mfa/system-info', { availablePhoneCountryCodes: [44, 1, 1, 33].map(dialPrefix => ({ dialPrefix })) });
    library.newTypes();
  };
  const notices = () => library.actions.filter(({ type }) => type.includes('Notification')).map(({ payload }) => payload);
  return {
    ...library,
    page,
    openLockoutModal,
    navigate,
    state,
    signIn,
    notices,
    routes: () => navigate.mock.calls.map(([to]) => to[0]),
  };
}

afterEach(() => {
  vi.restoreAllMocks();
});

const CONTACTS = { emailList: [{ label: 'Work Email', emailAddress: 'ada@demo.example' }] };
const user = (status: string) => ({
  status,
  username: 'ada@demo.example',
  contactDetails: CONTACTS,
  enrolledCredentials: ['EMAIL'],
});

describe('the second factor', () => {
  it('enrols a new member, asks for a code, refuses a wrong one and lets the right one in', () => {
    const { signIn, answer, state, routes, notices, newTypes } = setUp();
    const screen = TestBed.inject(MfaComponentService);
    signIn();
    expect(answer('/mfa/user-info', user('NOTENROLLED')).body).toEqual({ devicePrint: 'print', showContacts: true });
    expect(answer('/mfa/create-user', {}).body).toEqual({ devicePrint: 'print', locale: 'en-US' });
    answer('/mfa/user-info', user('UNVERIFIED'));
    expect(routes()).toEqual(['mfa/contact-method']);

    screen.saveContact({ type: 'EMAIL', contactDetails: CONTACTS });
    const enrolment = { devicePrint: 'print', contactDetails: CONTACTS, locale: 'en-US', type: 'EMAIL' };
    expect(answer('/mfa/update-user-and-enroll', user('UNVERIFIED')).body).toEqual(enrolment);
    screen.getCode({ type: 'EMAIL', label: 'Work Email' });
    expect(answer('/mfa/challenge', { status: 'OK' }).body).toEqual({
      contactDetailsLabel: 'Work Email',
      devicePrint: 'print',
      type: 'EMAIL',
      enroll: false,
      locale: 'en-US',
    });
    expect(notices()).toEqual([]);
    screen.getCode({ type: 'EMAIL', label: 'Work Email', resubmitFlag: true });
    answer('/mfa/challenge', { status: 'OK' });
    expect(notices()).toEqual([{ message: expect.stringContaining('code') }]);

    screen.submitCode('1', 'EMAIL');
    answer('/mfa/authenticate', { message: 'InvalidVerificationCode' }, { status: 400 });
    expect(notices().at(-1)).toEqual({ message: 'Verification code is incorrect. Please enter current code.' });
    expect(state.fully).toBe(false);

    newTypes();
    screen.submitCode('246810', 'EMAIL');
    expect(answer('/mfa/authenticate', {}).body).toEqual({ authenticationToken: '246810', devicePrint: 'print', type: 'EMAIL' });
    expect(newTypes()).toEqual([
      '[MFA] Authenticate Method',
      '[Authentication] Session Timeout timer reset',
      '[MFA] Authenticate Method Success',
      '[MFA] Mfa Auth Success Done',
      '[MFA] Load User Info only',
      '[Authentication] Login Successfully Finished',
      '[Authentication] Session Timeout timer reset',
    ]);
    expect(state.fully).toBe(true);
    expect(routes().at(-1)).toBe('/page/dashboard');
  });

  it.each([
    ['allows it', { riskResult: { actionCode: 'ALLOW' } }, '/page/dashboard', true],
    ['wants a code', { riskResult: { actionCode: 'CHALLENGE' } }, '/mfa/contact-method', false],
  ])('of a known member depends on the risk: the back end %s', (_, risk, route, fully) => {
    const { signIn, answer, routes, state } = setUp();
    signIn();
    answer('/mfa/user-info', user('VERIFIED'));
    answer('/mfa/analyze', risk);
    expect(routes()).toEqual([route]);
    expect(state.fully).toBe(fully);
  });

  it('asks for help where the risk is refused, and ends the session', () => {
    const { signIn, answer, page, notices, routes } = setUp();
    signIn();
    answer('/mfa/user-info', user('VERIFIED'));
    answer('/mfa/analyze', { riskResult: { actionCode: 'DENY' } });
    answer('/mfa/create-support-incident', { incidentId: 'INC-1' });
    expect(page.href).toMatch(/^mailto:codes%40ostrel.example\?subject=TALLIVOCARE_AWS%20-%20.*INC-1&body=.*INC-1/);
    expect(notices()).toEqual([{ message: 'We cannot verify your identity at this time' }]);
    expect(routes()).toEqual(['/']);
    expect(localStorage.getItem('auth_token')).toBeNull();
  });

  it('can be asked for help without an end of the session', () => {
    const { signIn, answer, state, store } = setUp();
    signIn();
    answer('/mfa/user-info', user('UNVERIFIED'));
    TestBed.inject(MfaComponentService).requestSupport();
    answer('/mfa/create-support-incident', { incidentId: 'INC-1' });
    store.dispatch(MfaActions.mfaAuthSuccessDone());
    expect(state.fully).toBe(true);
  });

  it.each([
    ['/mfa/user-info', undefined],
    ['/mfa/analyze', { status: 'VERIFIED' }],
  ])('ends at once where %s says so', (path, info) => {
    const { signIn, answer, state, notices, http } = setUp();
    signIn();
    if (info) answer('/mfa/user-info', info);
    answer(path, { __bypass: true });
    expect(state.fully).toBe(true);
    expect(notices()).toEqual([]);
    http.verify();
  });

  it.each([
    [null, 500],
    [null, 200],
    [{ unexpected: [] }, 200],
    [{ status: 'SUSPENDED' }, 200],
  ])('signs a member out whose state the back end can’t tell: %j, %i', (body, status) => {
    const { signIn, answer, newTypes, notices } = setUp();
    signIn();
    answer('/mfa/user-info', body, { status });
    expect(notices()).toEqual([{ message: 'An error has occurred' }]);
    expect(newTypes().slice(0, 3)).toEqual([
      '[Authentication] Lockout log out',
      '[Authentication] Failure Notification',
      '[MFA] Load User Info Fail',
    ]);
    expect(localStorage.getItem('auth_token')).toBeNull();
  });

  it.each<[string, object | null, number, object]>([
    ['of the member', { ...user('UNVERIFIED'), username: 'late' }, 200, { username: 'late', fully: true }],
    ['that the member is locked out', { ...user('LOCKOUT'), username: 'late' }, 200, { username: 'late', fully: true }],
    ['that something is wrong', { message: 'ServerError' }, 500, { fully: true }],
    ['that the session is over', {}, 401, { fully: false }],
  ])('once passed, is no longer asked for by an answer %s', (_, body, status, outcome) => {
    const { signIn, answer, state, routes, notices, store, http } = setUp();
    let username: string | undefined;
    TestBed.inject(MfaFacade).username$.subscribe(name => (username = name));
    signIn();
    store.dispatch(MfaActions.mfaAuthSuccessDone());
    const landed = routes().length;
    answer('/mfa/user-info', body, { status });
    expect({ username, ...state }).toEqual({ username: undefined, ...outcome });
    expect(notices()).toEqual([]);
    expect(routes()).toHaveLength(state.fully ? landed : landed + 1);
    http.verify();
  });

  it('once passed, can change contacts and send codes, though earlier requests failed meanwhile', () => {
    const { signIn, answer, store } = setUp();
    const screen = TestBed.inject(MfaComponentService);
    signIn();
    screen.saveContact({ type: 'EMAIL', contactDetails: CONTACTS });
    screen.getCode({ type: 'EMAIL', label: 'Work Email' });
    store.dispatch(MfaActions.mfaAuthSuccessDone());
    for (const path of ['/mfa/update-user-and-enroll', '/mfa/challenge']) answer(path, {}, { status: 500 });
    expect([screen.isSaving(), screen.isAskingForCode()]).toEqual([false, false]);
  });

  it('goes on where the back end answers with a plain "OK"', () => {
    const { signIn, http, notices, newTypes } = setUp();
    const screen = TestBed.inject(MfaComponentService);
    signIn();
    screen.saveContact({ type: 'EMAIL', contactDetails: CONTACTS });
    screen.getCode({ type: 'EMAIL', label: 'Work Email' });
    for (const path of ['/mfa/update-user-and-enroll', '/mfa/challenge']) {
      const unreadable = Object.assign(new ProgressEvent('parse'), { text: 'OK' });
      http.expectOne(({ url }) => url.endsWith(path)).error(unreadable, { status: 200, statusText: 'OK' });
    }
    expect(notices()).toEqual([]);
    expect(newTypes()).toEqual(expect.arrayContaining(['[MFA] Update User Info Success', '[MFA] Challenge Method Success']));
  });

  it('takes an empty answer to a change of contacts for a yes', () => {
    const { signIn, answer } = setUp();
    const screen = TestBed.inject(MfaComponentService);
    const seen: unknown[] = [];
    const { contactDetails$, enrolledCredentials$ } = TestBed.inject(MfaFacade);
    combineLatest([contactDetails$, enrolledCredentials$]).subscribe(known => seen.push(known));
    signIn();
    answer('/mfa/user-info', user('UNVERIFIED'));
    const phone = { phoneList: [{ label: 'Phone', countryCode: '1', phoneNumber: '2025550100' }] };
    screen.saveContact({ type: 'PHONE', contactDetails: phone });
    answer('/mfa/update-user-and-enroll', null, { status: 204 });
    expect(seen.at(-1)).toEqual([phone, ['EMAIL']]);
    expect(screen.isSaving()).toBe(false);

    screen.deleteContact({ phoneList: [] });
    answer('/mfa/update-user-and-enroll', null, { status: 204 });
    expect(seen.at(-1)).toEqual([{ phoneList: [] }, ['EMAIL']]);
  });

  it('must be passed again after each sign-in, and shows the next member nothing of the last', () => {
    const { signIn, answer, state, store } = setUp();
    signIn();
    answer('/mfa/user-info', user('VERIFIED'));
    store.dispatch(MfaActions.mfaAuthSuccessDone());
    expect(state.fully).toBe(true);
    TestBed.inject(AuthFacade).logout();
    const seen: unknown[] = [];
    TestBed.inject(MfaFacade).contactDetails$.subscribe(details => seen.push(details));
    signIn();
    expect(state.fully).toBe(false);
    expect(seen).toEqual([undefined]);
  });

  it('goes no further once the member has signed out', () => {
    const { signIn, http } = setUp();
    signIn();
    const request = http.expectOne(({ url }) => url.endsWith('/mfa/user-info'));
    TestBed.inject(AuthFacade).logout();
    expect(request.cancelled).toBe(true);
  });
});

describe('a lockout', () => {
  const waysIn: [string, (library: ReturnType<typeof setUp>) => void][] = [
    ['the member’s status', ({ answer }) => answer('/mfa/user-info', user('LOCKOUT'))],
    [
      'the risk',
      ({ answer }) => {
        answer('/mfa/user-info', user('VERIFIED'));
        answer('/mfa/analyze', { status: 'LOCKOUT', riskResult: { actionCode: 'ALLOW' } });
      },
    ],
    [
      'a code request',
      ({ answer }) => {
        answer('/mfa/user-info', user('UNVERIFIED'));
        TestBed.inject(MfaComponentService).getCode({ type: 'EMAIL', label: 'Work Email' });
        answer('/mfa/challenge', { status: 'LOCKOUT' });
      },
    ],
    [
      'a code',
      ({ answer }) => {
        answer('/mfa/user-info', user('UNVERIFIED'));
        TestBed.inject(MfaComponentService).submitCode('000000', 'EMAIL');
        answer('/mfa/authenticate', { message: 'LOCKOUT' }, { status: 400 });
      },
    ],
  ];

  it.each(waysIn)('told by %s opens its dialog with a reference', (_, lockOut) => {
    const library = setUp();
    library.signIn();
    lockOut(library);
    expect(library.newTypes()).not.toContain('[MFA] Challenge Method Success');
    library.answer('/mfa/create-support-incident', { incidentId: 'INC-7' });
    expect(library.openLockoutModal).toHaveBeenCalledExactlyOnceWith({
      incidentId: 'INC-7',
      supportUrl: expect.stringContaining('INC-7'),
    });
    expect(TestBed.inject(MfaStoreService).currentSupportNumber).toBe('INC-7');
    expect(library.notices()).toEqual([]);

    TestBed.inject(MfaStoreService)._lockoutBackAction();
    expect(library.routes().at(-1)).toBe('/');
    expect(localStorage.getItem('auth_token')).toBeNull();
  });

  it('sends no further code', () => {
    const { signIn, answer, http } = setUp();
    signIn();
    answer('/mfa/user-info', user('LOCKOUT'));
    answer('/mfa/create-support-incident', { incidentId: 'INC-7' });
    TestBed.inject(MfaComponentService).getCode({ type: 'EMAIL', label: 'Work Email' });
    http.expectNone(({ url }) => url.endsWith('/mfa/challenge'));
  });

  it('signs out at once for a host with a dialog of its own', () => {
    const { signIn, answer, openLockoutModal, newTypes, routes } = setUp({
      mfa: { defaultLockoutFlow: false, defaultLockoutFlowBackRoute: '/locked' },
    });
    signIn();
    answer('/mfa/user-info', user('LOCKOUT'));
    answer('/mfa/create-support-incident', { incidentId: 'INC-7' });
    expect(openLockoutModal).not.toHaveBeenCalled();
    expect(routes()).toEqual(['/locked']);
    expect(newTypes()).toContain('[MFA] MFA Custom Lockout Hook');
  });
});

it('posts past the page on a phone, and reads refusals that arrive as text', async () => {
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true);
  const request = vi.fn().mockResolvedValue({ status: 400, data: '{"message":"InvalidVerificationCode"}', headers: {}, url: '' });
  const { store, notices } = setUp({}, [{ provide: NATIVE_HTTP, useValue: { request } }]);
  TestBed.inject(SessionTokens).session = 'session';
  store.dispatch(MfaActions.authenticateMethod({ code: '1', type: 'SMS' }));
  await expect.poll(notices).toEqual([{ message: 'Verification code is incorrect. Please enter current code.' }]);
  expect(request.mock.calls[0][0]).toMatchObject({
    url: 'https://back.example/api/mfa/authenticate',
    data: { authenticationToken: '1', devicePrint: 'print', type: 'SMS' },
    headers: { Authorization: 'Bearer session' },
  });
});

it.each([
  ['OK', 200, MfaActions.authenticateMethodSuccess.type],
  ['', 204, MfaActions.authenticateMethodSuccess.type],
  ['<!doctype html><h1>Blocked</h1>', 200, MfaActions.authenticateMethodFail.type],
  // A page that isn't in UTF-8.
  [undefined, 200, MfaActions.authenticateMethodFail.type],
  ['', 307, MfaActions.authenticateMethodFail.type],
])('takes the answer "%s" (%i) to a code on a phone as in a browser', async (text, status, outcome) => {
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true);
  // As on an iPhone, which has its own words for what it can't read.
  const request = vi.fn(async ({ responseType }: HttpOptions) => {
    return { status, data: responseType === 'json' ? 'It isn’t in the correct format.' : text, headers: {}, url: '' };
  });
  const { store, actions } = setUp({}, [{ provide: NATIVE_HTTP, useValue: { request } }]);
  store.dispatch(MfaActions.authenticateMethod({ code: '1', type: 'SMS' }));
  await expect.poll(() => actions.map(({ type }) => type)).toContain(outcome);
});

it('leads to the login page on a phone, too, when the session is over', async () => {
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true);
  const request = vi.fn().mockResolvedValue({ status: 401, data: {}, headers: {}, url: '' });
  const { store, notices, routes } = setUp({}, [{ provide: NATIVE_HTTP, useValue: { request } }]);
  store.dispatch(AuthenticationActions.sessionTimeout());
  TestBed.inject(MfaComponentService).submitCode('246810', 'EMAIL');
  await expect.poll(routes).toEqual(['/']);
  expect(notices()).toEqual([]);
});

it('waits for the phone as long as for the browser, not for ever', async () => {
  vi.useFakeTimers();
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true);
  const { store, notices } = setUp({}, [{ provide: NATIVE_HTTP, useValue: { request: () => new Promise(() => {}) } }]);
  store.dispatch(MfaActions.authenticateMethod({ code: '1', type: 'SMS' }));
  vi.advanceTimersByTime(30_000);
  expect(notices()).toHaveLength(1);
  vi.useRealTimers();
});

it('offers each dial prefix once, smallest first', () => {
  const { signIn } = setUp();
  signIn();
  let codes: string[] = [];
  TestBed.inject(MfaFacade).countryCodes$.subscribe(value => (codes = value));
  expect(codes).toEqual(['1', '33', '44']);
});

it('writes support mails to the address that is known when they are written', () => {
  const addresses = { mfaSupportEmail$: of('help+codes@acme.example') };
  setUp({}, [{ provide: SUPPORT_EMAIL_SERVICE, useValue: addresses }]);
  expect(TestBed.inject(MfaStoreService)._getSupportUrl('$&')).toMatch(
    /^mailto:help%2Bcodes%40acme.example\?subject=.*%24%26&body=/,
  );
});

describe('the rules of the forms', () => {
  it.each([
    ['ada@demo.example', true],
    ['.ada..b.@demo.example', true],
    ['ada@demo', false],
    ['ada@demo.e', false],
    ['ada@-demo.example', false],
    ['ada@demo-.example', false],
    [`ada@${'a'.repeat(63)}.example`, true],
    [`ada@${'a'.repeat(64)}.example`, false],
    ['ada lovelace@demo.example', false],
    [null, false],
  ])('%j is an address: %s', (value, valid) => {
    expect(AuthValidators.email(new FormControl(value))).toEqual(valid ? null : { email: true });
  });

  it.each([
    ['2025550100', true],
    ['202555010', false],
    ['20255501000', false],
    ['202 5550100', false],
    [null, false],
  ])('%j is a phone number: %s', (value, valid) => {
    expect(AuthValidators.phone(new FormControl(value))).toEqual(valid ? null : { phone: true });
  });

  it('leave an empty field to other rules', () => {
    const digit = AuthValidators.patternValidator(/\d/, { digit: true });
    expect(['', 'a1', 'a'].map(value => digit(new FormControl(value)))).toEqual([null, null, { digit: true }]);
  });

  it('have the back end check a number once it is typed', () => {
    vi.useFakeTimers();
    setUp();
    const check = vi.spyOn(TestBed.inject(MfaService), 'validatePhoneNumber');
    const group = new FormGroup(
      { countryCode: new FormControl(1), phoneNumber: new FormControl('') },
      TestBed.inject(PhoneNumberValidator).validate(),
    );
    const type = (phoneNumber: string) => group.patchValue({ phoneNumber });
    const { phoneNumber } = group.controls;

    check.mockReturnValue(of({ status: 200, body: { valid: false } }));
    type('202');
    vi.advanceTimersByTime(499);
    type('2025');
    vi.advanceTimersByTime(500);
    expect(check.mock.calls).toEqual([['+12025']]);
    expect(phoneNumber.errors).toEqual({ phoneInvalid: true });

    check.mockReturnValue(of({ status: 200, body: { valid: true } }));
    type('2025550100');
    vi.advanceTimersByTime(500);
    expect(phoneNumber.errors).toBeNull();

    check.mockReturnValue(throwError(() => new Error('gone')));
    type('2025550101');
    vi.advanceTimersByTime(500);
    expect(phoneNumber.errors).toEqual({ phoneInvalid: true });

    const late = new Subject<{ status: number; body: { valid: boolean } }>();
    check.mockReturnValue(late);
    type('202');
    vi.advanceTimersByTime(500);
    type('2025550100');
    late.next({ status: 200, body: { valid: false } });
    expect(phoneNumber.errors).toBeNull();
    vi.useRealTimers();
  });
});
