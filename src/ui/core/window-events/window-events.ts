import { fromEvent, type Observable, switchMap, take, takeUntil } from 'rxjs';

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

/** The ends of the touches that did not scroll. */
export function taps({
  touchstartObservable$,
  touchmoveObservable$,
  touchendObservable$,
}: WindowTouches): Observable<TouchEvent> {
  return touchstartObservable$.pipe(switchMap(() => touchendObservable$.pipe(take(1), takeUntil(touchmoveObservable$))));
}
