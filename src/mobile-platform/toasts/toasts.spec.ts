/*
 * Checks how notices queue, repeat and leave the screen. The first test uses a fake controller, so
 * that it decides itself when a toast goes; the others draw real Ionic toasts without animation
 * and look them up in the page. Toasts that would stay are removed at the end, so that later
 * lookups don't find them.
 */
import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { ToastController } from '@ionic/angular/toast-controller';
import { Subject } from 'rxjs';
import { PlatformTestingModule } from '~/testing/platform';
import { ToastService } from './index';

it('shows messages one after the other, equal ones once, and none behind one that waits to be read', async () => {
  const onScreen: string[] = [];
  const leave = new Map<string, () => void>();
  const create = async ({ message }: { message: string }) => {
    const left = new Promise<void>(resolve =>
      leave.set(message, () => {
        onScreen.splice(onScreen.indexOf(message), 1);
        resolve();
      }),
    );
    // The fake ignores durations: a toast stays in `onScreen` until the test calls its function in
    // `leave`.
    return { present: async () => onScreen.push(message), onWillDismiss: () => left, onDidDismiss: () => left };
  };
  TestBed.configureTestingModule({
    imports: [PlatformTestingModule],
    providers: [{ provide: ToastController, useValue: { create } }],
  });
  const toasts = TestBed.inject(ToastService);
  const shows = (...messages: string[]) => vi.waitFor(() => expect(onScreen).toEqual(messages));

  // The third notice equals the first, which is still held, so it adds no toast of its own.
  await Promise.all([toasts.error('No event'), toasts.success('Saved'), toasts.error('No event')]);
  await shows('No event');
  leave.get('No event')!();
  await shows('Saved');

  // With a duration of 0 it waits for 'Saved' like any other, but doesn't take the turn. So 'No
  // event' waits for 'Saved' alone, and both appear together.
  void toasts.error('Signed in elsewhere', { duration: 0 });
  void toasts.error('No event');
  leave.get('Saved')!();
  await shows('Signed in elsewhere', 'No event');
});

it('shows a notice again that is given again, unless it waits to be read', async () => {
  TestBed.configureTestingModule({
    imports: [PlatformTestingModule],
    providers: [provideIonicAngular({ animated: false })],
  });
  const toasts = TestBed.inject(ToastService);
  const find = () => vi.waitUntil(() => document.querySelector('ion-toast:not(.overlay-hidden)'));
  // Longer than the 500 ms within which equal notices count as one.
  const later = () => new Promise(done => setTimeout(done, 600));
  void toasts.error('Not saved', { duration: 60_000 });
  const first = await find();
  await toasts.error('Not saved');
  await later();
  expect(first.isConnected).toBe(true);
  // From here on the clock stands still. The next notice comes at least 600 ms after the first and
  // replaces it; the one after that counts as 0 ms later, despite the real wait, and is ignored.
  const now = vi.spyOn(Date, 'now').mockReturnValue(Date.now());
  void toasts.error('Not saved');
  await vi.waitUntil(() => !first.isConnected);
  const second = (await find()) as HTMLIonToastElement;
  expect(second.message).toBe('Not saved');
  await later();
  void toasts.error('Not saved');
  await later();
  expect(second.isConnected).toBe(true);
  now.mockRestore();
  // With its 60 seconds it would hold the turn, and the next notice would have to wait for it.
  await second.dismiss();

  void toasts.error('Logged out', { duration: 0 });
  const unread = await find();
  await later();
  // Although 600 ms have passed, the notice is not replaced, because `repeat` does nothing without
  // a duration.
  await toasts.error('Logged out');
  await later();
  expect(unread.isConnected).toBe(true);
  unread.remove();
});

it('takes a notice down that no longer holds', async () => {
  TestBed.configureTestingModule({
    imports: [PlatformTestingModule],
    providers: [provideIonicAngular({ animated: false })],
  });
  const until$ = new Subject();
  void TestBed.inject(ToastService).error('Logged out', { duration: 0, until$ });
  const toast = await vi.waitUntil(() => document.querySelector('ion-toast:not(.overlay-hidden)'));
  // The service subscribes only after the toast is presented, and a `Subject` doesn't replay, so
  // an earlier emission would be lost.
  await vi.waitUntil(() => until$.observed);
  until$.next(true);
  await vi.waitUntil(() => !toast.isConnected);
});

it('lets taps through to what lies below, but not those on a button', async () => {
  TestBed.configureTestingModule({
    imports: [PlatformTestingModule],
    providers: [provideIonicAngular({ animated: false })],
  });
  void TestBed.inject(ToastService).error('Not loaded', { duration: 0, buttons: ['Try again'] });
  const toast = await vi.waitUntil(() => document.querySelector('ion-toast:not(.overlay-hidden)'));
  const [message, button] = ['.toast-message', '.toast-button'].map(part => toast.shadowRoot!.querySelector(part)!);
  // For a point inside a shadow tree, `document.elementFromPoint` gives the host, so a hit on the
  // button shows up as the toast itself.
  const below = (part: Element): Element | null => {
    const { x, y, width, height } = part.getBoundingClientRect();
    return document.elementFromPoint(x + width / 2, y + height / 2);
  };
  // Comes first, since it proves that the toast is in place; before that, the check of the message
  // would pass without meaning anything.
  await vi.waitFor(() => expect(below(button)).toBe(toast));
  expect(below(message)).not.toBe(toast);
  toast.remove();
});
