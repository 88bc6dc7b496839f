import { Injectable } from '@angular/core';
import { SolvanceMediaQueryWatcherService } from 'ostrelos-ui-components/experimental-solvance';
import { defer, fromEvent, map, startWith } from 'rxjs';

/** Tells widgets whether the screen is as narrow as a phone's. Each bundle has an instance of its own. */
@Injectable({ providedIn: 'root' })
export class MediaQueryWatcherService extends SolvanceMediaQueryWatcherService {
  readonly isMobile$ = defer(() =>
    fromEvent(this.mobileQuery, 'change').pipe(
      startWith(undefined),
      map(() => this.mobileQuery.matches),
    ),
  );
  readonly notMobile$ = this.isMobile$.pipe(map(mobile => !mobile));
}
