import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import type { Action } from '@ngrx/store';
import { OssoActions } from '~/auth/core';
import { draw } from '~/testing';
import { signInScreens } from '~/testing/sign-in-screens';
import { userOf } from '~/testing/user';
import { OssoExpiredPasswordComponent } from './expired-password.component';
import { SolvanceAuthForgotPasswordComponent } from './forgot-password.component';
import { OssoResetPasswordComponent } from './reset-password.component';
import { SolvancePasswordModule } from './solvance-password.module';

beforeEach(() => TestBed.configureTestingModule({ imports: [SolvancePasswordModule] }));
afterEach(() => vi.restoreAllMocks());

function open(component: Type<unknown>, before: Action = OssoActions.validateResetPasswordIDSuccess('id1')) {
  const library = signInScreens();
  library.store.dispatch(before);
  const screen = draw(component);
  return {
    ...library,
    ...screen,
    ...userOf(screen),
    respond(path: string, message?: string, status = 400) {
      const request = library.answer(path, message ? { message } : {}, { status: message ? status : 200 });
      screen.show();
      return request;
    },
  };
}

describe('a forgotten password', () => {
  it.each([
    ['a known address', undefined, 'We just sent you an email'],
    ['an unknown address, of which nobody may learn here', 'User not found', 'We just sent you an email'],
    ['a failure', 'Internal server error', 'We were unable to process your request'],
  ])('%s', (_, message, text) => {
    const screen = open(SolvanceAuthForgotPasswordComponent);
    screen.type('* Email', 'ada@acme.example');
    screen.press('Continue');
    expect(screen.respond('/osso/password/sendmail', message).body).toEqual({ username: 'ada@acme.example' });
    expect(screen.text()).toContain(text);
  });

  it('keeps the address for another try, and takes none but whole ones', () => {
    const screen = open(SolvanceAuthForgotPasswordComponent);
    expect(screen.canPress('Continue')).toBe(false);
    screen.type('* Email', 'ada@acme.e');
    expect(screen.canPress('Continue')).toBe(false);
    expect(screen.text()).toContain('Incorrect Format');

    screen.type('* Email', 'ada@acme.example');
    screen.press('Continue');
    screen.respond('/osso/password/sendmail', 'Internal server error', 500);
    screen.press('Try Again');
    expect(screen.field('* Email').value).toBe('ada@acme.example');
    expect(screen.canPress('Continue')).toBe(true);
  });
});

describe('a new password', () => {
  const [length, digit, special] = [
    'Must be at least 8 characters long.',
    'Must include at least one numeric (0-9) character.',
    'Must include at least one punctuation mark, symbol, or alternate case.',
  ];

  it.each([
    ['abc', [length]],
    ['abcdefgh', [digit]],
    ['abcdefg1', [special]],
    ['Abcd ef1', [special]],
    ['abcdef1\\', [special]],
    ['Abcdefg1', []],
    ['abcdef1!', []],
  ])('%j lacks %j', (password, missing) => {
    const screen = open(OssoResetPasswordComponent);
    screen.type('Password', password);
    expect([length, digit, special].filter(text => screen.text().includes(text))).toEqual(missing);
    screen.type('Confirm Password', password);
    expect(screen.canPress('Continue')).toBe(missing.length === 0);
  });

  it('has to be repeated, whichever of the two was typed last', () => {
    const screen = open(OssoResetPasswordComponent);
    screen.type('Password', 'Abcdefg1');
    screen.type('Confirm Password', 'Abcdefg2');
    expect(screen.text()).toContain('Passwords do not match');
    screen.type('Password', 'Abcdefg2');
    expect(screen.text()).not.toContain('Passwords do not match');
    expect(screen.canPress('Continue')).toBe(true);
  });

  it('is sent once, and tells why it was refused before another try', () => {
    const screen = open(OssoResetPasswordComponent);
    const choose = (password: string) => {
      screen.type('Password', password);
      screen.type('Confirm Password', password);
      screen.press('Continue');
    };
    const failure = 'We could not reset your password at this time.';
    const reasons = [
      ['Internal server error', `${failure} Internal Server Error. Try Again`],
      ['PASSWORD_NOT_MEET_POLICY', `${failure} The given password does not meet password policy rules. Try Again`],
      ['never heard of', `${failure} Try Again`],
    ];
    for (const [message, text] of reasons) {
      choose('Abcdefg1');
      expect(screen.canPress('Continue')).toBe(false);
      screen.respond('/osso/password/reset', message);
      expect(screen.text()).toContain(text);
      screen.press('Try Again');
      expect(screen.field('Password').value).toBe('');
    }
    choose('Abcdefg2');
    const { body } = screen.respond('/osso/password/reset');
    expect(body).toEqual({ resetPasswordId: 'id1', newPassword: 'Abcdefg2', confirmPassword: 'Abcdefg2' });
    expect(screen.text()).toContain('your new password has been set');
  });
});

describe('an expired password', () => {
  it.each([
    ['has left its token', OssoActions.createAndSetEmailTokenSuccess('token1')],
    ['still waits for its token', OssoActions.createAndSetEmailToken('ada')],
  ])('is renewed by mail where the sign-in %s', (_, signIn) => {
    const screen = open(OssoExpiredPasswordComponent, signIn);
    expect(screen.text()).toBe('');
    if (signIn.type === OssoActions.createAndSetEmailToken.type) {
      screen.answer('/osso/email-token/ada', { emailToken: 'token1' });
    }
    expect(screen.respond('/osso/password/expired/sendmail').headers.get('Email-Token')).toBe('token1');
    expect(screen.text()).toContain('An email has been sent to reset your password.');
    screen.http.verify();
  });

  it('leads back to the login page where nobody has signed in', () => {
    const navigate = vi.spyOn(Router.prototype, 'navigate').mockResolvedValue(true);
    const { actions, http } = open(OssoExpiredPasswordComponent);
    expect(navigate).toHaveBeenCalledExactlyOnceWith([''], { replaceUrl: true });
    expect(actions.at(-1)).toMatchObject({ payload: { message: 'Your password has expired. Please reset.' } });
    http.verify();
  });
});
