import { createActionGroup, props, type Action, type ActionReducer } from '@ngrx/store';

export const SessionActions = createActionGroup({
  source: 'Session',
  events: {
    /**
     * Dispatched once when a member has left: every slice of the store forgets them, and their requests are abandoned.
     * `byMember` tells a log-out that the member asked for from a session that ended by itself, after which they may come back.
     */
    'Signed out': props<{ byMember?: boolean }>(),
  },
});

/** The slices that hold nothing of the member, or forget them on their own. */
const impersonal = ['i18n', 'timeLabel', 'authentication', 'mfa'];

/**
 * Starts every slice afresh when the member signs out.
 * It wraps the whole store, so that no slice, however late it is added, can keep one member's data for the next.
 */
export function forgetMember<S>(reducer: ActionReducer<S>): ActionReducer<S> {
  return (state: S | undefined, action: Action) => {
    if (action.type !== SessionActions.signedOut.type || !state) return reducer(state, action);
    const kept = Object.entries(state).filter(([slice]) => impersonal.includes(slice));
    return reducer(Object.fromEntries(kept) as S, action);
  };
}
