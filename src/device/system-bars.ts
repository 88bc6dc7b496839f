import { Injectable } from '@angular/core';
import { Capacitor, SystemBars as plugin, SystemBarsStyle, SystemBarType } from '@capacitor/core';

/** What the phone itself shows over the app: clock and battery at the top. */
@Injectable({ providedIn: 'root' })
export class SystemBars {
  /** Makes the symbols readable on a page that is dark or light at the top. */
  setTop(tone: 'dark' | 'light'): void {
    if (!Capacitor.isNativePlatform()) return;
    const style = tone === 'dark' ? SystemBarsStyle.Dark : SystemBarsStyle.Light;
    plugin.setStyle({ style, bar: SystemBarType.StatusBar }).catch(() => undefined);
  }
}
