import { inject, Injectable, NgZone } from '@angular/core';
import { debounceTime, firstValueFrom, Observable, startWith } from 'rxjs';

/** Milliseconds without a new file or answer, after which a screen has all that it needs. */
const quiet = 2000;

/** Knows when the first screen is complete, so that nothing else competes with it for a slow network. */
@Injectable({ providedIn: 'root' })
export class AppRest {
  readonly reached: Promise<unknown> = inject(NgZone).runOutsideAngular(() =>
    firstValueFrom(fetched$.pipe(startWith(undefined), debounceTime(quiet))),
  );
}

const fetched$ = new Observable<void>(subscriber => {
  const observer = new PerformanceObserver(() => subscriber.next());
  observer.observe({ type: 'resource' });
  return () => observer.disconnect();
});
