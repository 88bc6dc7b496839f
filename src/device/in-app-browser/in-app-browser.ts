import { DOCUMENT, inject, Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import type { Observable } from 'rxjs';
import { FramedBrowser } from './framed-browser';
import { PhoneBrowser } from './phone-browser';

export interface WindowEvent {
  /** A page begins to load, has loaded, or could not be loaded; or the member has closed the window. */
  type: 'loadstart' | 'loadstop' | 'loaderror' | 'exit';
  /** The page's address, where the platform tells it. */
  url?: string;
}

export interface WindowOptions {
  /** The window works unseen. */
  hidden?: boolean;
  /** False leaves out the bar with the address and the buttons. */
  toolbar?: boolean;
}

/** A window of the in-app browser. It belongs to whoever opened it. */
export interface BrowserWindow {
  readonly events$: Observable<WindowEvent>;
  /** The value of an expression in the page that is loaded. */
  evaluate(expression: string): Promise<unknown>;
  close(): void;
}

/** Opens outside pages without leaving the app. */
@Injectable({
  providedIn: 'root',
  useFactory: () => (Capacitor.isNativePlatform() ? new PhoneBrowser() : new FramedBrowser(inject(DOCUMENT))),
})
export abstract class InAppBrowser {
  /** Shows a page to the member, who closes it himself. */
  abstract show(address: string): void;
  /** Opens a page that the app watches, asks and closes. */
  abstract open(address: string, options?: WindowOptions): BrowserWindow;
}
