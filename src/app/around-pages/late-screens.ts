import { inject } from '@angular/core';
import { NavigationStart, RouteConfigLoadEnd, RouteConfigLoadStart, Router } from '@angular/router';
import { LoaderService } from '~/mobile-platform';
import { EMPTY, filter, Observable, switchMap, timer } from 'rxjs';

/** Shows the loader while the script of a screen is still on its way. At the start, the first picture stands there. */
export function coverLateScreens(): void {
  const loader = inject(LoaderService);
  const router = inject(Router);

  const loader$ = new Observable(() => {
    // A loader that is up already stays until the screen is there.
    if (loader.isUp) return undefined;
    const release = loader.hold();
    // By then, the screen may hold it, too, while it loads its records.
    return () => setTimeout(release, 300);
  });
  router.events
    .pipe(
      // These two come in between, and also when a script is fetched ahead.
      filter(event => !(event instanceof RouteConfigLoadStart || event instanceof RouteConfigLoadEnd)),
      filter(() => router.navigated),
      switchMap(event => (event instanceof NavigationStart ? timer(500).pipe(switchMap(() => loader$)) : EMPTY)),
    )
    .subscribe();
}
