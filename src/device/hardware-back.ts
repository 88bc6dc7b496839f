import { inject, Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { Platform } from '@ionic/angular/platform';
import type { Subscription } from 'rxjs';

/** The back button of the phone itself, which no browser has. */
@Injectable({ providedIn: 'root' })
export class HardwareBack {
  private readonly platform = inject(Platform);

  constructor() {
    // Without a listener, the phone itself would step back in the page's history and tell nobody.
    if (Capacitor.isNativePlatform()) {
      void import('@capacitor/app').then(({ App }) => App.addListener('backButton', () => undefined)).catch(() => undefined);
    }
  }

  /**
   * Handles presses until unsubscribed. The handler with the highest priority is asked first, and `next` passes the press on.
   * Sheets have 100, like Ionic's own, other dialogs 99, a page's own way back 10, and the app 1.
   */
  handle(priority: number, handler: (next: () => void) => void): Subscription {
    return this.platform.backButton.subscribeWithPriority(priority, handler);
  }

  /** Puts the app into the background, where it stays as it is. */
  leaveApp(): void {
    import('@capacitor/app').then(({ App }) => App.minimizeApp()).catch(() => undefined);
  }
}
