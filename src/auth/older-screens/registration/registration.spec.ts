/*
 * Drives the registration wizard and the verification page through their real module, store and
 * templates, with the server's answers given by hand. Each test calls open, which prepares the
 * address, the route and the store before it draws a screen, and returns helpers to type, press,
 * choose and respond. A request stays pending until the test answers it, so the state in between
 * can be checked too. The helpers redraw after an answer or a choice, since the components use
 * OnPush.
 */
import { Location } from '@angular/common';
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, type ActivatedRouteSnapshot, convertToParamMap, Router } from '@angular/router';
import type { Action } from '@ngrx/store';
import { OssoActions } from '~/auth/core';
import { draw } from '~/testing';
import { olderSignInScreens } from '~/testing/older-sign-in-screens';
import { userOf } from '~/testing/user';
import { OstrelRegistrationModule } from './ostrel-registration.module';
import { OstrelOssoRegistrationVerifyComponent } from './registration-verify.component';
import { OstrelOssoRegistrationComponent } from './registration.component';

// Runs before open adds its own providers; TestBed gathers both until the first inject.
beforeEach(() => TestBed.configureTestingModule({ imports: [OstrelRegistrationModule] }));

const countries = [
  { key: 'DE', value: 'Germany' },
  { key: 'US', value: 'United States' },
];
const languages = [
  { key: 'de-DE', value: 'German (Germany)' },
  { key: 'en-US', value: 'English (United States)' },
];
/**
 * An invitation that answers every question. It names country and language by their text rather
 * than their key, and the capitals of GERMANY differ from the list's.
 */
const ada = {
  firstName: 'Ada',
  lastName: 'Lovelace',
  country: 'GERMANY',
  language: 'German (Germany)',
  username: 'ada@acme.example',
};

/**
 * What the screen finds when it is opened, apart from the query.
 */
interface Visit {
  /**
   * Reports the address as unused beforehand; without that, the wizard stops at the email step
   * even if the invitation names an address.
   */
  isEmailFree?: boolean;
  /**
   * Puts the store into the state that an earlier visit or check would have left.
   */
  before?: Action;
  skip?: boolean;
  component?: Type<unknown>;
}

/**
 * Prepares everything first and draws last, because the constructor already reads the invitation
 * and the store to pick its first step.
 */
function open(query: Record<string, string> = {}, visit: Visit = {}) {
  const { isEmailFree = false, before, skip = true, component = OstrelOssoRegistrationComponent } = visit;
  // The invitation is read from this stub, not from the address that is set below.
  const route = { provide: ActivatedRoute, useValue: { snapshot: { queryParamMap: convertToParamMap(query) } } };
  // Must come before the first inject, after which TestBed accepts no more providers.
  const library = olderSignInScreens({ osso: { skipPrefilledRegistrationScreens: skip } }, [route]);
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
  // The same address for every test, so that a test can see whether the screen has removed the
  // query.
  TestBed.inject(Location).go('/osso/registration?firstName=Ada');
  if (isEmailFree) library.store.dispatch(OssoActions.validateRegistrationEmailIsUniqueSuccess());
  if (before) library.store.dispatch(before);
  const screen = draw(component);
  const user = userOf(screen);
  return {
    ...library,
    ...screen,
    ...user,
    navigate,
    // Answers the pending request to the path, redraws, and returns the body that the screen had
    // sent.
    respond(path: string, body: object = {}, status = 200) {
      const { body: sent } = library.answer(path, body, { status });
      screen.show();
      return sent;
    },
    loadLists() {
      library.answer('/Country/key-values', countries);
      library.answer('/Language/key-values', languages);
      screen.show();
    },
    choose(opener: string, option: string) {
      screen.host.querySelector<HTMLElement>(opener)!.click();
      screen.show();
      // Countries are found by their role, languages by the label inside their option.
      const found = [...screen.host.querySelectorAll<HTMLElement>('[role=option], ostrel-option label')];
      found.find(({ textContent }) => textContent?.trim() === option)!.click();
      screen.show();
    },
    // Ends with the press and leaves the request unanswered, since the wizard may also turn back
    // to an open question without sending one.
    choosePassword() {
      user.type('Password *', 'Abcdefg1');
      user.type('Confirm Password *', 'Abcdefg1');
      user.press('Continue');
    },
  };
}

/**
 * One text per step, in the wizard's order, by which the tests tell which step is shown.
 */
