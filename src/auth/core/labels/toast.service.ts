import { inject, Injectable, NgZone, type OnDestroy } from '@angular/core';
import { type AuthToast, TOAST_MANAGER_SERVICE } from '../config/tokens';

/** Shows the library's toasts through the front end's toast service, or not at all where there is none. */
@Injectable({ providedIn: 'root' })
export class AuthToastService implements OnDestroy {
  private readonly toasts = inject(TOAST_MANAGER_SERVICE, { optional: true });
  private readonly zone = inject(NgZone);

  create(toast?: AuthToast): void {
    if (toast) this.zone.run(() => this.toasts?.open(toast));
  }

  createAlert(toast: Omit<AuthToast, 'type'>): void {
    this.create({ ...toast, type: 'alert' });
  }

  createSuccess(toast: Omit<AuthToast, 'type'>): void {
    this.create({ ...toast, type: 'success' });
  }

  removeAuthToasts(): void {
    this.toasts?.removeAll();
  }

  ngOnDestroy(): void {
    this.removeAuthToasts();
  }
}
