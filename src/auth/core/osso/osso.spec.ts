import { Location } from '@angular/common';
import { HTTP_INTERCEPTORS, type HttpHandler, type HttpRequest } from '@angular/common/http';
import { Component, type Provider, viewChild } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { Router } from '@angular/router';
import type { Action } from '@ngrx/store';
import { firstValueFrom, throwError } from 'rxjs';
import { jwt, signInLibrary } from '~/testing/sign-in';
import { NOT_TWICE, UNANSWERED_ERROR } from '~/util';
import {
  AuthenticationActions,
  AuthFacade,
  COUNTRY_CODES,
  LoginFacade,
  OssoActions,
  OssoModule,
  OssoResetPasswordVerifyComponent,
  OssoService,
  OstrelLoginFormComponent,
  PasswordFacade,
  type ProvidedAuthConfig,
  RegistrationFacade,
  ResetPasswordGuard,
  UserProfileFacade,
} from '../index';
import { PAGE_LOCATION } from '../session/page-location';
import { selectOssoState } from '../store/osso.reducer';
import type { OssoProfile, RegistrationRecord } from '../store/osso.types';

const TOKEN = jwt({ sub: 'ada' });
const SIGNED_IN = `https://app.example/login-verify?token=${TOKEN}&refreshToken=refresh1`;

function setUp(config: ProvidedAuthConfig = {}, providers: Provider[] = []) {
  const page = { href: '' };
  const library = signInLibrary(config, [{ provide: PAGE_LOCATION, useValue: page }, ...providers]);
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
  library.actions.length = 0;
  const signIn = (username: string, password: string) => {
    const loginForm = {
      username,
      password,
      applicationName: 'TALLIVOCARE_AWS',
      rpid: 'r',
      failureUrl: 'https://back.example/failed',
    };
    library.store.dispatch(OssoActions.inAppBrandedLogin({ loginUrl: 'https://idp.example/login', loginForm }));
    return library.browser.lastWindow;
  };
  /** The actions since the sign-in began. */
  const outcome = () => library.actions.map(({ type }) => type).filter(type => type !== OssoActions.inAppBrandedLogin.type);
  return { ...library, page, navigate, signIn, outcome };
}

afterEach(() => {
  vi.useRealTimers();
});

