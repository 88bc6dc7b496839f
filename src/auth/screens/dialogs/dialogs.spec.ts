/*
 * Drives both sign-in dialogs with fake timers, from a fresh login to the button that ends each
 * dialog. The helper signedIn logs in and returns ways to read the open dialogs and press their
 * buttons; reading also moves the clock, by a millisecond. What counts is the text in the document
 * and the action types recorded after a press.
 */
import { NgZone } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { AuthFacade, MfaActions } from '~/auth/core';
import { jwt } from '~/testing/sign-in';
import { signInScreens } from '~/testing/sign-in-screens';

beforeEach(() => {
  vi.useFakeTimers();
});

afterEach(() => {
  vi.useRealTimers();
});

function signedIn(...config: Parameters<typeof signInScreens>) {
  const library = signInScreens(...config);
  TestBed.inject(AuthFacade).successfulLogin({ token: jwt(), refreshToken: 'refresh' });
  const dialogs = () => {
    // A dialog opens in the next turn.
    TestBed.inject(NgZone).run(() => vi.advanceTimersByTime(1));
    return [...document.querySelectorAll<HTMLElement>('[role=dialog]')];
  };
  return {
    ...library,
    dialogs,
    text: () => dialogs().map(dialog => dialog.textContent?.replace(/\s+/g, ' ')),
    press(label: string) {
      const [button] = dialogs().flatMap(dialog =>
        [...dialog.querySelectorAll('button')].filter(({ textContent }) => textContent?.includes(label)),
      );
      // The time after the click lets the dialog close before the next read.
      button.click();
      vi.advanceTimersByTime(150);
    },
  };
}

it('counts down before the session ends, and leaves the member the choice', () => {
  // The warning is due 1200 - 120 = 1080 seconds after login: nothing shows at 1079, 2:00 shows a
  // second later, and after 75 more seconds 120 - 75 = 45 are left.
  const { text, press, newTypes } = signedIn({ common: { refreshTokenExpiresIn: 1200, sessionTimeoutWarningTime: 120 } });
  vi.advanceTimersByTime(1_079_000);
  expect(text()).toEqual([]);
  vi.advanceTimersByTime(1000);
  expect(text()).toEqual([expect.stringContaining('Your session will expire in: 2:00')]);
  vi.advanceTimersByTime(75_000);
  expect(text()).toEqual([expect.stringContaining('0:45')]);

  press('Continue');
  expect(text()).toEqual([]);
  // Continuing starts the period anew, so the warning is back after another 1080 seconds.
  vi.advanceTimersByTime(1_080_000);
  newTypes();
  press('Log Out');
  expect(text()).toEqual([]);
  expect(newTypes()).toContain('[Authentication] Log out');
});

it('shows one lockout dialog, with the reference of the last lockout', () => {
  const { text, press, store, answer, dialogs, newTypes } = signedIn();
  // The second lockout comes while the first dialog is still open: the list with one text proves
  // that no second dialog is added and that the open one takes the new reference.
  for (const incidentId of ['INC-1', 'INC-2']) {
    store.dispatch(MfaActions.handleLockout());
    answer('/mfa/create-support-incident', { incidentId });
    expect(text()).toEqual([expect.stringContaining(`Your reference code: ${incidentId}`)]);
    expect(decodeURIComponent(dialogs()[0].querySelector('a')!.href)).toContain(`Reference ID - ${incidentId}`);
  }
  newTypes();
  press('Back to Login');
  expect(text()).toEqual([]);
  expect(newTypes()).toContain('[Authentication] Lockout log out');
});
