/*
 * Drives the sign-in dialogs and toasts in a real document under fake timers. `signedIn` sets the
 * library up, signs a member in and returns helpers; the tests then ask a library service or the
 * store for a dialog and read what is visible. Reading is not passive: `dialogs`, and through it
 * `text` and `press`, moves the clock on by 1 ms, so that a dialog waiting for its turn has opened
 * by the time the document is searched.
 */
import { NgZone } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import {
  AuthenticationActions,
  AuthFacade,
  AuthToastActions,
  MfaActions,
  MfaStoreService,
  TOAST_MANAGER_SERVICE,
} from '~/auth/core';
import { olderSignInScreens } from '~/testing/older-sign-in-screens';
import { jwt } from '~/testing/sign-in';

beforeEach(() => {
  vi.useFakeTimers();
});

afterEach(() => {
  vi.useRealTimers();
});

function signedIn(...settings: Parameters<typeof olderSignInScreens>) {
  const library = olderSignInScreens(...settings);
  TestBed.inject(AuthFacade).successfulLogin({ token: jwt(), refreshToken: 'refresh' });
  const dialogs = () => {
    // A dialog opens in the next turn.
    TestBed.inject(NgZone).run(() => vi.advanceTimersByTime(1));
    return [...document.querySelectorAll<HTMLElement>('[role=dialog].visible')];
  };
  return {
    ...library,
    dialogs,
    // Collapses line breaks and runs of spaces, so that an expected text can be written on one
    // line whatever the layout of the dialog.
    text: () => dialogs().map(dialog => dialog.innerText.replace(/\s+/g, ' ')),
    press(label: string) {
      const buttons = dialogs().flatMap(dialog => [...dialog.querySelectorAll('button')]);
      // Throws if no visible dialog has a button with this label, so a press also proves that the
      // button is there.
      buttons.find(({ textContent }) => textContent?.includes(label))!.click();
    },
  };
}

it('counts down before the session ends, until the member stays or leaves', () => {
  const config = { common: { refreshTokenExpiresIn: 1200, sessionTimeoutWarningTime: 125 } };
  const { text, press, dialogs, newTypes } = signedIn(config);
  // The warning is due 1200 - 125 = 1075 seconds after the login. 125 seconds are then left, shown
  // as 2 min 5 secs, and 5 seconds later 120, shown as 2 min 0 secs.
  vi.advanceTimersByTime(1_075_000);
  expect(text()).toEqual([expect.stringContaining('2 min 5 secs')]);
  vi.advanceTimersByTime(5000);
  expect(text()).toEqual([expect.stringContaining('2 min 0 secs')]);

  // Neither Escape (key code 27) nor a click beside the dialog may close the warning: the member
  // has to choose one of its buttons.
  document.body.dispatchEvent(new KeyboardEvent('keydown', { keyCode: 27 }));
  dialogs()[0].closest<HTMLElement>('.kvr-c-modal-wrapper')!.click();
  expect(dialogs()).toHaveLength(1);

  press('Continue');
  expect(dialogs()).toEqual([]);
  // Staying starts the full period again, so the warning returns after another 1075 seconds.
  vi.advanceTimersByTime(1_075_000);
  newTypes();
  press('Log Out');
  expect(dialogs()).toEqual([]);
  expect(newTypes()).toContain('[Authentication] Log out');
});

it('shows a lockout alone, with its reference, until the member goes back', () => {
  const { store, answer, text, press, newTypes, dialogs } = signedIn();
  const library = TestBed.inject(MfaStoreService);
  library.handleStartChallenge();
  expect(text()).toEqual([expect.stringContaining('Choose Contact Method')]);
  // The second round shows that a new incident replaces the reference of the one before and adds
  // no second dialog.
  for (const incidentId of ['INC-1', 'INC-2']) {
    store.dispatch(MfaActions.handleLockout());
    answer('/mfa/create-support-incident', { incidentId });
    expect(text()).toEqual([expect.stringMatching(`multiple unsuccessful.*reference code: ${incidentId}`)]);
    // The link carries the reference percent-encoded, so it is decoded before the comparison.
    expect(decodeURIComponent(dialogs()[0].querySelector<HTMLAnchorElement>('a[href]')!.href)).toContain(`ID - ${incidentId}`);
  }
  newTypes();
  press('Back to Login');
  expect(text()).toEqual([]);
  expect(newTypes()).toContain('[Authentication] Lockout log out');
});

it('leaves no dialog behind that was asked for twice, or no longer wanted before it opened', () => {
  const { dialogs } = signedIn();
  const library = TestBed.inject(MfaStoreService);
  // No helper is called between these requests, so the clock stands still and none of the dialogs
  // has had its turn to open yet.
  library.handleUpdateContactsStart();
  library.handleUpdateContactsStart();
  library.handleNotEnrolled();
  library.handleUpdateContactsFinish();
  expect(dialogs()).toEqual([]);
});

it.each([
  ['session', AuthenticationActions.logout()],
  ['second factor', MfaActions.bypass({ status: 200, body: null })],
])("leaves no dialog over the next page after the %s's end", (_, end) => {
  const { dialogs, store } = signedIn();
  TestBed.inject(MfaStoreService).handleUpdateContactsStart();
  // Without this check, the empty list at the end would also pass if no dialog had ever opened.
  expect(dialogs()).toHaveLength(1);
  store.dispatch(end);
  expect(dialogs()).toEqual([]);
});

it("shows the library's messages as toasts, above an open dialog, too", () => {
  const { store, dialogs } = signedIn({ common: { customNotifications: false } });
  TestBed.inject(MfaStoreService).handleStartChallenge();
  expect(dialogs()).toHaveLength(1);
  store.dispatch(AuthToastActions.error({ message: 'Wrong code.' }));
  TestBed.tick();
  const toast = document.querySelector<HTMLElement>('.kvr-t-toast--alert-light')!;
  expect(toast.textContent).toContain('Wrong code.');
  // Toasts let taps through, and `elementFromPoint` ignores whatever does.
  toast.style.pointerEvents = 'auto';
  const { left, top } = toast.getBoundingClientRect();
  // Probes a point just inside the toast's top left corner. The topmost element there belongs to
  // the toast only if the dialog does not cover it.
  expect(toast.contains(document.elementFromPoint(left + 20, top + 10))).toBe(true);
  TestBed.inject(TOAST_MANAGER_SERVICE).removeAll();
});
