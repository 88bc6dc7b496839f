/*
 * Checks how the settings and texts of app, screens and library are laid over one another, first
 * through the merge alone and then through injection.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { AUTHENTICATION_CONFIG, AuthenticationService, LabelService } from '~/auth/core';
import { signInScreens } from '~/testing/sign-in-screens';
import { SOLVANCE_AUTHENTICATION_CONFIG, solvanceAuthConfig } from './config';

// Only undefined falls back to the default; an empty string replaces it.
it.each([
  ['an empty text of the app is a value', { common: { loginRoute: '' } }, { common: { loginRoute: '' } }],
  ['a key without a value is none', { common: { loginRoute: undefined } }, { common: { loginRoute: '/' } }],
  ['what the app leaves out keeps its default', { mfa: {} }, { mfa: { resendCodeTimer: 900 } }],
])('%s', (_, appConfig, expected) => {
  expect(solvanceAuthConfig(appConfig)).toMatchObject(expected);
});

it("lays the app's texts over the screens' own, and those over the library's, one by one", async () => {
  const labels = { COMMON_LABELS: { RESEND_CODE_IN: 'Again in' } };
  signInScreens({ common: { labels } });
  TestBed.inject(AuthenticationService);

  // One text from each layer: the first from the app, the second from the screens, the third from
  // the library.
  expect(await firstValueFrom(TestBed.inject(LabelService).getLabels('ENTER_MFA_CODE'))).toMatchObject({
    RESEND_CODE_IN: 'Again in',
    NEW_CODE_BUTTON: 'Resend code',
    CONFIRM_BUTTON: 'Confirm',
  });
  // The merge must not write into the object that the app passed in.
  expect(labels).toEqual({ COMMON_LABELS: { RESEND_CODE_IN: 'Again in' } });
});

it('gives library and screens the same settings', () => {
  signInScreens({ mfa: { resendCodeTimer: 60 } });
  expect(TestBed.inject(AUTHENTICATION_CONFIG)).toMatchObject(TestBed.inject(SOLVANCE_AUTHENTICATION_CONFIG));
});
