import { DOCUMENT, inject, Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';

@Injectable({ providedIn: 'root' })
export class DeviceSettings {
  private readonly document = inject(DOCUMENT);

  /** Opens the page on which the member sets up fingerprint or face; a browser has none. */
  async openSecurity(): Promise<void> {
    if (!Capacitor.isNativePlatform()) return;
    if (Capacitor.getPlatform() === 'ios') {
      // iOS lets an app open only its own settings.
      this.document.defaultView?.open('app-settings:');
      return;
    }
    const { AndroidSettings, NativeSettings } = await import('capacitor-native-settings');
    await NativeSettings.openAndroid({ option: AndroidSettings.Security });
  }
}
