import { inject, Injectable } from '@angular/core';
import { Store } from '@ngrx/store';
import { injectIsPending } from './pending';
import { SESSION_END } from '../store/authentication.actions';
import { MfaActions } from '../store/mfa.actions';
import { selectMfaStatus } from '../store/mfa.reducer';
import type { ChallengeRequest, CodeRequest, ContactDetails, ContactUpdate } from '../store/mfa.types';

/**
 * The requests that the screens of the second factor can send. Outcomes arrive as actions; until then, the same request is not
 * sent again.
 */
@Injectable({ providedIn: 'root' })
export class MfaComponentService {
  private readonly store = inject(Store);
  private readonly status = this.store.selectSignal(selectMfaStatus);

  // Requests from before the second factor was passed may fail later without an action, so none is pending from then on.
  /** Whether contacts are being saved. Each request sends the whole set, so another one now would undo the first. */
  readonly isSaving = injectIsPending(
    [MfaActions.updateUserInfo, MfaActions.deleteChallengeMethod],
    [
      MfaActions.updateUserInfoSuccess,
      MfaActions.updateUserInfoFail,
      MfaActions.deleteChallengeMethodFail,
      MfaActions.mfaAuthSuccessDone,
      ...SESSION_END,
    ],
  );
  /** Whether a code is being requested. Another request would make that code invalid. */
  readonly isAskingForCode = injectIsPending(
    [MfaActions.challengeMethod],
    [
      MfaActions.challengeMethodSuccess,
      MfaActions.challengeMethodFail,
      MfaActions.handleLockout,
      MfaActions.mfaAuthSuccessDone,
      ...SESSION_END,
    ],
  );
  private readonly isAskingForSupport = injectIsPending(
    [MfaActions.loadSupportRefId],
    [MfaActions.loadSupportRefIdSuccess, MfaActions.loadSupportRefIdFail, MfaActions.mfaAuthSuccessDone, ...SESSION_END],
  );

  createUser(): void {
    this.store.dispatch(MfaActions.createUser());
  }

  submitCode(code: string, type: CodeRequest['type']): void {
    this.store.dispatch(MfaActions.authenticateMethod({ code, type }));
  }

  saveContact(update: ContactUpdate): void {
    if (this.isSaving()) return;
    this.store.dispatch(MfaActions.updateUserInfo(update));
  }

  getCode(request: ChallengeRequest): void {
    if (this.isAskingForCode()) return;
    this.store.dispatch(this.status() === 'LOCKOUT' ? MfaActions.handleLockout() : MfaActions.challengeMethod(request));
  }

  deleteContact(remaining: ContactDetails): void {
    if (this.isSaving()) return;
    this.store.dispatch(MfaActions.deleteChallengeMethod(remaining));
  }

  continueFromEnrollment(): void {
    this.store.dispatch(MfaActions.continueFromEnrollment());
  }

  finishUpdateContacts(): void {
    this.store.dispatch(MfaActions.finishUpdateMFAContactsProcess());
  }

  requestSupport(): void {
    if (!this.isAskingForSupport()) this.store.dispatch(MfaActions.loadSupportRefId());
  }
}
