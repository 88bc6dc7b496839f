import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';

@Injectable({ providedIn: 'root' })
export class AppVersion {
  /** The version of the installed app; empty in a browser, where none is installed, and where it can't be told. */
  async getVersionNumber(): Promise<string> {
    if (!Capacitor.isNativePlatform()) return '';
    try {
      const { App } = await import('@capacitor/app');
      return (await App.getInfo()).version;
    } catch {
      return '';
    }
  }
}