describe('a sign-in inside the phone app', () => {
  it.each([
    ['ada@demo.example', 'right', '[OSSO] In-App Login success', undefined],
    ['ada@demo.example', 'wrong', '[OSSO] In-App Branded Login failed', undefined],
    ['locked@demo.example', 'right', '[OSSO] In-App Branded Lockout Redirect', '/osso/lockout'],
    ['expired@demo.example', 'right', '[OSSO] In-App Branded Password Expired Redirect', '/osso/expired-password'],
  ])('of %s with the %s password ends as the identity provider says', (username, password, type, route) => {
    const { signIn, outcome, navigate, actions } = setUp({ osso: { ossoFailureUrl: 'https://back.example/failed' } });
    const window = signIn(username, password);
    expect(window.options.hidden).toBe(true);
    window.signIn(TOKEN);

    expect(outcome()[0]).toBe(type);
    expect(window.closed).toBe(true);
    expect(navigate.mock.calls.map(([commands]) => commands)).toEqual(route ? [[route]] : []);
    const refusal = actions.find(action => action.type === '[Authentication] Failure Notification');
    expect(refusal?.payload).toEqual(
      password === 'wrong' ? { message: 'Invalid Username or password, please try again.' } : undefined,
    );
    expect(localStorage.getItem('refresh_token')).toBe(type.includes('success') ? 'refresh1' : null);
  });

  it('posts every character as typed', () => {
    const typed = { username: '"><script>&amp;\'@demo.example', password: '€ пароль "&<' };
    const { postedForm } = setUp().signIn(typed.username, typed.password);
    expect(postedForm).toEqual({
      Username: typed.username,
      Password: typed.password,
      ApplicationName: 'TALLIVOCARE_AWS',
      RPID: 'r',
      FailureUrl: 'https://back.example/failed',
      RelayState: '',
    });
  });

  it('takes the form itself, too, with what its disabled fields hold', () => {
    const { browser } = setUp();
    const [username, password] = ['ada@demo.example', 'right'].map(value => new FormControl({ value, disabled: true }));
    TestBed.inject(OssoService).inAppBrandedLogin('https://idp.example/login', new FormGroup({ username, password }) as never);
    expect(browser.lastWindow.postedForm).toMatchObject({ Username: 'ada@demo.example', Password: 'right' });
  });

  it('gives up on a page that could not be loaded, unless its address comes after all, or that says nothing for a minute', () => {
    vi.useFakeTimers();
    const { signIn, actions, browser, outcome } = setUp();
    // Android reports the failure before it reports the address.
    const late = signIn('ada@demo.example', 'right');
    late.emit('loaderror');
    late.emit('loadstop');
    vi.advanceTimersByTime(4000);
    late.emit('loadstart', SIGNED_IN);
    expect([late.closed, outcome()[0]]).toEqual([true, '[OSSO] In-App Login success']);

    signIn('ada@demo.example', 'right').emit('loaderror');
    vi.advanceTimersByTime(5000);
    signIn('ada@demo.example', 'right').emit('loadstart', 'https://idp.example/');
    vi.advanceTimersByTime(59_000);
    browser.lastWindow.emit('loadstart', 'https://idp.example/next');
    vi.advanceTimersByTime(59_000);
    expect(browser.windows.map(window => window.closed)).toEqual([true, true, false]);
    vi.advanceTimersByTime(1000);
    expect(browser.lastWindow.closed).toBe(true);
    const codes = actions.filter(({ type }) => type === '[Authentication] Login Failed').map(({ payload }) => payload);
    expect(codes).toEqual(['SERVER_ERROR', 'SERVER_ERROR']);
  });

  it('of a federated member goes on in a window that they see, which no hidden one can close', () => {
    const { signIn, store, answer, browser, outcome } = setUp({ osso: { relayState: 'a b' } });
    const hidden = signIn('fay@partner.example', 'right');
    store.dispatch(OssoActions.checkFederatedUser('fay@partner.example'));
    expect(answer('/osso/homerealm/fay%40partner.example', { homeRealm: 'part&ner' }).method).toBe('GET');

    const visible = browser.lastWindow;
    expect(visible.address).toBe('https://back.example/api/osso/login/federated?realm=part%26ner&RelayState=a%20b');
    expect(visible.options.hidden).toBeFalsy();
    hidden.emit('loaderror');
    expect([hidden.closed, visible.closed]).toEqual([true, false]);
    visible.emit('loadstart', 'https://partner.example/?errorMessage=X');
    expect(outcome()).toEqual(['[OSSO] Check Federated User', '[OSSO] Check Federated User Success']);

    visible.emit('loadstart', SIGNED_IN);
    expect(visible.closed).toBe(true);
    expect(outcome()).toContain('[Authentication] Login Success');
  });

  it('is not disturbed by a look-up that answers after it', () => {
    const { signIn, store, http, browser } = setUp();
    store.dispatch(OssoActions.checkFederatedUser('fay@partner.example'));
    const lookUp = http.expectOne(({ url }) => url.includes('/osso/homerealm/'));
    signIn('fay@partner.example', 'right').signIn(TOKEN);
    expect(lookUp.cancelled).toBe(true);
    expect(browser.windows).toHaveLength(1);
  });

  it('is over when a federated member closes the window', () => {
    const { store, answer, browser, outcome } = setUp();
    store.dispatch(OssoActions.federatedOnlyLogin('fay@partner.example'));
    answer('fay%40partner.example', { homeRealm: 'partner' });
    browser.lastWindow.emit('exit');
    expect(outcome().at(-1)).toBe('[OSSO] Federated Only Login Failed');
  });
});

it('sends a federated member of a desktop browser to their own sign-in page', () => {
  const { store, answer, page, browser } = setUp({ common: { phoneBrowserTesting: true } });
  store.dispatch(OssoActions.checkFederatedUser('fay@partner.example'));
  answer('fay%40partner.example', { homeRealm: 'partner' });
  expect(page.href).toBe('https://back.example/api/osso/login/federated?realm=partner');
  expect(browser.windows).toEqual([]);
});

