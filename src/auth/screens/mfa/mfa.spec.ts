import { TestBed } from '@angular/core/testing';
import { AuthenticationActions, AuthFacade, MfaActions, type MfaUser } from '~/auth/core';
import { draw } from '~/testing';
import { jwt } from '~/testing/sign-in';
import { signInScreens } from '~/testing/sign-in-screens';
import { MfaAccountVerifyComponent } from './account-verify.component';
import { MfaContactMethodComponent } from './contact-method.component';
import { SolvanceMfaModule } from './solvance-mfa.module';

beforeEach(() => TestBed.configureTestingModule({ imports: [SolvanceMfaModule] }));

const WAIT_KEY = 'verify_code_start_time';
const work = { label: 'Work Email', emailAddress: 'ada@acme.example' };
const mobile = { label: 'Mobile', countryCode: '1', phoneNumber: '2025550143' };

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2027-03-01T08:00:00') });
});

afterEach(() => {
  vi.useRealTimers();
});

function open(user: Partial<MfaUser>, waitStarted?: number) {
  const library = signInScreens();
  TestBed.inject(AuthFacade).successfulLogin({ token: jwt(), refreshToken: 'refresh' });
  library.store.dispatch(MfaActions.loadUserInfoOnlySuccess({ status: 'UNVERIFIED', username: 'ada@acme.example', ...user }));
  if (waitStarted !== undefined) localStorage.setItem(WAIT_KEY, `${Date.now() - waitStarted * 1000}`);
  const page = draw(MfaContactMethodComponent);

  const find = <E extends HTMLElement>(selector: string) => page.host.querySelector<E>(selector)!;
  const button = (text: string) =>
    [...document.querySelectorAll<HTMLButtonElement>('button, solvance-option, solvance-radio-button label')].find(element =>
      element.textContent?.includes(text),
    )!;
  const after = <T>(result: T): T => {
    page.show();
    return result;
  };
  return {
    ...library,
    ...page,
    text: () => page.host.textContent?.replace(/\s+/g, ' ') ?? '',
    canPress: (text: string) => !button(text).disabled,
    press: (text: string) => after(button(text).click()),
    pressTwice(text: string) {
      const pressed = button(text);
      pressed.click();
      after(pressed.click());
    },
    choose(contact: string) {
      after(find('.solvance-control__input-wrapper').click());
      after(button(contact).click());
    },
    type(selector: string, text: string) {
      const input = find<HTMLInputElement>(selector);
      input.value = text;
      after(input.dispatchEvent(new Event('input')));
    },
    pass: (seconds: number) => after(vi.advanceTimersByTime(seconds * 1000)),
    /** Answers a request, and gives the body that was sent. */
    respond(path: string, body: object = {}, status = 200) {
      const { body: sent } = library.answer(path, body, { status });
      page.show();
      const { devicePrint: _, ...rest } = sent as Record<string, unknown>;
      return rest;
    },
  };
}

it('enrols the first address, which it knows already, then sends the code there and takes it as typed', () => {
  const screen = open({});
  expect(screen.host.querySelector('input')!.value).toBe('ada@acme.example');
  screen.press('Send Code');
  expect(screen.respond('/update-user-and-enroll', { status: 'UNVERIFIED' })).toMatchObject({
    type: 'EMAIL',
    contactDetails: { emailList: [{ label: 'Email', emailAddress: 'ada@acme.example' }] },
  });
  expect(screen.respond('/mfa/challenge')).toMatchObject({ type: 'EMAIL', contactDetailsLabel: 'Email' });
  expect(screen.text()).toContain('We sent a code to ada@acme.example.');

  screen.type('input', ' 1234 ');
  screen.press('Confirm');
  expect(screen.canPress('Confirm')).toBe(false);
  expect(screen.respond('/mfa/authenticate')).toEqual({ authenticationToken: ' 1234 ', type: 'EMAIL' });
  expect(localStorage.getItem(WAIT_KEY)).toBeNull();
});

