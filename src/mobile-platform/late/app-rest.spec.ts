import { TestBed } from '@angular/core/testing';
import { provideRouter, Router, type Routes } from '@angular/router';
import { AppRest } from './app-rest.service';

it('does not take the wait for a large file for rest', async () => {
  vi.useFakeTimers();
  let arrive = (_: Routes): void => undefined;
  const loadChildren = () => new Promise<Routes>(done => (arrive = done));
  TestBed.configureTestingModule({ providers: [provideRouter([{ path: 'large', loadChildren }])] });
  const rested = vi.fn();
  void TestBed.inject(AppRest).reached.then(rested);
  void TestBed.inject(Router).navigateByUrl('/large');
  await vi.advanceTimersByTimeAsync(60_000);
  expect(rested).not.toHaveBeenCalled();

  arrive([{ path: '', children: [] }]);
  await vi.advanceTimersByTimeAsync(3000);
  expect(rested).toHaveBeenCalled();
  vi.useRealTimers();
});