describe('a request of the sign-in screens', () => {
  const reset = { resetPasswordId: 'id', newPassword: 'Secret12', confirmPassword: 'Secret12' };
  const prefill = { username: 'new@demo.example', firstName: 'Nia' };
  const refused = (message: string, status = 400) => ({ status, message });

  it.each<[Action, string, object, string[], string?, string?]>([
    [OssoActions.checkFederatedUser('a'), '/homerealm/a', { emailToken: 'e', homeRealm: 'r' }, ['Set Branded User']],
    [OssoActions.checkFederatedUser('a'), '/homerealm/a', {}, ['Check Federated User Failed']],
    [OssoActions.federatedOnlyLogin('a'), '/homerealm/a', { emailToken: 'e' }, ['Federated Only Login Failed']],
    [OssoActions.createAndSetEmailToken('a'), '/email-token/a', { emailToken: 'e' }, ['Create and Set Email Token Success']],
    [
      OssoActions.validateRegistrationEmailIsUnique('a'),
      '/username/validate',
      { exists: false },
      ['Validate registration email is unique Success'],
    ],
    [
      OssoActions.validateRegistrationEmailIsUnique('a'),
      '/username/validate',
      {},
      ['Validate registration email is unique Failed'],
    ],
    [
      OssoActions.validateRegistrationID('a'),
      '/registration/complete',
      refused('REGISTRATION_LINK_EXPIRED'),
      ['Validate registration ID Failed'],
    ],
    [
      OssoActions.validateRegistrationID('a'),
      '/registration/complete',
      refused('invalid_verification_id'),
      ['Failure Notification', 'Validate registration ID Failed'],
      '',
      'This Registration Validation Link is invalid',
    ],
    [
      OssoActions.validateRegistrationID('a'),
      '/registration/complete',
      refused('Broken', 500),
      ['Failure Notification', 'Validate registration ID Failed'],
      '',
      'We were unable to process your request, please try again.',
    ],
    [
      OssoActions.sendForgotPasswordEmail('a'),
      '/sendmail',
      refused('User not found', 404),
      ['Send Forgot Password Email Success'],
    ],
    [OssoActions.sendForgotPasswordEmail('a'), '/sendmail', refused('Broken', 500), ['Send Forgot Password Email Failed']],
    [
      OssoActions.sendExpiredPasswordEmail(),
      '/expired/sendmail',
      refused('INVALID_EMAIL_TOKEN'),
      ['Send Expired Password Email Failed', 'Failure Notification'],
      '',
      'Your password has expired. Please reset.',
    ],
    [
      OssoActions.validateResetPasswordID('a'),
      '/validate-reset-password-id',
      {},
      ['Validate reset password ID Success'],
      '/osso/reset-password',
    ],
    [
      OssoActions.validateResetPasswordID('a'),
      '/validate-reset-password-id',
      refused('RESET_PASSWORD_LINK_EXPIRED'),
      ['Failure Notification', 'Validate reset password ID Failed'],
      '',
      'This Reset Password Link has expired.',
    ],
    [OssoActions.resetPassword(reset), '/password/reset', refused('PASSWORD_NOT_MEET_POLICY'), ['Reset Password Failed']],
    [
      OssoActions.enterPrefilledRegistrationFlow(prefill),
      '/username/validate',
      { exists: true },
      [
        'Reset validate registration email check',
        'Reset Register User Stage',
        'Route to registration page with prefill data',
        'Validate registration email is unique Failed',
      ],
      '/osso/registration',
    ],
    [
      OssoActions.routeToRegistrationPageWithPrefillData(prefill),
      '/username/validate',
      refused('Broken', 500),
      ['no action'],
      '/osso/registration',
    ],
    [
      OssoActions.devModeLogin('a'),
      'dev/login/a?useOsso=0&doRedirect=0',
      refused('No such user', 404),
      ['Dev Mode Login Failed', 'Failure Notification'],
      undefined,
      'No such user',
    ],
    [
      OssoActions.devModeLogin('a'),
      'dev/login/a?useOsso=0&doRedirect=0',
      refused('Broken', 500),
      ['Dev Mode Login Failed', 'Failure Notification'],
      undefined,
      'Internal Server Error - Broken',
    ],
  ])('%o', (action, path, body, types, route, message) => {
    const { store, answer, navigate, outcome, actions } = setUp();
    TestBed.inject(OssoService).setEmailToken('token1');
    store.dispatch(action);
    answer(path, body, 'status' in body ? { status: body.status as number } : {});
    expect(outcome().slice(1)).toEqual(types.map(type => expect.stringMatching(new RegExp(`^\\[\\w+\\] ${type}$`))));
    expect(navigate.mock.calls.map(([commands]) => commands)).toEqual(route === undefined ? [] : [[route]]);
    expect(actions.find(({ type }) => type.endsWith('Failure Notification'))?.payload).toEqual(message && { message });
  });
});