it('saves a corrected address before it asks for a code, and one that could not be saved once more', () => {
  const screen = open({});
  screen.press('Send Code');
  screen.respond('/update-user-and-enroll', { message: 'InvalidEmail' }, 400);
  screen.press('Send Code');
  screen.respond('/update-user-and-enroll', { status: 'UNVERIFIED' });
  screen.respond('/mfa/challenge', { message: 'EmailSendError' }, 400);
  screen.pass(900);

  screen.press('Send Code');
  screen.respond('/mfa/challenge', { message: 'EmailSendError' }, 400);
  screen.pass(900);

  screen.type('input', 'ada@work.example');
  screen.press('Send Code');
  expect(screen.respond('/update-user-and-enroll', { status: 'UNVERIFIED' })).toMatchObject({
    contactDetails: { emailList: [{ emailAddress: 'ada@work.example' }] },
  });
});

it('takes a phone number only after its own check', () => {
  const screen = open({});
  screen.press('Use a phone number instead.');
  screen.type('input', '202 555 0143');
  screen.pass(0.25);
  const valid = { valid: true, countryCode: '1', nationalNumber: '2025550143' };
  expect(screen.respond('/validate-phone-number', valid)).toEqual({ phoneNumber: '202 555 0143' });
  expect(screen.canPress('Send Code')).toBe(true);

  screen.type('input', '202 555 01');
  expect(screen.canPress('Send Code')).toBe(false);
  screen.pass(0.25);
  screen.type('input', '202 555 0199');
  screen.pass(0.25);
  const [outdated, current] = screen.http.match(({ url }) => url.endsWith('/validate-phone-number'));
  expect(outdated.cancelled).toBe(true);
  current.flush({ ...valid, nationalNumber: undefined });
  screen.show();
  expect(screen.canPress('Send Code')).toBe(false);
  screen.host.querySelector('input')!.dispatchEvent(new Event('blur'));
  screen.show();
  expect(screen.text()).toContain('Invalid format.');
});

it('says once that a phone number is wrong, and no more when another one is right or was not checked', () => {
  const screen = open({});
  const message = () => screen.host.querySelector('[role=alert]');
  const correct = (number: string, body: object, status = 200) => {
    screen.type('input', number);
    const meanwhile = message();
    screen.pass(0.25);
    screen.respond('/validate-phone-number', body, status);
    return meanwhile;
  };
  screen.press('Use a phone number instead.');
  correct('1', { valid: false });
  screen.host.querySelector('input')!.dispatchEvent(new Event('blur'));
  screen.show();
  const told = message();
  expect(told).not.toBeNull();
  // A message that came anew would be read out anew.
  expect(correct('12', { valid: false })).toBe(told);
  expect(message()).toBe(told);
  correct('123', {}, 500);
  expect(message()).toBeNull();
  correct('12', { valid: false });
  correct('2025550143', { valid: true, countryCode: '1', nationalNumber: '2025550143' });
  expect([message(), screen.canPress('Send Code')]).toEqual([null, true]);
});

it('lets members with verified contacts choose one, and a text or a call', () => {
  const screen = open({ status: 'VERIFIED', contactDetails: { emailList: [work], phoneList: [mobile] } });
  expect(screen.canPress('Send Code')).toBe(false);
  screen.choose('Mobile - 2025550143');
  screen.press('Call Me');
  screen.press('Send Code');
  expect(screen.respond('/mfa/challenge')).toMatchObject({ type: 'PHONE', contactDetailsLabel: 'Mobile' });
  expect(screen.text()).toContain('We’ll call 2025550143 soon');
  expect(screen.text()).toContain("Didn't receive a call?");
});

it('keeps the choice when the contacts arrive once more', () => {
  const user = (): MfaUser => ({ status: 'VERIFIED', contactDetails: { emailList: [{ ...work }], phoneList: [{ ...mobile }] } });
  const screen = open(user());
  screen.choose('Mobile - 2025550143');
  screen.store.dispatch(MfaActions.loadUserInfoSuccess(user()));
  screen.show();
  expect(screen.text()).toContain('Mobile - 2025550143');
});

