/*
 * Drives the drawn login page from typing or a biometric tap to the form posted in a fake browser
 * window. The tests open the page with `open`, which sets up a test bed and returns handles to the
 * page and its fakes. A sign-in then waits for the blacklist answer, which a test gives through
 * `check`. The outcome is read from the windows, toasts, stored secrets and navigation calls.
 */
import { TestBed } from '@angular/core/testing';
import { AlertController } from '@ionic/angular/alert-controller';
import { NavController } from '@ionic/angular/nav-controller';
import { MfaActions } from '~/auth/core';
import { BiometricError, BiometricErrorCode, Biometrics, DeviceSettings } from '~/device';
import { I18nFacadeService, LOGGER_SETTINGS } from '~/mobile-platform';
import { SolvanceModule } from '~/ui/solvance';
import { draw } from '~/testing';
import { launch, TOKEN } from '~/testing/app-sign-in';
import { RegistrationServiceModule } from '../registration/registration.service';
import { LoginPageComponent } from './login-page.component';
import { LoginPageModule } from './login-page.module';

/**
 * With this stored configuration the page starts the sign-in itself on entering, without a form.
 */
const SSO = { type: 'sso', sso: { loginUrl: 'https://acme.example/login' } };
/**
 * Marks the phone as used before, so the page opens on the login tab; an empty storage opens the
 * registration.
 */
const known = { 'has-logged-in': 'true' };

/** Opens the page on a phone whose biometric check ends as `check` says. */
function open(
  storage: Record<string, string> = known,
  check: { unavailable?: true; fails?: BiometricErrorCode; logLevel?: string } = {},
) {
  // Both rejections carry a BiometricError, because the service picks its toast by the error's
  // code.
  const biometrics: Biometrics = {
    checkAvailable: () =>
      check.unavailable ? Promise.reject(new BiometricError('', BiometricErrorCode.UNAVAILABLE)) : Promise.resolve(),
    authenticate: vi.fn(() => (check.fails ? Promise.reject(new BiometricError('', check.fails)) : Promise.resolve())),
  };
  // Filled by present and not by create, so an alert that is built but never presented doesn't
  // count.
  const alerts: { header: string; buttons: { handler(): void }[] }[] = [];
  const openSecurity = vi.fn();
  // Modules and providers must be complete before the first inject, after which the test bed takes
  // no more configuration.
  TestBed.configureTestingModule({ imports: [SolvanceModule.forRoot(), LoginPageModule, RegistrationServiceModule] });
  const phone = launch(storage, [
    { provide: LOGGER_SETTINGS, useValue: { level: check.logLevel ?? 'error' } },
    { provide: Biometrics, useValue: biometrics },
    { provide: DeviceSettings, useValue: { openSecurity } },
    {
      provide: AlertController,
      useValue: { create: async (options: (typeof alerts)[0]) => ({ present: async () => void alerts.push(options) }) },
    },
  ]);
  const texts = TestBed.inject(I18nFacadeService);
  texts.isReady$.next(true);
  // Gives each text as its feature and key, such as "login-page: DISMISSED", so the expectations
  // don't depend on wording.
  vi.spyOn(texts, 'get').mockImplementation((feature, key) => `${feature}: ${key}`);
  // Records the target without leaving the page.
  const forward = vi.spyOn(TestBed.inject(NavController), 'navigateForward').mockResolvedValue(true);

  const page = draw(LoginPageComponent);
  // Calls the Ionic hook by hand; a second call stands for a later visit.
  const enter = () => {
    page.component.ionViewDidEnter();
    page.show();
  };
  enter();
  const input = (name: string) => page.host.querySelector<HTMLInputElement>(`input[name=${name}]`)!;
  // Setting the value alone fires no event, and the form control would stay empty without the one
  // sent here.
  const fill = (name: string, text: string) => {
    input(name).value = text;
    input(name).dispatchEvent(new Event('input'));
  };
  // Draws first, so the click meets the current state. A selector that matches nothing is passed
  // over silently.
  const press = (selector: string) => {
    page.show();
    page.host.querySelector<HTMLElement>(selector)?.click();
  };
  return {
    ...phone,
    ...page,
    biometrics,
    alerts,
    openSecurity,
    forward,
    enter,
    input,
    press,
    signInWith(username: string, password: string) {
      fill('Username', username);
      fill('Password', password);
      press('#ossoSubmitBtn');
    },
    tab: () => page.host.querySelector('[aria-selected=true]')?.textContent,
    /** Answers the check of an address, and waits for what follows. */
    async check(email: string, body: unknown, status = 200) {
      // The request may go out only after some promise steps, as in the biometric sign-in, so this
      // retries until it is there. It matches the exact address and fails if two such requests are
      // open.
      const request = await vi.waitFor(() =>
        phone.http.expectOne(({ url, params }) => url.endsWith('/proxy/login/blacklist') && params.get('email') === email),
      );
      request.flush(body as object, { status, statusText: 'answered' });
      // The timer fires after the promise steps that the answer has set off, so the window or
      // toast is there when this returns.
      await new Promise(done => setTimeout(done));
    },
    // Gives what follows the path in each matching request, and takes those requests off the open
    // list, so a second call doesn't return them again.
    asked: (path: string) => phone.http.match(({ url }) => url.includes(path)).map(({ request }) => request.url.split(path)[1]),
  };
}

