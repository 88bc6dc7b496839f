import { inject, Injectable, NgModuleRef, type Type } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Actions, ofType } from '@ngrx/effects';
import type { Observable } from 'rxjs';
import { type AuthModalService, type DialogContent, type DialogRef, MfaActions, SESSION_END } from '~/auth/core';
import { type KvrModalComponent, KvrModalService } from '~/ui/ostrelos';
import { MfaChallengeComponent } from '../mfa/challenge/challenge.component';
import { MfaEnrollComponent } from '../mfa/enrolment/enroll.component';
import { MfaUpdateContactComponent } from '../mfa/enrolment/update-contact.component';
import { OstrelMfaLockoutModalComponent } from '../mfa/lockout/lockout.component';
import { OstrelSessionTimeoutWarningComponent } from './session-timeout-warning.component';

/** Shows the sign-in library's dialogs. No member can close one: only its own buttons and the library do. */
@Injectable({ providedIn: 'root' })
export class OstrelAuthModalService implements AuthModalService {
  private readonly modals = inject(KvrModalService);
  private readonly module = inject(NgModuleRef);
  /** The open dialogs of the second factor, by the component inside. */
  private readonly opened = new Map<Type<object>, KvrModalComponent>();

  constructor() {
    // Closes dialogs whose work is done or whose member has signed out, since nothing else does.
    inject(Actions)
      .pipe(ofType(MfaActions.continueFromEnrollmentSuccess, MfaActions.mfaAuthSuccessDone, ...SESSION_END), takeUntilDestroyed())
      .subscribe(() => this.closeAnyOpenModals());
  }

  openSessionTimeoutModal(content: DialogContent | undefined, timer: Observable<number | null>): DialogRef {
    return this.modals.open<object>(
      content ?? OstrelSessionTimeoutWarningComponent,
      { timer },
      { escapable: false, dismissable: false, size: 'sm' },
      this.module,
    );
  }

  openMfaEnrollModal(): void {
    this.open(MfaEnrollComponent);
  }

  openChallengeModal(): void {
    this.open(MfaChallengeComponent);
  }

  openUpdateContactsModal(): void {
    this.open(MfaUpdateContactComponent);
  }

  openLockoutModal(): void {
    this.closeAnyOpenModals();
    this.open(OstrelMfaLockoutModalComponent, this.module);
  }

  closeAnyOpenModals(): void {
    for (const modal of this.opened.values()) close(modal);
  }

  private open(content: Type<object>, ...module: [] | [NgModuleRef<unknown>]): void {
    // Closes a dialog with the same content, which would stay open below the new one for ever.
    const former = this.opened.get(content);
    if (former) close(former);

    const modal = this.modals.open(content, {}, { dismissable: false, size: 'md' }, ...module);
    this.opened.set(content, modal);
    modal.onClose.subscribe(() => {
      if (this.opened.get(content) === modal) this.opened.delete(content);
    });
  }
}

/** Closes a dialog, or waits until it is open: that takes a turn, before which it can't close. */
function close(modal: KvrModalComponent): void {
  if (modal.toRender && !modal.visible) modal.onOpen.subscribe(() => modal.close());
  else modal.close();
}
