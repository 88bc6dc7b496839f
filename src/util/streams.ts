import { isEqual } from 'es-toolkit';
import { distinctUntilChanged, filter, type MonoTypeOperatorFunction, type OperatorFunction } from 'rxjs';

/** Passes every value but an absent one; null passes. */
export function filterDefinedValues<T>(): OperatorFunction<T | undefined, T> {
  return filter((value): value is T => value !== undefined);
}

export const filterDefined = filterDefinedValues;

/** Drops a value that is equal in content to the one before it. */
export function distinctUntilDeepChanged<T>(): MonoTypeOperatorFunction<T> {
  return distinctUntilChanged<T>(isEqual);
}

export const exactObjects = distinctUntilDeepChanged;
