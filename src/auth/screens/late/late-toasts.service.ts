/*
 * Loads the toast manager when the first toast opens and passes calls on to it.
 */
import { Injectable } from '@angular/core';
import type { AuthToast, ToastManagerService } from '~/auth/core';
import { lateService } from '~/mobile-platform';
import type { AuthToastManager } from '~/auth/toasts';

/** The sign-in library's toasts, which no first screen shows. */
@Injectable({ providedIn: 'root' })
export class LateAuthToasts implements ToastManagerService {
  private readonly load = lateService(() => import('~/auth/toasts').then(toasts => toasts.AuthToastManager));
  private toasts?: Promise<AuthToastManager>;

  open(toast: Partial<AuthToast>): void {
    this.toasts = this.load();
    void this.toasts.then(toasts => toasts.open(toast));
  }

  removeAll(): void {
    // Before the first toast there is nothing to remove; later, the removal runs after the opening
    // already queued on the promise.
    void this.toasts?.then(toasts => toasts.removeAll());
  }
}
