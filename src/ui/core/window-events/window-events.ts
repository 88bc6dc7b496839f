import { fromEvent, merge, type Observable, switchMap, take, takeUntil } from 'rxjs';

// Both component sets provide these under names of their own. Each subscriber gets a window listener to itself.

export class WindowResizes {
  readonly resizeObservable$ = fromEvent<UIEvent>(window, 'resize');
}

export class WindowClicks {
  readonly clickObservable$ = fromEvent<MouseEvent>(window, 'click');
}

export class WindowTouches {
  readonly touchstartObservable$ = fromEvent<TouchEvent>(window, 'touchstart');
  readonly touchmoveObservable$ = fromEvent<TouchEvent>(window, 'touchmove');
  readonly touchendObservable$ = fromEvent<TouchEvent>(window, 'touchend');
}

/** Clicks anywhere in the page, and the touches that end without having scrolled. A tap comes as both. */
export function taps(clicks: WindowClicks, touches: WindowTouches): Observable<MouseEvent | TouchEvent> {
  const { touchstartObservable$, touchmoveObservable$, touchendObservable$ } = touches;
  const still = touchendObservable$.pipe(take(1), takeUntil(touchmoveObservable$));
  return merge(clicks.clickObservable$, touchstartObservable$.pipe(switchMap(() => still)));
}
