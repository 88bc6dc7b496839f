import type { Signal } from '@angular/core';
import { injectIsPending, MfaActions } from '~/auth/core';

/** Whether a set of contacts waits for its answer. The next one builds on it, or would undo it. */
export function injectIsSending(): Signal<boolean> {
  return injectIsPending(
    [MfaActions.updateUserInfo, MfaActions.deleteChallengeMethod],
    [MfaActions.updateUserInfoSuccess, MfaActions.updateUserInfoFail, MfaActions.deleteChallengeMethodFail, MfaActions.bypass],
  );
}