it('takes the code for the contact that it went to, whatever the member has begun to enter since', () => {
  const screen = open({});
  screen.press('Send Code');
  screen.respond('/update-user-and-enroll', { status: 'UNVERIFIED' });
  screen.respond('/mfa/challenge');
  screen.host.querySelector<HTMLElement>('.auth-container__navigation button')!.click();
  screen.show();
  screen.press('Use a phone number instead.');
  screen.press('Skip');
  expect(screen.text()).toContain('We sent a code to ada@acme.example.');
  screen.type('input', '1234');
  screen.press('Confirm');
  expect(screen.respond('/mfa/authenticate')).toMatchObject({ type: 'EMAIL' });
});

it('takes the code for the contact that it went to, whichever is chosen now', () => {
  const screen = open({ status: 'VERIFIED', contactDetails: { emailList: [work], phoneList: [mobile] } });
  screen.choose('Work Email - ada@acme.example');
  screen.press('Send Code');
  screen.respond('/mfa/challenge');
  screen.host.querySelector<HTMLElement>('.auth-container__navigation button')!.click();
  screen.show();
  screen.choose('Mobile - 2025550143');
  screen.press('Skip');
  expect(screen.text()).toContain('We sent a code to ada@acme.example.');
  screen.type('input', '1234');
  screen.press('Confirm');
  expect(screen.respond('/mfa/authenticate')).toMatchObject({ type: 'EMAIL' });
});

it('asks for one code, however often the button is tapped', () => {
  const screen = open({});
  screen.pressTwice('Send Code');
  screen.respond('/update-user-and-enroll', { status: 'UNVERIFIED' });
  screen.respond('/mfa/challenge');
  screen.pass(900);
  screen.pressTwice('Resend code');
  screen.respond('/mfa/challenge');
});

it('keeps saying that a phone number is wrong after a look at the other way', () => {
  const screen = open({});
  screen.press('Use a phone number instead.');
  screen.type('input', '12');
  screen.pass(0.25);
  screen.respond('/validate-phone-number', { valid: false });
  screen.host.querySelector('input')!.dispatchEvent(new Event('blur'));
  screen.press('Use email address instead.');
  screen.press('Use a phone number instead.');
  expect(screen.text()).toContain('Invalid format.');
});

describe('the wait for another code', () => {
  it.each([
    ['is over when none was asked for', undefined, undefined],
    ['goes on after a restart', 300, '10:00'],
    ['is over after its time', 901, undefined],
    ['does not trust a start in the future', -86_400, undefined],
  ])('%s', (_, started, shown) => {
    const screen = open({}, started);
    expect(/Resend code in (\d+:\d\d)/.exec(screen.text())?.[1]).toBe(shown);
    expect(screen.canPress('Send Code')).toBe(!shown);
    expect(localStorage.getItem(WAIT_KEY) !== null).toBe(!!shown);
  });

  it('follows the clock, and ends with a new code on offer', () => {
    const screen = open({}, 0);
    screen.press('Skip');
    screen.pass(835);
    expect(screen.text()).toContain('Resend code in 1:05');
    vi.setSystemTime(Date.now() + 60_000);
    screen.pass(1);
    expect(screen.text()).toContain('Resend code in 0:04');
    screen.pass(4);
    expect(screen.canPress('Resend code')).toBe(true);
  });

  it('starts after a refused request too, and leaves the member where they are', () => {
    const screen = open({ status: 'VERIFIED', contactDetails: { emailList: [work] } });
    screen.choose('Work Email - ada@acme.example');
    screen.press('Send Code');
    screen.respond('/mfa/challenge', { message: 'EmailSendError' }, 500);
    expect(screen.text()).toContain('Resend code in 15:00');
    expect(screen.canPress('Send Code')).toBe(false);
  });
});

it('shows the same when the session has timed out', () => {
  const screen = open({ status: 'VERIFIED', contactDetails: { emailList: [work] } });
  const before = screen.text();
  screen.store.dispatch(AuthenticationActions.sessionTimeoutCustomLogout());
  screen.show();
  expect(screen.text()).toBe(before);
});

it('takes a code that came in a way it has no words for', () => {
  signInScreens();
  const { host } = draw(MfaAccountVerifyComponent, { contactMethod: work, contactType: 'PIGEON' as never });
  expect(host.querySelector('input')).not.toBeNull();
  expect([...host.querySelectorAll('solvance-auth-description')].map(text => text.textContent!.trim())).toEqual(['']);
});
