/*
 * Drives the screens for contacts and codes through their rendered pages, with a simulated back
 * end and fake timers. open() signs in, fills the store, draws a screen and returns helpers that
 * find elements by their names. A test presses or types, answers the resulting request with
 * respond(), and compares the body that was sent and what the page shows next. Requests wait for
 * their answer, which lets a test look at the state in between.
 */
import { type Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { page } from 'vitest/browser';
import { AuthFacade, MfaActions, type MfaUser } from '~/auth/core';
import { draw } from '~/testing';
import { olderSignInScreens } from '~/testing/older-sign-in-screens';
import { jwt } from '~/testing/sign-in';
import { OstrelMfaAccountVerifyComponent } from './challenge/account-verify.component';
import { OstrelMfaContactMethodComponent } from './challenge/contact-method.component';
import { MfaContactInformationComponent } from './enrolment/contact-information.component';
import { MfaEnrollComponent } from './enrolment/enroll.component';
import { MfaUpdateContactComponent } from './enrolment/update-contact.component';
import { OstrelMfaModule } from './ostrel-mfa.module';

const own = { label: 'Work Email', emailAddress: 'ada@acme.example', accountEmail: true as const };
const home = { label: 'Home', emailAddress: 'ada@home.example' };
const mobile = { label: 'Mobile', countryCode: '1', phoneNumber: '2025550143' };

beforeEach(() => {
  // The number checks wait for a pause in typing, and the modals open and close with a delay; the
  // tests step through both with pass().
  vi.useFakeTimers();
  TestBed.configureTestingModule({ imports: [OstrelMfaModule] });
});

afterEach(() => {
  vi.useRealTimers();
});

function open<T>(screen: Type<T>, user: Partial<MfaUser>) {
  const library = olderSignInScreens();
  TestBed.inject(AuthFacade).successfulLogin({ token: jwt(), refreshToken: 'refresh' });
  // Both dispatches must come before draw(): the dialogs read the dial prefixes synchronously when
  // they are created, and stored prefixes keep loadMissingCountryCodes() from sending a request.
  library.store.dispatch(
    MfaActions.loadSystemInfoSuccess({ availablePhoneCountryCodes: [{ dialPrefix: 1 }, { dialPrefix: 49 }] }),
  );
  // The test's user comes last in the spread, so its contacts and credentials replace the default,
  // which has nothing enrolled.
  library.store.dispatch(
    MfaActions.loadUserInfoOnlySuccess({ status: 'UNVERIFIED', username: own.emailAddress, enrolledCredentials: [], ...user }),
  );
  const page = draw(screen);
  // The argument is evaluated before the call, so the event has already run when the page is drawn
  // again.
  const after = <R>(result: R): R => {
    page.fixture.detectChanges();
    return result;
  };
  /** The last element with this name: new elements stand at the end of the page. */
  const named = (name: string, elements = 'button, a, label') =>
    [...document.querySelectorAll<HTMLButtonElement>(elements)].filter(
      ({ textContent, ariaLabel }) => (ariaLabel ?? textContent ?? '').trim().replace(/ *\*$/, '') === name,
    );
  const field = (name: string) => {
    const label = named(name, 'label').at(-1) as unknown as HTMLLabelElement | undefined;
    return (label?.control ?? named(name, 'input, select').at(-1)) as HTMLInputElement;
  };
  return {
    ...library,
    ...page,
    text: () => page.host.innerText.replace(/\s+/g, ' '),
    values: () => [...page.host.querySelectorAll('input')].map(input => input.value),
    canPress: (name: string) => !named(name).at(-1)!.disabled,
    press: (name: string, index = -1) => after(named(name).at(index)!.click()),
    type(name: string, text: string) {
      const input = field(name);
      input.value = text;
      // Setting a value by script fires nothing, and Angular's form directives listen for change
      // on a select but for input on a text field.
      after(input.dispatchEvent(new Event(input.localName === 'select' ? 'change' : 'input')));
    },
    choose(select: string, option: string) {
      const label = named(select, 'label').at(-1)!;
      after(label.parentElement!.querySelector<HTMLElement>('.kvr-c-multi-select__toggle')!.click());
      after((named(option, 'ostrel-option label').at(-1) as unknown as HTMLLabelElement).control!.click());
    },
    pass: (time: number) => after(vi.advanceTimersByTime(time)),
    /** Answers a request, and gives the body that was sent. */
    respond(path: string, body: object, status = 200) {
      const { body: sent } = library.answer(path, body, { status });
      page.fixture.detectChanges();
      // devicePrint is dropped so that tests can compare the rest of the body exactly.
      const { devicePrint: _, ...rest } = sent as Record<string, unknown>;
      return rest;
    },
  };
}

const enrolled = (contactDetails: MfaUser['contactDetails']): Partial<MfaUser> => ({
  contactDetails,
  enrolledCredentials: ['EMAIL'],
});
const CHECK = '/mfa/validate-phone-number';
const SAVE = '/mfa/update-user-and-enroll';

describe('the enrolment page', () => {
  it("begins with the member's own address alone, then sends every contact with each new one", () => {
    const page = open(MfaContactInformationComponent, { contactDetails: { emailList: [own] } });
    expect([page.text().includes('ada@acme.example'), page.canPress('Continue')]).toEqual([true, false]);
    page.press('Use Information');
    page.press('Save');
    // The suggestion is built from the username and has no accountEmail flag, so the expected
    // contact leaves it out.
    const { accountEmail: _, ...address } = own;
    expect(page.respond(SAVE, enrolled({ emailList: [own] }))).toMatchObject({
      type: 'EMAIL',
      contactDetails: { emailList: [address] },
    });
    expect([page.text().includes('Use Information'), page.canPress('Continue')]).toEqual([false, true]);

    page.press('Add Another Contact Method');
    expect(page.canPress('Continue')).toBe(false);
    page.choose('Contact Method', 'Phone');
    page.choose('Country Code', '49');
    page.type('Phone Number', '030 / 123 456');
    page.type('Description', 'Mobile');
    page.press('Save');
    page.press('Save');
    const berlin = { valid: true, countryCode: '49', nationalNumber: '30123456' };
    // However often Save is pressed, one check at most may be running. match() also takes the
    // requests it finds out of the test controller, so Save is pressed once more to give respond()
    // a new one.
    expect(page.http.match(({ url }) => url.endsWith(CHECK)).filter(({ cancelled }) => !cancelled)).toHaveLength(1);
    page.press('Save');
    // The check gets the number as typed, behind the chosen prefix. What is saved is the national
    // number from the answer, 30123456, without the leading zero and the signs between.
    expect(page.respond(CHECK, berlin)).toEqual({ phoneNumber: '+49030 / 123 456' });
    expect(page.respond(SAVE, enrolled({}))).toMatchObject({
      type: 'PHONE',
      contactDetails: { emailList: [own], phoneList: [{ label: 'Mobile', countryCode: '49', phoneNumber: '30123456' }] },
    });
  });

  it('saves no number that the back end refuses, while typing or at the end', () => {
    const page = open(MfaContactInformationComponent, enrolled({ phoneList: [mobile] }));
    page.press('Edit');
    page.type('Phone Number', '12');
    page.press('Save');
    page.respond(CHECK, { valid: false });
    page.press('Save');
    page.type('Phone Number', '123');
    // Typing cancels the check that Save has started, and the single entry shows that no new one
    // begins before the pause of 500 ms is over.
    expect(page.http.match(({ url }) => url.endsWith(CHECK)).map(({ cancelled }) => cancelled)).toEqual([true]);
    page.pass(500);
    page.respond(CHECK, { valid: false });
    expect([page.canPress('Save'), page.canPress('Continue')]).toEqual([false, false]);
    page.http.expectNone(({ url }) => url.endsWith(SAVE));
  });

  it('says when a number could not be checked, and takes another try', () => {
    const page = open(MfaContactInformationComponent, enrolled({ phoneList: [mobile] }));
    // The stored number is checked after the pause although nobody has edited it, and that check
    // fails here too.
    page.pass(500);
    page.respond(CHECK, {}, 500);
    page.press('Edit');
    page.press('Save');
    page.respond(CHECK, {}, 500);
    expect(page.actions.at(-1)).toMatchObject({ payload: { message: 'An error has occurred' } });
    page.press('Save');
    page.respond(CHECK, { valid: true, countryCode: '1', nationalNumber: mobile.phoneNumber });
    page.respond(SAVE, enrolled({ phoneList: [mobile] }));
  });

  it('shows the stored contact after a cancelled or refused change', () => {
    const page = open(MfaContactInformationComponent, enrolled({ emailList: [home] }));
    const stored = page.values();
    page.press('Edit');
    page.choose('Contact Method', 'Phone');
    page.press('Cancel', 0);
    expect([page.values(), page.canPress('Continue')]).toEqual([stored, true]);

    page.press('Edit');
    page.type('Email Address', 'ada@new.example');
    page.press('Save');
    // The other cards are inert until the answer, since another change would undo this one.
    expect(page.host.querySelector('[inert] mfa-contact-information-form')).not.toBeNull();
    expect(page.respond(SAVE, { message: 'InvalidEmail' }, 400)).toMatchObject({
      contactDetails: { emailList: [{ ...home, emailAddress: 'ada@new.example' }] },
    });
    // On this page a refusal puts the stored values back, unlike in the dialogs, where the form
    // stays open with what was typed.
    expect([page.values(), page.canPress('Continue')]).toEqual([stored, true]);
    expect(page.host.querySelector('[inert]')).toBeNull();
  });

  it('asks before a contact goes, and keeps the last one', () => {
    const page = open(MfaContactInformationComponent, enrolled({ emailList: [own, home] }));
    page.press('Delete');
    page.press('Delete');
    page.pass(1);
    expect(document.querySelectorAll('mfa-confirmation-modal')).toHaveLength(1);
    // Key code 27 is Escape, which closes the question without an answer, so nothing may be sent.
    document.body.dispatchEvent(new KeyboardEvent('keydown', { keyCode: 27 }));
    page.pass(150);
    page.http.expectNone(({ url }) => url.endsWith(SAVE));

    // press() takes the last Delete, that of the second contact, so the first one remains.
    page.press('Delete');
    page.pass(1);
    page.press('Confirm');
    page.pass(150);
    // toEqual allows nothing more: apart from devicePrint, a removal sends the remaining set and
    // the locale, but no type as a save does.
    expect(page.respond(SAVE, enrolled({ emailList: [own] }))).toEqual({ contactDetails: { emailList: [own] }, locale: 'en-US' });
    expect(page.canPress('Delete')).toBe(false);
  });
});

it.each<Type<unknown>>([MfaContactInformationComponent, MfaUpdateContactComponent])(
  'asks again for the country codes that got lost at the sign-in, on %o',
  screen => {
    const { store, respond } = open(screen, enrolled({ emailList: [own] }));
    // This request dates from the sign-in; the screen sent none, as open() had already stored
    // prefixes.
    respond('/mfa/system-info', {}, 500);
    // Empties the prefixes again, so that the second draw() builds a screen that finds none and
    // asks for them.
    store.dispatch(MfaActions.loadSystemInfoSuccess({}));
    draw(screen);
    respond('/mfa/system-info', { availablePhoneCountryCodes: [{ dialPrefix: 1 }] });
  },
);

describe('the contact list of the dialogs', () => {
  it('keeps the rest after a removal, and closes its form when a change is taken', () => {
    const dialog = open(MfaUpdateContactComponent, enrolled({ emailList: [own, home] }));
    dialog.press('Delete');
    dialog.pass(1);
    dialog.press('Confirm');
    dialog.pass(150);
    // The answer leaves out the other contact, which must then disappear from the list.
    dialog.respond(SAVE, enrolled({ emailList: [own] }));
    expect([dialog.text().includes(home.emailAddress), dialog.text().includes(own.emailAddress)]).toEqual([false, true]);

    dialog.press('Edit');
    dialog.type('Description', 'Office');
    dialog.press('Save');
    expect(dialog.canPress('Continue')).toBe(false);
    dialog.respond(SAVE, { message: 'InvalidEmail' }, 400);
    // handleCancel() runs on updateUserInfoSuccess, not on a failure, so the form still holds the
    // typed text and Save can be pressed again.
    expect(dialog.values()).toContain('Office');
    dialog.press('Save');
    dialog.respond(SAVE, enrolled({ emailList: [{ ...own, label: 'Office' }] }));
    expect([dialog.text().includes('Office'), dialog.canPress('Continue')]).toEqual([true, true]);
  });

  it('lets a member go who was only to look, and has nothing enrolled', () => {
    // This user has neither contacts nor credentials; isOptional alone lets them go on, until a
    // form opens.
    const dialog = open(MfaUpdateContactComponent, {});
    expect(dialog.canPress('Continue')).toBe(true);
    dialog.press('Add Another Contact Method');
    expect(dialog.canPress('Continue')).toBe(false);
  });

  it('offers a newcomer the address of their account', () => {
    const dialog = open(MfaEnrollComponent, { contactDetails: { emailList: [{ ...own, label: 'Account' }] } });
    dialog.press('Get Started');
    dialog.press('Use Information');
    expect(dialog.values()).toEqual([own.emailAddress, 'Work Email']);
    dialog.press('Save');
    // With nothing enrolled, withContact() starts from an empty set, so the list holds the
    // suggestion alone and not the contact called "Account" as well.
    expect(dialog.respond(SAVE, enrolled({ emailList: [own] }))).toMatchObject({
      contactDetails: { emailList: [{ label: 'Work Email' }] },
    });
    expect(dialog.canPress('Continue')).toBe(true);
  });
});

it('sends a code the way that the member chooses, and takes it as typed', () => {
  const page = open(OstrelMfaContactMethodComponent, enrolled({ emailList: [own, home], phoneList: [mobile] }));
  expect(page.canPress('Send Code')).toBe(false);
  page.press('Receive a Call');
  page.press('Send Code');
  expect(page.respond('/mfa/challenge', {})).toMatchObject({ type: 'PHONE', contactDetailsLabel: 'Mobile' });
  expect(page.text()).toContain('sent to 2025550143 (Mobile)');

  expect(page.canPress('Confirm')).toBe(false);
  page.type('Verification Code', ' 12ab ');
  page.press('Confirm');
  // Confirm is blocked while the answer is pending, and free again after the refusal so that the
  // member can correct the code.
  expect(page.canPress('Confirm')).toBe(false);
  expect(page.respond('/mfa/authenticate', { message: 'InvalidVerificationCode' }, 400)).toEqual({
    authenticationToken: ' 12ab ',
    type: 'PHONE',
  });
  expect(page.canPress('Confirm')).toBe(true);

  page.press('Choose another contact method');
  // The last such button belongs to the second address, hence "Home" in the request; a new code
  // then goes to the same contact without another choice.
  page.press('Receive an Email');
  page.press('Send Code');
  expect(page.respond('/mfa/challenge', {})).toMatchObject({ type: 'EMAIL', contactDetailsLabel: 'Home' });
  page.press('Send a new verification code');
  expect(page.respond('/mfa/challenge', {})).toMatchObject({ type: 'EMAIL', contactDetailsLabel: 'Home' });
  expect(page.text()).toContain('sent to ada@home.example (Home)');
});

// A row gives the width, the font sizes of two paragraphs and the size of the actions, which goes
// the other way: 14 on the narrow page, 16 on the wide one.
it.each([
  [375, [18, 18], 14],
  [1000, [16, 16], 16],
])('writes larger on a page %i pixels wide, but for what can be done without a code', async (width, texts, actions) => {
  // Here page is the browser page from vitest, not the result of open(); the computed font sizes
  // depend on the width set on it.
  await page.viewport(width, 800);
  const sizes = ({ host }: { host: HTMLElement }, selector: string) =>
    [...host.querySelectorAll(selector)].map(element => Math.round(Number.parseFloat(getComputedStyle(element).fontSize)));
  expect(sizes(open(OstrelMfaContactMethodComponent, {}), '[container-body] > p')).toEqual(texts);
  expect(sizes(draw(OstrelMfaAccountVerifyComponent), '.mfa-c-account-verify-actions')).toEqual([actions]);
  // The viewport outlasts the test, so a fixed size is set for what runs next.
  await page.viewport(414, 896);
});
