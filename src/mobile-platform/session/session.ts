import { createActionGroup, props, type Action, type ActionReducer } from '@ngrx/store';

export const SessionActions = createActionGroup({
  source: 'Session',
  events: {
    /**
     * Dispatched once when a session has ended: every slice of the store drops the member's data, and their requests are
     * cancelled. `byMember` is true after a log-out by the member, and false if the session ended by itself, after which they may
     * come back.
     */
    'Signed out': props<{ byMember?: boolean }>(),
  },
});

/** The slices that hold no data of the member, or drop these themselves. */
const impersonal = ['i18n', 'timeLabel', 'authentication', 'mfa'];

/**
 * Resets every slice when the member signs out. It wraps the whole store, so that no slice, however late it is added, can keep
 * one member's data for the next.
 */
export function forgetMember<S>(reducer: ActionReducer<S>): ActionReducer<S> {
  return (state: S | undefined, action: Action) => {
    if (action.type !== SessionActions.signedOut.type || !state) return reducer(state, action);
    const kept = Object.entries(state).filter(([slice]) => impersonal.includes(slice));
    return reducer(Object.fromEntries(kept) as S, action);
  };
}