const clean = { isBlacklisted: false, companyCode: 'ACME' };

afterEach(() => {
  vi.restoreAllMocks();
});

it('signs in with the address in its plain form, and keeps the pair for the next time', async () => {
  const page = open();
  page.signInWith('Ada@ACME.example', 'right');
  expect(page.asked('/email-token/')).toEqual([encodeURIComponent('Ada@ACME.example')]);
  await page.check('ada@acme.example', clean);
  expect(page.browser.lastWindow.postedForm).toMatchObject({ Username: 'ada@acme.example', Password: 'right' });
  expect(page.asked('/homerealm/')).toEqual([encodeURIComponent('ada@acme.example')]);
  // The pair is saved before any answer from the identity provider, hence under the unverified
  // keys.
  expect(Object.fromEntries(page.secrets)).toEqual({ unverified_username: 'ada@acme.example', unverified_password: 'right' });
});

it('counts taps during an attempt as none, and takes the next one after it', async () => {
  const page = open();
  page.signInWith('ada@acme.example', 'wrong');
  // A second attempt would send a second check, and the `check` below would then fail.
  page.press('#ossoSubmitBtn');
  await page.check('ada@acme.example', clean);
  page.press('#ossoSubmitBtn');
  expect(page.browser.windows).toHaveLength(1);
  // The error in the address ends the attempt, so the next tap counts again.
  page.browser.lastWindow.emit('loadstart', 'https://app.example/?errorMessage=SERVER_ERROR');
  page.press('#ossoSubmitBtn');
  await page.check('ada@acme.example', clean);
  expect(page.browser.windows).toHaveLength(2);
});

it('writes neither password, code nor token to the log, whatever its level', async () => {
  const written: string[] = [];
  for (const method of ['trace', 'debug', 'info', 'log', 'warn', 'error'] as const) {
    // Written as JSON, so secrets inside nested objects are found too.
    vi.spyOn(console, method).mockImplementation((...parts) => void written.push(JSON.stringify(parts)));
  }
  const page = open(known, { logLevel: 'trace' });
  page.signInWith('ada@acme.example', 'right');
  await page.check('ada@acme.example', clean);
  page.browser.lastWindow.signIn(TOKEN);
  page.answer('/mfa/user-info', { status: 'VERIFIED', username: 'ada@acme.example' });
  page.store.dispatch(MfaActions.authenticateMethod({ code: '246810', type: 'EMAIL' }));
  page.answer('/mfa/authenticate', {});

  const log = written.join('\n');
  // Proves that the log was really written; an empty one would pass the search below.
  expect(log).toContain('Authenticate Method Success');
  // The password is sought with its JSON quotes, so the word "right" within a longer text doesn't
  // count as a leak.
  for (const secret of ['"right"', '246810', TOKEN, 'refresh1']) expect(log).not.toContain(secret);
});

it("does not look up where the company's own staff sign in", async () => {
  const page = open();
  // The capital in the domain shows that staff are recognised by the address in lower case.
  page.signInWith('bo@Ostrel.example', 'right');
  await page.check('bo@ostrel.example', clean);
  expect(page.browser.windows).toHaveLength(1);
  expect(page.asked('/homerealm/')).toEqual([]);
});

