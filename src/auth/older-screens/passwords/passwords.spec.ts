import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import type { Action } from '@ngrx/store';
import { OssoActions } from '~/auth/core';
import { draw } from '~/testing';
import { olderSignInScreens } from '~/testing/older-sign-in-screens';
import { userOf } from '~/testing/user';
import { OstrelOssoModule } from '../ostrel-osso.module';
import { OssoForgotPasswordComponent, OstrelOssoExpiredPasswordComponent, OstrelOssoLockoutComponent } from './index';
import { OstrelOssoResetPasswordComponent } from './reset-password.component';

beforeEach(() => TestBed.configureTestingModule({ imports: [OstrelOssoModule] }));

const help = 'Need Help? Contact signin@ostrel.example';

function open(component: Type<unknown>, before: Action = OssoActions.validateResetPasswordIDSuccess('id1')) {
  const library = olderSignInScreens({ osso: { ossoSupportEmail: 'signin@ostrel.example' } });
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
  library.store.dispatch(before);
  const screen = draw(component);
  return {
    ...library,
    ...screen,
    ...userOf(screen),
    navigate,
    respond(path: string, message?: string) {
      const request = library.answer(path, message ? { message } : {}, { status: message ? 400 : 200 });
      screen.show();
      return request;
    },
  };
}

it('mails a link to a whole address, and keeps it for another try', () => {
  const screen = open(OssoForgotPasswordComponent);
  screen.type('Email Address *', 'ada@acme.e');
  expect(screen.canPress('Continue')).toBe(false);
  screen.type('Email Address *', 'ada@acme.example');
  screen.press('Continue');
  expect(screen.canPress('Continue')).toBe(false);
  screen.respond('/osso/password/sendmail', 'Internal server error');
  expect(screen.text()).toContain('We were unable to process your request, please try again.');
  expect(screen.text()).toContain(help);

  screen.press('Try Again');
  screen.press('Continue');
  expect(screen.respond('/osso/password/sendmail').body).toEqual({ username: 'ada@acme.example' });
  expect(screen.text()).toContain('We just sent you an email to reset your password.');
  screen.press('Continue');
  expect(screen.navigate).toHaveBeenCalledExactlyOnceWith(['']);
});

it('takes a new password once, and begins anew after a refusal, whose reason it gives', () => {
  const screen = open(OstrelOssoResetPasswordComponent);
  const choose = (password: string) => {
    screen.type('Password *', password);
    screen.type('Confirm Password *', password);
  };
  choose('abcdefg1');
  expect(screen.canPress('Continue')).toBe(false);
  choose('Abcdefg1');
  screen.press('Continue');
  expect(screen.canPress('Continue')).toBe(false);
  screen.respond('/osso/password/reset', 'PASSWORD_NOT_MEET_POLICY');
  expect(screen.text()).toContain('at this time. The given password does not meet password policy rules.');

  screen.press('Try Again');
  expect([screen.field('Password *').value, screen.field('Confirm Password *').value]).toEqual(['', '']);
  choose('Abcdefg2');
  screen.press('Continue');
  const sent = { resetPasswordId: 'id1', newPassword: 'Abcdefg2', confirmPassword: 'Abcdefg2' };
  expect(screen.respond('/osso/password/reset').body).toEqual(sent);
  expect(screen.text()).toContain('Thank you, your new password has been set.');
  expect(screen.canPress('Log In')).toBe(true);
});

it('says that a password has expired only once the mail is on its way', () => {
  const screen = open(OstrelOssoExpiredPasswordComponent, OssoActions.createAndSetEmailTokenSuccess('token1'));
  expect(screen.text()).toBe('');
  screen.respond('/osso/password/expired/sendmail');
  expect(screen.text()).toContain('An email has been sent to reset your password.');
});

it('tells of a locked account', () => {
  const screen = open(OstrelOssoLockoutComponent);
  expect(screen.text()).toContain('Please try again in 10 minutes.');
  screen.press('Back to Login');
  expect(screen.navigate).toHaveBeenCalledExactlyOnceWith(['']);
});
