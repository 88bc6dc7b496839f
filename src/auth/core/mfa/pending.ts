import { inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Actions } from '@ngrx/effects';
import type { Action, ActionCreator } from '@ngrx/store';
import { filter, map } from 'rxjs';

/** Whether a request is waiting for its answer: true from an action in `sent` to one in `answered`. */
export function injectIsPending(sent: ActionCreator[], answered: ActionCreator[]): Signal<boolean> {
  const changes = inject(Actions).pipe(filter(isOneOf([...sent, ...answered])), map(isOneOf(sent)));
  return toSignal(changes, { initialValue: false });
}

const isOneOf =
  (creators: ActionCreator[]) =>
  ({ type }: Action): boolean =>
    creators.some(creator => creator.type === type);