const [names, country, language, email, password] = [
  'Can you enter your full name?',
  'Please select the country',
  'What is your preferred language?',
  'Can you enter your email address?',
  "Let's create a password.",
];

it('asks one question after the other, and sends the answers once', () => {
  const screen = open();
  screen.loadLists();
  expect(screen.text()).toContain(names);
  screen.type('First Name *', 'Ada ');
  screen.type('Last Name *', 'L');
  // The space after Ada is what blocks the step: without it, the same last name of one letter is
  // accepted.
  expect(screen.canPress('Continue')).toBe(false);
  screen.type('First Name *', 'Ada');
  screen.press('Continue');

  expect([screen.text().includes(country), screen.canPress('Continue')]).toEqual([true, false]);
  screen.choose('.kvr-c-country-select__toggle', 'Germany');
  screen.press('Continue');
  expect([screen.text().includes(language), screen.canPress('Continue')]).toEqual([true, false]);
  screen.choose('.kvr-c-multi-select__toggle', 'German (Germany)');
  screen.press('Continue');

  expect(screen.text()).toContain(email);
  screen.type('Email Address *', 'ada@acme.example');
  // The first round finds the address taken, the second finds it free and leaves the loop on the
  // password step.
  for (const exists of [true, false]) {
    screen.press('Continue');
    // Disabled while the check is pending, so that it cannot be sent twice.
    expect(screen.canPress('Continue')).toBe(false);
    screen.respond('/username/validate', { exists });
    if (!exists) break;
    expect(screen.text()).toContain('An account already exists with that email address.');
    screen.press('Try Again');
    // Try Again also loads both lists anew, so these requests need their answers as well.
    screen.loadLists();
  }

  expect(screen.text()).toContain(password);
  screen.choosePassword();
  expect(screen.canPress('Continue')).toBe(false);
  // A message without a text of its own falls back to the general failure text.
  screen.respond('/osso/registration', { message: 'never heard of' }, 400);
  expect(screen.text()).toContain('We were unable to process your request, please try again.');
  screen.press('Try Again');
  // The password step and its answers have survived the failure, so one press sends them again.
  screen.press('Continue');
  expect(screen.respond('/osso/registration')).toEqual({
    firstName: 'Ada',
    lastName: 'L',
    countryCode: 'DE',
    languageCode: 'de-DE',
    username: 'ada@acme.example',
    password: 'Abcdefg1',
    confirmPassword: 'Abcdefg1',
  });
  expect(screen.text()).toContain('We just sent you a confirmation email.');
});

// Each row gives the invitation, the state before the visit and the first question. With
// everything answered but the address unchecked, the wizard passes steps 2 and 3 and stops at 4,
// the email; once the address is known to be free, it goes on to 5, the password. The last row has
// a finished registration in the store, which must not show again.
it.each([
  ['nothing', {}, {}, names],
  ['one name', { ...ada, lastName: '' }, { isEmailFree: true }, names],
  ['everything, and nothing is to be skipped', ada, { isEmailFree: true, skip: false }, names],
  ['both names', { firstName: 'Ada', lastName: 'Lovelace' }, {}, country],
  ['everything, but the address was not checked', ada, {}, email],
  ['everything', ada, { isEmailFree: true }, password],
  ['one name, after another registration', { firstName: 'Ada' }, { before: OssoActions.registerANewUserSuccess() }, names],
])('begins with what an invitation has left open that answers %s', (_, query, visit, question) => {
  // The lists are still pending here: a step is skipped because the invitation has a value, not
  // because the value is known to be valid.
  const screen = open(query, visit);
  expect(screen.text()).toContain(question);
  // An invitation is cleared from the address bar, while a visit without one leaves the address as
  // it was.
  expect(TestBed.inject(Location).path()).toBe(`/osso/registration${Object.keys(query).length ? '' : '?firstName=Ada'}`);
});