describe('an answer that nobody reads', () => {
  const record = { username: 'new@demo.example' } as RegistrationRecord;
  const reset = { resetPasswordId: 'id', newPassword: 'Secret12', confirmPassword: 'Secret12' };

  it.each<[Action, string]>([
    [OssoActions.registerANewUser(record), '/osso/registration'],
    [OssoActions.validateRegistrationID('a'), '/registration/complete'],
    [OssoActions.sendForgotPasswordEmail('a'), '/password/sendmail'],
    [OssoActions.sendExpiredPasswordEmail(), '/expired/sendmail'],
    [OssoActions.validateResetPasswordID('a'), '/validate-reset-password-id'],
    [OssoActions.resetPassword(reset), '/password/reset'],
    [OssoActions.updateProfile({ firstName: 'Ada' } as OssoProfile), '/osso/profile'],
    [OssoActions.userProfileResetPassword('a'), '/password/sendmail'],
  ])('may be a plain "OK", but not the page of a proxy: %o', (action, path) => {
    const { store, http, outcome } = setUp();
    for (const [text, result] of [
      ['OK', 'Success'],
      [' <html>', 'Failed'],
    ]) {
      TestBed.inject(OssoService).setEmailToken('token1');
      store.dispatch(action);
      const unreadable = Object.assign(new ProgressEvent('parse'), { text });
      http.expectOne(({ url }) => url.endsWith(path)).error(unreadable, { status: 200, statusText: 'OK' });
      expect(outcome().join().toLowerCase()).toContain(`${action.type} ${result}`.toLowerCase());
    }
  });
});

it('signs in by user name alone where development allows it', () => {
  const { answer, outcome } = setUp();
  TestBed.inject(AuthFacade).devLogin('ada');
  answer('doRedirect=0', { authToken: TOKEN, refreshToken: 'refresh' });
  expect(outcome()).toEqual(expect.arrayContaining(['[OSSO] Dev Mode Login Success', '[Authentication] Login Success']));
  expect(localStorage.getItem('auth_token')).toBe(TOKEN);
});

it('opens the screen for a new password to nobody but the owner of a valid link', async () => {
  const { answer } = setUp();
  const guard = TestBed.inject(ResetPasswordGuard);
  expect(String(await firstValueFrom(guard.canActivate()))).toBe('/');
  TestBed.inject(PasswordFacade).validateResetPasswordId('id');
  answer('/validate-reset-password-id', {});
  TestBed.inject(PasswordFacade).resetResetPasswordStage();
  expect(await firstValueFrom(guard.canActivate())).toBe(true);
});

it('sends a visitor without a reset id to the login page', () => {
  const { navigate, http } = setUp();
  TestBed.createComponent(OssoResetPasswordVerifyComponent);
  expect(navigate).toHaveBeenCalledWith([''], { replaceUrl: true });
  http.verify();
});

it('leaves a newcomer alone who has gone elsewhere during the check of their address', async () => {
  const { store, http, navigate } = setUp();
  store.dispatch(OssoActions.enterPrefilledRegistrationFlow({ username: 'new@demo.example' }));
  const check = http.expectOne(({ url }) => url.endsWith('/username/validate'));
  await TestBed.inject(Router).navigateByUrl('/elsewhere');
  expect(check.cancelled).toBe(true);
  expect(navigate).not.toHaveBeenCalled();
});

