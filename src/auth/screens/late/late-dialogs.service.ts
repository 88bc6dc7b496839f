/*
 * Takes calls for dialogs before the code behind them is there: each call that opens one asks for
 * the real service and is passed on once that has arrived. A subclass supplies only the loader.
 * Closing does not start a load.
 */
import { Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import type { AuthModalService, DialogContent, DialogRef, LockoutDetails } from '~/auth/core';
import { lateService } from '~/mobile-platform';

/** Dialogs of the sign-in library whose code loads when the first of them opens. */
export abstract class LateDialogs implements AuthModalService {
  private dialogs?: Promise<AuthModalService>;

  protected abstract readonly load: () => Promise<AuthModalService>;

  openSessionTimeoutModal(content: DialogContent | undefined, timer: Observable<number | null>): DialogRef {
    // The caller needs a reference at once, so close waits for the same promise: a warning closed
    // while still loading opens first and then closes.
    const opened = this.load().then(dialogs => dialogs.openSessionTimeoutModal?.(content, timer));
    return { close: () => void opened.then(dialog => dialog?.close()) };
  }

  openLockoutModal(details: LockoutDetails): void {
    this.show(dialogs => dialogs.openLockoutModal?.(details));
  }

  openMfaEnrollModal(): void {
    this.show(dialogs => dialogs.openMfaEnrollModal?.());
  }

  openChallengeModal(): void {
    this.show(dialogs => dialogs.openChallengeModal?.());
  }

  openUpdateContactsModal(): void {
    this.show(dialogs => dialogs.openUpdateContactsModal?.());
  }

  closeAnyOpenModals(): void {
    // The promise is set only by show, so before that there is nothing to close here. An opening
    // that is still pending was queued on it first and runs before the close.
    void this.dialogs?.then(dialogs => dialogs.closeAnyOpenModals?.());
  }

  private show(open: (dialogs: AuthModalService) => void): void {
    this.dialogs = this.load();
    void this.dialogs.then(open);
  }
}

/** The sign-in library's dialogs, which no first screen shows. */
@Injectable({ providedIn: 'root' })
export class LateAuthDialogs extends LateDialogs {
  protected override readonly load = lateService(() => import('../dialogs').then(dialogs => dialogs.SolvanceAuthModalService));
}
