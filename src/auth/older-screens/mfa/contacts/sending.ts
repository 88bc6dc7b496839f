import { inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Actions, ofType } from '@ngrx/effects';
import { map } from 'rxjs';
import { MfaActions } from '~/auth/core';

const sent = [MfaActions.updateUserInfo, MfaActions.deleteChallengeMethod] as const;
const answered = [MfaActions.updateUserInfoSuccess, MfaActions.updateUserInfoFail, MfaActions.deleteChallengeMethodFail] as const;

/** Whether a set of contacts waits for its answer. The next one builds on it, or would undo it. */
export function injectIsSending(): Signal<boolean> {
  const changes = inject(Actions).pipe(
    ofType(...sent, ...answered),
    map(({ type }) => sent.some(action => action.type === type)),
  );
  return toSignal(changes, { initialValue: false });
}
