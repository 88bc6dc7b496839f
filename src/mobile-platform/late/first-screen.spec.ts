import { TestBed } from '@angular/core/testing';
import { provideRouter, Router, type Routes } from '@angular/router';
import { FirstScreen } from './first-screen.service';

it('is not complete while a large file is on its way', async () => {
  vi.useFakeTimers();
  let arrive = (_: Routes): void => undefined;
  const loadChildren = () => new Promise<Routes>(done => (arrive = done));
  TestBed.configureTestingModule({ providers: [provideRouter([{ path: 'large', loadChildren }])] });
  const rested = vi.fn();
  void TestBed.inject(FirstScreen).complete.then(rested);
  void TestBed.inject(Router).navigateByUrl('/large');
  await vi.advanceTimersByTimeAsync(60_000);
  expect(rested).not.toHaveBeenCalled();

  arrive([{ path: '', children: [] }]);
  await vi.advanceTimersByTimeAsync(3000);
  expect(rested).toHaveBeenCalled();
  vi.useRealTimers();
});