it('sends what else an invitation says, and first asks for what it got wrong', () => {
  // Atlantis is in no list, so the country control stays empty although its step is skipped. The
  // key constructor is one that plain objects inherit, and must still pass as an extra value.
  const screen = open({ ...ada, country: 'Atlantis', campaign: 'spring', constructor: 'x', empty: '' }, { isEmailFree: true });
  screen.loadLists();
  screen.choosePassword();
  // The wizard checks the earlier steps before it sends, and returns to the first invalid one.
  screen.http.expectNone(({ url }) => url.endsWith('/osso/registration'));
  expect(screen.text()).toContain(country);
  screen.choose('.kvr-c-country-select__toggle', 'United States');
  screen.press('Continue');
  expect(screen.text()).toContain(password);
  // The password typed before the detour is still in the form, and language and email were skipped
  // again.
  screen.press('Continue');
  expect(screen.respond('/osso/registration')).toMatchObject({
    countryCode: 'US',
    languageCode: 'de-DE',
    additionalData: { campaign: 'spring', constructor: 'x' },
  });
});

it('keeps the chosen language when the list comes anew', () => {
  // The language is in lower case to show that the invitation is matched without regard to case.
  const screen = open({ language: 'german (germany)' }, { skip: false });
  screen.loadLists();
  screen.type('First Name *', 'Ada');
  screen.type('Last Name *', 'L');
  screen.press('Continue');
  screen.choose('.kvr-c-country-select__toggle', 'Germany');
  screen.press('Continue');
  const shown = () => screen.host.querySelector('.kvr-c-multi-select__toggle')!.textContent!.trim();
  expect(shown()).toBe('German (Germany)');
  screen.store.dispatch({ type: '[System] Get Language List' });
  // Equal entries but new objects, so a choice kept from the old list would match no option by
  // identity.
  screen.respond('/Language/key-values', structuredClone(languages));
  screen.host.querySelector<HTMLElement>('.kvr-c-multi-select__toggle')!.click();
  screen.show();
  expect(screen.host.querySelectorAll('ostrel-option input:checked')).toHaveLength(1);
});

// Leaves a check of the address pending, then opens the wizard a second time without an
// invitation.
it('hears nothing of an address that was checked for an earlier visit', () => {
  const screen = open(ada);
  screen.loadLists();
  screen.press('Continue');
  // Changed on the stub itself, since its provider can no longer be replaced.
  TestBed.inject(ActivatedRoute).snapshot = { queryParamMap: convertToParamMap({}) } as ActivatedRouteSnapshot;
  draw(OstrelOssoRegistrationComponent);
  // Exactly one check was sent, and it was cancelled, so its late answer cannot move the new visit
  // on.
  expect(screen.http.match(({ url }) => url.endsWith('/username/validate')).map(({ cancelled }) => cancelled)).toEqual([true]);
});

it('asks again for a list that could not be had', () => {
  const screen = open();
  screen.respond('/Country/key-values', { message: 'Internal server error' }, 500);
  expect(screen.text()).toContain('We were unable to process your request, please try again.');
  screen.press('Try Again');
  screen.respond('/Country/key-values', countries);
  expect(screen.text()).toContain(names);
});

it('leads a known member to the login page', () => {
  const error = { message: 'PREFILL_EXISTING_OSSO_USER_MESSAGE' };
  // The constructor resets earlier outcomes but keeps this refusal as long as there is an
  // invitation.
  const screen = open(ada, { before: OssoActions.validateRegistrationEmailIsUniqueFailed({ error }) });
  expect(screen.text()).toContain('User already registered. Please log in or contact support.');
  // The press throws because this failure offers no such button.
  expect(() => screen.press('Cancel')).toThrow();
  screen.press('Back to login');
  expect(screen.navigate).toHaveBeenCalledExactlyOnceWith(['']);
});

describe('the mailed link', () => {
  const component = OstrelOssoRegistrationVerifyComponent;

  // A row without a message is answered with 200, one with a message with 400.
  it.each([
    ['confirms the account', undefined, 'Thank you for registering!', 'Log In'],
    ['says that it has expired', 'REGISTRATION_LINK_EXPIRED', 'The registration link has expired.', 'Back to login'],
  ])('%s', (_, message, text, button) => {
    const screen = open({ VerificationID: 'id1' }, { component });
    // Blank until the server has answered.
    expect(screen.text()).toBe('');
    expect(screen.respond('/osso/registration/complete', { message }, message ? 400 : 200)).toEqual({ verificationId: 'id1' });
    expect(screen.text()).toContain(text);
    expect(screen.canPress(button)).toBe(true);
  });

  // Replaces the history entry, so that going back does not return to the link without an id.
  it('leads to the login page without an id', () => {
    expect(open({}, { component }).navigate).toHaveBeenCalledExactlyOnceWith([''], { replaceUrl: true });
  });
});
