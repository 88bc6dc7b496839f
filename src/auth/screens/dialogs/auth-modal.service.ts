/*
 * Opens the session warning and the lockout dialog through one modal service, handing the
 * warning's reference to the caller to close and remembering only the lockout dialog itself, for
 * reuse and closing.
 */
import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import type { AuthModalService, DialogContent, DialogRef } from '~/auth/core';
import { type SolvanceModalComponent, SolvanceModalService } from '~/ui/solvance';
import { MfaLockoutModalComponent } from './lockout.component';
import { SessionTimeoutWarningComponent } from './session-timeout-warning.component';

/** Shows the sign-in library's dialogs. */
@Injectable({ providedIn: 'root' })
export class SolvanceAuthModalService implements AuthModalService {
  private readonly modals = inject(SolvanceModalService);
  private lockout?: SolvanceModalComponent;

  openSessionTimeoutModal(content: DialogContent | undefined, timer: Observable<number | null>): DialogRef {
    return this.modals.open<object>(
      content ?? SessionTimeoutWarningComponent,
      { timer },
      { escapable: false, dismissable: false, alternateModalClass: 'session-timeout-warning-modal' },
    );
  }

  /** Opens the dialog once: an open one shows the new reference number by itself. */
  openLockoutModal(): void {
    // The field keeps its value after the dialog has closed, so the service's list of instances
    // decides whether it is still open; without that check a later lockout would show nothing.
    if (this.lockout && this.modals.modalInstances.includes(this.lockout)) return;
    this.lockout = this.modals.open(
      MfaLockoutModalComponent,
      {},
      { dismissable: false, size: 'medium', alternateModalClass: 'lockout-modal' },
    );
  }

  closeAnyOpenModals(): void {
    if (this.lockout) this.modals.close(this.lockout);
  }
}
