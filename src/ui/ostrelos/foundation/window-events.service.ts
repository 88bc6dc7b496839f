/*
 * Makes the window's resizes, clicks, touches and scrolling injectable, so that components share
 * these sources.
 */
import { Injectable } from '@angular/core';
import { fromEvent } from 'rxjs';
import { WindowClicks, WindowResizes, WindowTouches } from '~/ui/core';

@Injectable()
export class KvrWindowResizeService extends WindowResizes {}

@Injectable()
export class KvrClickService extends WindowClicks {}

@Injectable()
export class KvrTouchService extends WindowTouches {}

@Injectable()
export class KvrWindowScrollService {
  /**
   * The listener is added on subscribing and removed on unsubscribing.
   */
  readonly scrollObservable$ = fromEvent(window, 'scroll');
}