it('forgets what an earlier check of an address said as soon as a new one starts', () => {
  const { store, answer } = setUp();
  const registration = TestBed.inject(RegistrationFacade);
  const state = () => store.selectSignal(selectOssoState)().registerUser;
  registration.validateRegistrationEmail('free@demo.example');
  answer('/username/validate', { exists: false });
  expect(state()).toMatchObject({ validatedEmail: true });
  registration.validateRegistrationEmail('taken@demo.example');
  expect(state()).toMatchObject({ validatedEmail: false });
  answer('/username/validate', { exists: true });
  expect(state()).toMatchObject({ validatedEmail: false, error: { error: { message: 'EMAIL_FAILURE_MESSAGE' } } });
});

/** Loses the answers to all requests that must not be repeated. */
const losesAnswers = {
  provide: HTTP_INTERCEPTORS,
  useValue: {
    intercept: (request: HttpRequest<unknown>, next: HttpHandler) =>
      request.context.get(NOT_TWICE) ? throwError(() => UNANSWERED_ERROR) : next.handle(request),
  },
  multi: true,
};

it.each([
  { exists: true, outcome: '[OSSO] Register a new user Success' },
  { exists: false, outcome: '[OSSO] Register a new user Failed' },
])('after a lost answer, an account is there if its address is taken now ($exists)', ({ exists, outcome }) => {
  const { answer, newTypes } = setUp({}, [losesAnswers]);
  newTypes();
  TestBed.inject(RegistrationFacade).registerUser({ username: 'new@demo.example' } as RegistrationRecord);
  answer('/username/validate', { exists });
  expect(newTypes().at(-1)).toBe(outcome);
});

it.each([
  { status: 400, message: 'INVALID_RESET_PASSWORD_ID', outcome: '[OSSO] Reset Password Success' },
  { status: 400, message: 'RESET_PASSWORD_LINK_EXPIRED', outcome: '[OSSO] Reset Password Failed' },
  { status: 200, message: undefined, outcome: '[OSSO] Reset Password Success' },
])('after a lost answer, a new password is sent once more ($message)', ({ status, message, outcome }) => {
  const { answer, newTypes } = setUp({}, [losesAnswers]);
  TestBed.inject(PasswordFacade).resetPassword('id', 'Secret12', 'Secret12');
  answer('/password/reset', { message }, { status });
  expect(newTypes().at(-1)).toBe(outcome);
});

it.each([
  ['/?errorMessage=account_locked', 'Failure', 'Your account has been locked, please try again in 10 minutes.'],
  ['/?slo=1', 'Success', 'You have successfully logged out!'],
])('tells what the identity provider says in %s, once', (address, kind, message) => {
  const { actions } = setUp();
  TestBed.inject(Location).replaceState(address);
  TestBed.inject(LoginFacade);
  expect(actions.at(-1)).toMatchObject({ type: `[Authentication] ${kind} Notification`, payload: { message } });
  expect(TestBed.inject(Location).path()).not.toContain('?');
});

it.each([
  ['leaves', AuthenticationActions.logout()],
  ['is followed by another', AuthenticationActions.loginSuccess({ token: jwt() })],
])('drops the profile of a member who %s before it has come', (_, next) => {
  const { http, store } = setUp();
  TestBed.inject(UserProfileFacade).getAuthProfile();
  const request = http.expectOne(({ url }) => url.endsWith('/osso/profile'));
  store.dispatch(next);
  expect(request.cancelled).toBe(true);
});

