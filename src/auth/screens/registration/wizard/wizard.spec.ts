import { Location } from '@angular/common';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, convertToParamMap, Router } from '@angular/router';
import { OssoActions } from '~/auth/core';
import { draw } from '~/testing';
import { signInScreens } from '~/testing/sign-in-screens';
import { userOf } from '~/testing/user';
import { OssoRegistrationComponent } from './registration.component';
import { SolvanceRegistrationModule } from './solvance-registration.module';

beforeEach(() => TestBed.configureTestingModule({ imports: [SolvanceRegistrationModule] }));

const countries = [
  { key: 'DE', value: 'Germany' },
  { key: 'US', value: 'United States' },
];
const languages = [
  { key: 'de-DE', value: 'German (Germany)' },
  { key: 'en-US', value: 'English (United States)' },
];
const ada = { firstName: 'Ada', lastName: 'Lovelace', username: 'ada@acme.example' };

function open(query: Record<string, string> = {}, { isEmailFree = false, skip = true } = {}) {
  const route = { provide: ActivatedRoute, useValue: { snapshot: { queryParamMap: convertToParamMap(query) } } };
  const library = signInScreens({ osso: { skipPrefilledRegistrationScreens: skip, containerBackButton: true } }, [route]);
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
  TestBed.inject(Location).go('/osso/registration?firstName=Ada');
  if (isEmailFree) library.store.dispatch(OssoActions.validateRegistrationEmailIsUniqueSuccess());
  const screen = draw(OssoRegistrationComponent);
  const user = userOf(screen);
  return {
    ...library,
    ...screen,
    ...user,
    navigate,
    respond(path: string, body: object = {}, status = 200) {
      const { body: sent } = library.answer(path, body, { status });
      screen.show();
      return sent;
    },
    accept() {
      screen.host.querySelector<HTMLElement>('input[type=checkbox]')!.click();
      screen.show();
    },
    choosePassword() {
      user.type('Password', 'Abcdefg1');
      user.type('Confirm Password', 'Abcdefg1');
      user.press('Continue');
    },
    back() {
      screen.host.querySelector<HTMLElement>('[aria-label="Go back"]')!.click();
      screen.show();
    },
  };
}

const [email, names, password] = ['Provide your email', 'Enter your name', 'Set your password'];

it.each([
  ['nothing known', {}, {}, email],
  ['names, but no address', { firstName: 'Ada', lastName: 'Lovelace' }, {}, email],
  ['an address that was not checked', ada, {}, email],
  ['one name', { ...ada, lastName: '' }, { isEmailFree: true }, names],
  ['all known', ada, { isEmailFree: true }, password],
  ['all known, and nothing to be skipped but the address', ada, { isEmailFree: true, skip: false }, names],
])('begins where something is left to ask: %s', (_, query, options, title) => {
  const screen = open(query, options);
  expect(screen.text()).toContain(title);
  expect(TestBed.inject(Location).path()).toBe(
    Object.keys(query).length ? '/osso/registration' : '/osso/registration?firstName=Ada',
  );
});

it('goes on from a free address only, and steps back without bouncing forward again', () => {
  const screen = open();
  screen.type('* Email', 'ada@acme.example');
  expect(screen.canPress('Continue')).toBe(false);
  screen.accept();
  screen.press('Continue');
  screen.respond('/username/validate', { exists: true });
  expect(screen.text()).toContain('Email already in use.');
  expect(screen.canPress('Continue')).toBe(false);

  screen.type('* Email', 'ada@home.example');
  for (const status of [500, 200]) {
    screen.press('Continue');
    expect(screen.respond('/username/validate', { exists: false }, status)).toEqual({ username: 'ada@home.example' });
    expect(screen.text()).toContain(status === 200 ? names : 'We were unable to process your request, please try again.');
  }
  screen.back();
  expect(screen.text()).toContain(email);
  expect(screen.canPress('Continue')).toBe(false);
  screen.accept();
  screen.press('Continue');
  screen.respond('/username/validate', { exists: false });

  screen.type('* First Name', ' Ada');
  screen.type('* Last Name', 'L');
  expect(screen.canPress('Continue')).toBe(false);
  screen.type('* First Name', 'Ada Augusta');
  screen.press('Continue');
  expect(screen.text()).toContain(password);
});

it.each([
  ['as the invitation names them', { country: 'germany', language: 'German (Germany)' }, 'DE', 'de-DE'],
  ['the usual ones for unknown names', { country: 'Atlantis' }, 'US', 'en-US'],
])('sends the keys of country and language once both lists are there: %s', (_, query, countryCode, languageCode) => {
  const screen = open({ ...ada, ...query, companyCode: 'ACME', campaign: '' }, { isEmailFree: true });
  screen.respond('/Country/key-values', countries);
  screen.choosePassword();
  screen.http.expectNone(({ url }) => url.endsWith('/osso/registration'));
  expect(screen.canPress('Continue')).toBe(false);
  screen.http
    .match(({ url }) => url.endsWith('/Language/key-values'))
    .at(-1)!
    .flush(languages);
  expect(screen.respond('/osso/registration')).toEqual({
    firstName: 'Ada',
    lastName: 'Lovelace',
    username: 'ada@acme.example',
    password: 'Abcdefg1',
    confirmPassword: 'Abcdefg1',
    countryCode,
    languageCode,
    additionalData: { companyCode: 'ACME' },
  });
});

it('promises a mail only for an account that was made; a refusal gives its reason and another try', () => {
  const screen = open(ada, { isEmailFree: true });
  screen.respond('/Language/key-values', { message: 'Internal server error' }, 500);
  screen.respond('/Country/key-values', countries);
  screen.choosePassword();
  screen.respond('/Language/key-values', { message: 'Internal server error' }, 500);
  expect(screen.text()).toContain('We were unable to process your request, please try again.');

  screen.press('Continue');
  screen.respond('/Language/key-values', languages);
  screen.respond('/osso/registration', { message: 'CONFIRM_PASSWORD_NOT_EQUAL' }, 400);
  expect(screen.text()).toContain('Could not complete. Passwords do not match.');
  expect(screen.navigate).not.toHaveBeenCalled();

  screen.press('Continue');
  expect(screen.text()).not.toContain('Could not complete.');
  expect(screen.respond('/osso/registration')).not.toHaveProperty('additionalData');
  expect(screen.navigate).toHaveBeenCalledExactlyOnceWith(['osso/registration/confirm'], { replaceUrl: true });
});
