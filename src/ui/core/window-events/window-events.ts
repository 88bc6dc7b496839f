import { filter, fromEvent, merge, Observable, switchMap, take, takeUntil } from 'rxjs';

// Both component sets provide these under names of their own. Each subscriber gets a window listener to itself.

export class WindowResizes {
  readonly resizeObservable$ = fromEvent<UIEvent>(window, 'resize');
}

/**
 * Emits when to measure an element: once it has a size, and whenever its size or the window's has changed. Nothing is emitted for
 * an element that isn't shown. Sizes are observed outside Angular's zone.
 */
export function resizesOf(element: Element, windowResized$: Observable<unknown>): Observable<unknown> {
  const sized = new Observable<void>(told => {
    const observer = new ResizeObserver(() => told.next());
    // An inline element, as many components are, has only the size of what it holds.
    for (const box of [element, ...element.children]) observer.observe(box);
    return () => observer.disconnect();
  });
  return merge(sized, windowResized$).pipe(filter(() => element.getClientRects().length > 0));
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
