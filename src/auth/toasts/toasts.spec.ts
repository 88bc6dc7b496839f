import { TestBed } from '@angular/core/testing';
import { AuthToastActions, TOAST_MANAGER_SERVICE } from '~/auth/core';
import { signInScreens } from '~/testing/sign-in-screens';

beforeEach(() => {
  vi.useFakeTimers();
});

afterEach(() => {
  TestBed.inject(TOAST_MANAGER_SERVICE).removeAll();
  vi.useRealTimers();
});

function shown(): string[] {
  TestBed.tick();
  return [...document.querySelectorAll<HTMLElement>('auth-toast-content')].map(toast => toast.innerText.replace(/\s+/g, ' '));
}

it('shows each message once, until it is closed or all are removed', () => {
  const { store } = signInScreens({ common: { customNotifications: false } });
  store.dispatch(AuthToastActions.error({ title: 'Sorry', message: 'Wrong code.' }));
  store.dispatch(AuthToastActions.error({ message: 'Wrong code.' }));
  store.dispatch(AuthToastActions.message({ message: 'Code sent.' }));
  expect(shown()).toEqual(['Sorry Wrong code.', 'Code sent.']);
  vi.advanceTimersByTime(60_000);
  expect(shown()).toHaveLength(2);
  expect(document.querySelectorAll('.kvr-t-toast--alert-light, .kvr-t-toast--info-light')).toHaveLength(2);
  TestBed.inject(TOAST_MANAGER_SERVICE).removeAll();
  expect(shown()).toEqual([]);
});

it('lets a toast go by itself that asks for it', () => {
  signInScreens();
  TestBed.inject(TOAST_MANAGER_SERVICE).open({ type: 'success', message: 'Saved.', autoDismiss: true });
  expect(shown()).toEqual(['Saved.']);
  vi.advanceTimersByTime(3000);
  expect(shown()).toEqual([]);
});
