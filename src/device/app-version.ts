import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';

@Injectable({ providedIn: 'root' })
export class AppVersion {
  /** The version of the installed app; empty in a browser, where none is installed. */
  async getVersionNumber(): Promise<string> {
    if (!Capacitor.isNativePlatform()) return '';
    const { App } = await import('@capacitor/app');
    return (await App.getInfo()).version;
  }
}
