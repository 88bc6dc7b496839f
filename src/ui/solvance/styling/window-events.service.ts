/*
 * Makes the shared window event classes injectable for resizes, clicks and touches, each through
 * an empty subclass that is its own injection token.
 */
import { Injectable } from '@angular/core';
import { WindowClicks, WindowResizes, WindowTouches } from '~/ui/core';

// The root gets these services from `SolvanceModule.forRoot()`.

@Injectable({ providedIn: 'root' })
export class SolvanceResizeService extends WindowResizes {}

@Injectable({ providedIn: 'root' })
export class SolvanceClickService extends WindowClicks {}

@Injectable({ providedIn: 'root' })
export class SolvanceTouchService extends WindowTouches {}
