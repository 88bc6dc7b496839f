/*
 * Decides by platform what callers get when they inject the class: the phone's own browser in the
 * installed app, a frame in the page elsewhere.
 */
import { DOCUMENT, inject, Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import type { Browser, BrowserWindow, WindowOptions } from './browser-window';
import { FramedBrowser } from './framed-browser';
import { PhoneBrowser } from './phone-browser';

/** Opens outside pages without leaving the app. */
@Injectable({
  providedIn: 'root',
  // Runs in an injection context, which the call to inject needs.
  useFactory: (): Browser => (Capacitor.isNativePlatform() ? new PhoneBrowser() : new FramedBrowser(inject(DOCUMENT))),
})
export abstract class InAppBrowser implements Browser {
  abstract show(address: string): void;
  abstract open(address: string, options?: WindowOptions): BrowserWindow;
}
