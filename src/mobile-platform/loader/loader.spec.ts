import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { LoadingController } from '@ionic/angular/loading-controller';
import { PlatformTestingModule } from '~/testing/platform';
import { FirstScreen } from '../late';
import { LoaderModule, LoaderService } from './index';

/** Overlays that take 50 ms to be made. */
async function start() {
  const made: { message: string; duration: number; up: boolean }[] = [];
  const presented = vi.fn();
  const controller = {
    create: async (options: { message: string; duration: number }) => {
      await new Promise(later => setTimeout(later, 50));
      const overlay = { message: options.message, duration: options.duration, up: false };
      made.push(overlay);
      const present = presented.mockImplementation(async () => void (overlay.up = true));
      return { present, dismiss: async () => (overlay.up = false), remove: () => undefined };
    },
  };
  TestBed.configureTestingModule({
    imports: [PlatformTestingModule, LoaderModule.forRoot({ delay: 0, loaderOptions: { duration: 0 } })],
    providers: [
      { provide: LoadingController, useValue: controller },
      { provide: FirstScreen, useValue: { complete: Promise.resolve() } },
    ],
  });
  const loader = TestBed.inject(LoaderService);
  await vi.dynamicImportSettled();
  return { loader, made, presented };
}

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it.each([
  { hideAfter: 150, overlays: 0, shown: 0 },
  { hideAfter: 220, overlays: 1, shown: 0 },
  { hideAfter: 400, overlays: 1, shown: 1 },
])('is gone after a hide at $hideAfter ms, whatever stage it has reached', async ({ hideAfter, overlays, shown }) => {
  const { loader, made, presented } = await start();
  loader.show('');
  await vi.advanceTimersByTimeAsync(hideAfter);
  void loader.hide();
  await vi.advanceTimersByTimeAsync(1000);
  expect(made).toEqual(Array(overlays).fill({ message: '', duration: 0, up: false }));
  expect(presented).toHaveBeenCalledTimes(shown);
});

it('shows one overlay at a time, until a navigation has ended', async () => {
  const { loader, made } = await start();
  loader.show();
  await vi.advanceTimersByTimeAsync(100);
  loader.show('second');
  await vi.advanceTimersByTimeAsync(1000);
  loader.show('third');
  await vi.advanceTimersByTimeAsync(1000);
  expect(made).toEqual([{ message: 'Loading...', duration: 0, up: true }]);

  void TestBed.inject(Router).navigateByUrl('/');
  await vi.advanceTimersByTimeAsync(99);
  expect(made[0].up).toBe(true);
  await vi.advanceTimersByTimeAsync(10);
  expect(made[0].up).toBe(false);
});

it('leaves the overlay of a new page up when the navigation to it ends', async () => {
  const { loader, made } = await start();
  const router = TestBed.inject(Router);
  const opened = router.navigateByUrl('/');
  loader.show();
  await vi.advanceTimersByTimeAsync(1000);
  await opened;
  expect(made[0].up).toBe(true);
});

it('stays up until the last who holds it lets go', async () => {
  const { loader, made } = await start();
  const [slow, quick, followed] = [loader.hold(), loader.hold(), loader.hold()];
  await vi.advanceTimersByTimeAsync(1000);
  quick();
  quick();
  followed(true);
  await vi.advanceTimersByTimeAsync(1000);
  expect(made.map(({ up }) => up)).toEqual([true]);
  slow();
  await vi.advanceTimersByTimeAsync(1000);
  expect(made.map(({ up }) => up)).toEqual([false]);
});

it('forgets who held an overlay that was taken down, such as requests that ended with their session', async () => {
  const { loader, made } = await start();
  loader.hold();
  await vi.advanceTimersByTimeAsync(1000);
  await loader.hide();
  const letGo = loader.hold();
  await vi.advanceTimersByTimeAsync(1000);
  letGo();
  await vi.advanceTimersByTimeAsync(1000);
  expect(made.map(({ up }) => up)).toEqual([false, false]);
});

it.each([
  { holds: 'the page that is left', acrossPages: false, stays: false },
  { holds: 'a way across pages', acrossPages: true, stays: true },
])('after a navigation the overlay that $holds holds: $stays', async ({ acrossPages, stays }) => {
  const { loader, made } = await start();
  const letGo = loader.hold({ acrossPages });
  await vi.advanceTimersByTimeAsync(1000);
  await TestBed.inject(Router).navigateByUrl('/');
  await vi.advanceTimersByTimeAsync(1000);
  expect(made[0].up).toBe(stays);
  letGo();
  await vi.advanceTimersByTimeAsync(1000);
  expect(made[0].up).toBe(false);
});

it('goes with the new page that has loaded, though the page before still holds it', async () => {
  const { loader, made } = await start();
  loader.hold();
  await vi.advanceTimersByTimeAsync(1000);
  const opened = TestBed.inject(Router).navigateByUrl('/');
  loader.hold()();
  await opened;
  await vi.advanceTimersByTimeAsync(1000);
  expect(made[0].up).toBe(false);
});

it('stays up for those who hold it when somebody else has failed', async () => {
  const { loader, made } = await start();
  const letGo = loader.hold();
  loader.hideUnlessHeld();
  await vi.advanceTimersByTimeAsync(1000);
  expect(made.map(({ up }) => up)).toEqual([true]);
  letGo();
  await vi.advanceTimersByTimeAsync(1000);
  expect(made.map(({ up }) => up)).toEqual([false]);
});
