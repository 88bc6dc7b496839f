import { inject, Injectable } from '@angular/core';
import { Store } from '@ngrx/store';
import { MfaActions } from './mfa.actions';
import { selectMfaStatus } from './mfa.reducer';
import type { ChallengeRequest, CodeRequest, ContactDetails, ContactUpdate } from './mfa.types';

/** What the screens of the second factor may ask for. Outcomes arrive as actions. */
@Injectable({ providedIn: 'root' })
export class MfaComponentService {
  private readonly store = inject(Store);
  private readonly status = this.store.selectSignal(selectMfaStatus);

  createUser(): void {
    this.store.dispatch(MfaActions.createUser());
  }

  submitCode(code: string, type: CodeRequest['type']): void {
    this.store.dispatch(MfaActions.authenticateMethod({ code, type }));
  }

  saveContact(update: ContactUpdate): void {
    this.store.dispatch(MfaActions.updateUserInfo(update));
  }

  getCode(request: ChallengeRequest): void {
    this.store.dispatch(this.status() === 'LOCKOUT' ? MfaActions.handleLockout() : MfaActions.challengeMethod(request));
  }

  deleteContact(remaining: ContactDetails): void {
    this.store.dispatch(MfaActions.deleteChallengeMethod(remaining));
  }

  continueFromEnrollment(): void {
    this.store.dispatch(MfaActions.continueFromEnrollment());
  }

  finishUpdateContacts(): void {
    this.store.dispatch(MfaActions.finishUpdateMFAContactsProcess());
  }

  requestSupport(): void {
    this.store.dispatch(MfaActions.loadSupportRefId());
  }
}