describe('the sign-in form', () => {
  @Component({
    template: `<ostrel-login-form [formGroup]="formGroup" (bypassedLogin)="bypassed.push($event)">
      <input name="Username" formControlName="username" /><input name="Password" formControlName="password" />
    </ostrel-login-form>`,
    imports: [OssoModule, ReactiveFormsModule],
  })
  class LoginPage {
    readonly form = viewChild.required(OstrelLoginFormComponent);
    readonly bypassed: unknown[] = [];
    readonly formGroup = new FormGroup({
      username: new FormControl('Ada@demo.example', Validators.required),
      password: new FormControl('right', Validators.required),
    });
  }

  function draw(config: ProvidedAuthConfig) {
    const library = setUp(config);
    const fixture = TestBed.createComponent(LoginPage);
    fixture.detectChanges();
    const { formGroup, bypassed, form } = fixture.componentInstance;
    const component = form();
    const element: HTMLFormElement = fixture.nativeElement.querySelector('form');
    const submit = vi.spyOn(element, 'submit').mockReturnValue();
    library.actions.length = 0;
    return { ...library, formGroup, component, element, submit, bypassed };
  }

  it('posts what the host’s inputs hold, from the page of a desktop browser', () => {
    const { formGroup, component, element, submit, outcome } = draw({ common: { phoneBrowserTesting: true } });
    expect(element.id).toMatch(/^login-form-\d+$/);
    formGroup.setValue({ username: 'ada@demo.example', password: 'new' });
    component.preLogin();
    component.formSubmit();
    expect(outcome()).toEqual(['[OSSO] Check Federated User', '[OSSO] Create and Set Email Token']);
    expect(submit).toHaveBeenCalledOnce();
    expect(element.action).toBe('https://idp.example/login');
    expect([...new FormData(element)]).toEqual([
      ['Username', 'ada@demo.example'],
      ['Password', 'new'],
      ['Username', 'ada@demo.example'],
      ['ApplicationName', 'TALLIVOCARE_AWS'],
      ['RPID', 'urn:node:tallivocare'],
      ['FailureUrl', 'https://back.example/api/osso/login/failed'],
      ['RelayState', ''],
    ]);
  });

  it('posts from a hidden window on the phone', () => {
    const { component, submit, browser } = draw({});
    component.formSubmit();
    expect(submit).not.toHaveBeenCalled();
    expect(browser.lastWindow.postedForm).toMatchObject({
      Username: 'Ada@demo.example',
      Password: 'right',
      RPID: 'urn:node:tallivocare',
    });
  });

  it('hands its values to a host that signs in by itself', () => {
    const { component, submit, bypassed, outcome } = draw({ osso: { bypassOsso: true } });
    component.preLogin();
    component.formSubmit();
    expect(bypassed).toEqual(Array(2).fill({ username: 'Ada@demo.example', password: 'right' }));
    expect(submit).not.toHaveBeenCalled();
    expect(outcome()).toEqual([]);
  });
});

describe('a new password', () => {
  it.each([
    ['Secret12', true],
    ['secret1!', true],
    ['secret12', false],
    ['Secret 12', false],
    ['Secre12', false],
    ['Secretly', false],
    ['secret1\\', false],
  ])('%j is good enough: %s', (password, good) => {
    setUp();
    expect(TestBed.inject(PasswordFacade).passwordRuleRegex.test(password)).toBe(good);
  });

  it('must be confirmed and must differ from the old one', () => {
    setUp();
    const passwords = TestBed.inject(PasswordFacade);
    const group = new FormGroup(
      { currentPassword: new FormControl(''), newPassword: new FormControl('a'), confirmPassword: new FormControl('') },
      [passwords.passwordMatchValidator(), passwords.passwordNotMatchValidator()],
    );
    const errors = () => [group.controls.newPassword.errors, group.controls.confirmPassword.errors];
    expect(errors()).toEqual([null, { noMatch: true }]);
    group.patchValue({ confirmPassword: 'a', currentPassword: 'a' });
    expect(errors()).toEqual([{ currentNewPassMatch: true }, null]);
    group.patchValue({ currentPassword: 'b' });
    expect(errors()).toEqual([null, null]);
  });
});

it('knows a flag for every place that the country list may name', () => {
  expect(Object.keys(COUNTRY_CODES)).toHaveLength(280);
  expect([COUNTRY_CODES['Bernin'], COUNTRY_CODES['Kosovo'], COUNTRY_CODES['Atlantis']]).toEqual(['FR', 'XK', undefined]);
});
