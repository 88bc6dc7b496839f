import { isEqual } from 'es-toolkit';
import {
  distinctUntilChanged,
  filter,
  fromEvent,
  interval,
  map,
  merge,
  scan,
  skip,
  startWith,
  Subject,
  type MonoTypeOperatorFunction,
  type Observable,
  type OperatorFunction,
} from 'rxjs';

/** Passes every value but an absent one; null passes. */
export function filterDefinedValues<T>(): OperatorFunction<T | undefined, T> {
  return filter((value): value is T => value !== undefined);
}

/** Another name of `filterDefinedValues`, for apps that import it. */
export const filterDefined = filterDefinedValues;

/** Drops a value that is equal in content to the one before it. */
export function distinctUntilDeepChanged<T>(): MonoTypeOperatorFunction<T> {
  return distinctUntilChanged<T>(isEqual);
}

/** Another name of `distinctUntilDeepChanged`, for apps that import it. */
export const exactObjects = distinctUntilDeepChanged;

/**
 * A page's own record from a store that holds a single record for all pages. It stays while another page's record is in the
 * store, and is null until it has been loaded and once it has been removed.
 */
export function ownRecord<T>(isOwn: (record: T) => boolean): OperatorFunction<T | null | undefined, T | null> {
  const nothing: { held: T | null | undefined; own: T | null } = { held: null, own: null };
  return record$ =>
    record$.pipe(
      scan(({ held, own }, record) => {
        if (record) return { held: record, own: isOwn(record) ? record : own };
        return { held: record, own: held === own ? null : own };
      }, nothing),
      map(({ own }) => own),
      distinctUntilChanged(),
    );
}

/** The app is on screen again, after another tab or app, or after the device has slept. */
export const awake$ = fromEvent(document, 'visibilitychange').pipe(filter(() => !document.hidden));
/** Emits when the network is back, or the back end after an outage. */
export const online$ = fromEvent(window, 'online');
// Checks every minute, since a timer for midnight would stand still while the device sleeps.
const newDay$ = interval(60_000).pipe(
  startWith(0),
  map(() => new Date().toDateString()),
  distinctUntilChanged(),
  skip(1),
);

/** Emits when what a page shows of today may be out of date: the app or the network is back, or a new day has begun. */
export const outdated$: Observable<unknown> = merge(awake$, online$, newDay$);

/** Emits when a change was stored only after the member had left its page. The features' own lists notice that by themselves. */
export const lateChange$ = new Subject<void>();
