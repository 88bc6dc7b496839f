import { inject, Injectable, NgZone } from '@angular/core';
import { Router } from '@angular/router';
import { debounceTime, filter, firstValueFrom, merge, Observable, startWith } from 'rxjs';

/** Milliseconds without a new file or answer, after which a screen has all that it needs. */
const quiet = 2000;

/** Knows when the first screen is complete, so that nothing else competes with it for a slow network. */
@Injectable({ providedIn: 'root' })
export class FirstScreen {
  private readonly router = inject(Router);

  readonly complete: Promise<unknown> = inject(NgZone).runOutsideAngular(() =>
    firstValueFrom(
      merge(fetched$, this.router.events).pipe(
        startWith(undefined),
        debounceTime(quiet),
        // A script that takes long to load is reported only once it is there. Until then, the navigation to its screen is under way.
        filter(() => !this.router.currentNavigation()),
      ),
    ),
  );
}

const fetched$ = new Observable<void>(subscriber => {
  const observer = new PerformanceObserver(() => subscriber.next());
  observer.observe({ type: 'resource' });
  return () => observer.disconnect();
});
