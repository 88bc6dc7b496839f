import {
  defer,
  distinctUntilChanged,
  EMPTY,
  filter,
  fromEvent,
  map,
  merge,
  NEVER,
  of,
  retry,
  startWith,
  switchMap,
  timer,
  type MonoTypeOperatorFunction,
  type Observable,
} from 'rxjs';
import { isRefusal } from './errors';
import { lateChange$, outdated$ } from './streams';

/** The events by which Ionic tells that the screen around an element is entered or left. A screen that was left stays alive. */
export function screenEvent(
  element: Element,
  name: 'ionViewWillEnter' | 'ionViewWillLeave' | 'ionViewDidLeave',
): Observable<unknown> {
  // Captured, since the events don't bubble. The page is looked up late: Ionic may mark it only after a block is rendered.
  return fromEvent(document, name, { capture: true }).pipe(filter(({ target }) => target === element.closest('.ion-page')));
}

function isInFront$(element: Element): Observable<boolean> {
  const comes$ = screenEvent(element, 'ionViewWillEnter').pipe(map(() => true));
  const goes$ = screenEvent(element, 'ionViewDidLeave').pipe(map(() => false));
  return defer(() => merge(comes$, goes$).pipe(startWith(!element.closest('.ion-page-hidden')), distinctUntilChanged()));
}

/**
 * Emits when an element's data should be loaded again: when it may be out of date, and when its screen shows again. After a
 * failure also after a pause, which grows with each attempt: phones don't always report that the network is back.
 */
export function renewals$(element: Element, failure?: { error: unknown; attempt: number }): Observable<unknown> {
  // Retries neither refused requests nor anything while the app is in the background.
  const pause$ =
    failure && !isRefusal(failure.error) ? timer(2000 * 1.5 ** failure.attempt).pipe(filter(() => !document.hidden)) : NEVER;
  return isInFront$(element).pipe(
    switchMap((isInFront, change) => (isInFront ? merge(change ? of(undefined) : EMPTY, outdated$, lateChange$, pause$) : EMPTY)),
  );
}

/** Loads an element's data again until it has arrived or is refused, and reports each failure to `failed`. */
export function untilLoaded<T>(element: Element, failed: (error: unknown) => void): MonoTypeOperatorFunction<T> {
  return retry({
    delay: (error: unknown, attempt) => {
      failed(error);
      return isRefusal(error) ? EMPTY : renewals$(element, { error, attempt });
    },
  });
}
