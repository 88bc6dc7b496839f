import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';

/** Tells the installed phone app from the same screens in a browser. */
@Injectable({ providedIn: 'root' })
export class Phone {
  readonly isPhoneApp: boolean = Capacitor.isNativePlatform();
  readonly isIos: boolean = Capacitor.getPlatform() === 'ios';
}

/** Why the phone's own services fail in a browser. */
export function needsPhone(what: string): Promise<never> {
  return Promise.reject(new Error(`${what} needs the phone app.`));
}
