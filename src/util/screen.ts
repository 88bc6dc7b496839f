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
import { outdated$ } from './streams';

/** What the mobile kit tells the screen that holds an element: that it comes, or goes. A screen that was left stays alive. */
export function screenEvent(
  element: Element,
  name: 'ionViewWillEnter' | 'ionViewWillLeave' | 'ionViewDidLeave',
): Observable<unknown> {
  // The events don't bubble, and a block may be drawn before the kit has made its page a screen.
  return fromEvent(document, name, { capture: true }).pipe(filter(({ target }) => target === element.closest('.ion-page')));
}

function isInFront$(element: Element): Observable<boolean> {
  const comes$ = screenEvent(element, 'ionViewWillEnter').pipe(map(() => true));
  const goes$ = screenEvent(element, 'ionViewDidLeave').pipe(map(() => false));
  return defer(() => merge(comes$, goes$).pipe(startWith(!element.closest('.ion-page-hidden')), distinctUntilChanged()));
}

/**
 * Tells when to ask again for what an element shows: when it may be out of date, and when its screen shows again.
 * After a failure also after a pause, which grows with each attempt: phones don't always tell that the network is back.
 */
export function renewals$(element: Element, failure?: { error: unknown; attempt: number }): Observable<unknown> {
  // Nobody waits for what was refused, nor for anything while the app is in the background.
  const pause$ =
    failure && !isRefusal(failure.error) ? timer(2000 * 1.5 ** failure.attempt).pipe(filter(() => !document.hidden)) : NEVER;
  return isInFront$(element).pipe(
    switchMap((isInFront, change) => (isInFront ? merge(change ? of(undefined) : EMPTY, outdated$, pause$) : EMPTY)),
  );
}

/** Asks again for what an element shows until it is loaded or refused, and tells of each failure. */
export function untilLoaded<T>(element: Element, failed: (error: unknown) => void): MonoTypeOperatorFunction<T> {
  return retry({
    delay: (error: unknown, attempt) => {
      failed(error);
      return isRefusal(error) ? EMPTY : renewals$(element, { error, attempt });
    },
  });
}
