import { Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import type { AuthModalService, DialogContent, DialogRef } from '~/auth/core';
import { lateService } from '~/mobile-platform';
import type { SolvanceAuthModalService } from '../dialogs';

/** The sign-in library's dialogs, which no first screen shows. */
@Injectable({ providedIn: 'root' })
export class LateAuthDialogs implements AuthModalService {
  private readonly load = lateService(() => import('../dialogs').then(dialogs => dialogs.SolvanceAuthModalService));
  private dialogs?: Promise<SolvanceAuthModalService>;

  openSessionTimeoutModal(content: DialogContent | undefined, timer: Observable<number | null>): DialogRef {
    const opened = this.load().then(dialogs => dialogs.openSessionTimeoutModal(content, timer));
    return { close: () => void opened.then(dialog => dialog.close()) };
  }

  openLockoutModal(): void {
    this.dialogs = this.load();
    void this.dialogs.then(dialogs => dialogs.openLockoutModal());
  }

  closeAnyOpenModals(): void {
    void this.dialogs?.then(dialogs => dialogs.closeAnyOpenModals());
  }
}