it.each([
  [
    'leads to the page for invalid accounts',
    { isBlacklisted: true, companyCode: 'ACME' },
    200,
    [],
    { email: 'ada@acme.example', companyCode: 'ACME' },
  ],
  ['does so without a company too', { isBlacklisted: true }, 200, [], { email: 'ada@acme.example' }],
  ['tells nobody that an address is unknown', {}, 404, ['blacklist: invalid-username-password'], undefined],
  ['says that something went wrong', {}, 500, ['blacklist: something-went-wrong'], undefined],
])('%s instead of signing in', async (_, body, status, toasts, parameters) => {
  const page = open();
  page.signInWith('ada@acme.example', 'right');
  await page.check('ada@acme.example', body, status);
  expect(page.toasts).toEqual(toasts);
  // In the rows without parameters both sides are undefined, which proves that the page led
  // nowhere.
  expect(page.forward.mock.lastCall?.[0]).toEqual(parameters && ['invalid-account', parameters]);
  expect(page.browser.windows).toEqual([]);
  expect(page.hide).toHaveBeenCalled();
});

it('opens for new members where they register, and for others where they sign in', () => {
  const page = open({});
  expect(page.tab()).toContain('register');
  page.host.querySelector<HTMLElement>('[role=tab]')!.click();
  // The check stays unanswered on purpose: the page remembers the member as soon as the attempt
  // starts, not when it succeeds.
  page.signInWith('ada@acme.example', 'wrong');
  page.enter();
  expect(page.tab()).toContain('login');
  // The page can't be opened with another storage until the used test bed is reset.
  TestBed.resetTestingModule();
  expect(open().tab()).toContain('login');
});

it("starts the company's own sign-in at each visit", () => {
  const page = open({ 'mp#auth-config': JSON.stringify(SSO) });
  // Counted after the first visit, so the test asks for exactly one more window at the second.
  const before = page.browser.windows.length;
  page.browser.lastWindow.emit('exit');
  page.enter();
  expect(page.browser.windows.length).toBe(before + 1);
  expect(page.host.querySelector('input')).toBeNull();
});

it.each<[string, (page: ReturnType<typeof open>) => void]>([
  ['is left', page => page.component.ionViewDidLeave()],
  ['comes back from the browser’s history', () => dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }))],
])('forgets what was typed when it %s', (_, happens) => {
  const page = open();
  // The check is left open, so the form is emptied in the middle of an attempt.
  page.signInWith('ada@acme.example', 'right');
  happens(page);
  expect(page.input('Password').value).toBe('');
});

describe('biometric sign-in', () => {
  // The keys of a verified pair; a typed sign-in fills the unverified ones first.
  const pair = { verified_username: 'ada@acme.example', verified_password: 'right' };

  it('replays the kept pair once the phone knows the member', async () => {
    const page = open();
    for (const [key, value] of Object.entries(pair)) page.secrets.set(key, value);
    page.press('.tc-p-login__biometric');
    // The second tap falls into the running attempt, so the phone asks just once.
    page.press('.tc-p-login__biometric');
    await page.check('ada@acme.example', clean);
    expect(page.biometrics.authenticate).toHaveBeenCalledExactlyOnceWith('login-page: PLEASE_AUTHENTICATE');
    expect(page.browser.lastWindow.postedForm).toMatchObject({ Username: 'ada@acme.example', Password: 'right' });
  });

  // The first row fails for lack of a stored pair, before the phone is asked; the others fail at
  // the phone's prompt.
  it.each([
    ['needs a password sign-in first', {}, {}, 'NOT_VERIFIED'],
    ['can be dismissed', pair, { fails: BiometricErrorCode.DISMISSED }, 'DISMISSED'],
    ['may not know the member', pair, { fails: BiometricErrorCode.UNKNOWN_ERROR }, 'AUTHENTICATION_FAILED'],
  ])('%s', async (_, secrets, check, text) => {
    const page = open(known, check);
    for (const [key, value] of Object.entries(secrets)) page.secrets.set(key, value);
    page.press('.tc-p-login__biometric');
    await vi.waitFor(() => expect(page.toasts).toEqual([`login-page: ${text}`]));
    expect(page.browser.windows).toEqual([]);
  });

  it("leads to the phone's settings where it is switched off", async () => {
    const page = open(known, { unavailable: true });
    page.press('.tc-p-login__biometric');
    await vi.waitFor(() => expect(page.alerts).toHaveLength(1));
    // The fake alert draws nothing, so its button is pressed through its handler.
    page.alerts[0].buttons[0].handler();
    expect(page.openSecurity).toHaveBeenCalled();
  });
});
