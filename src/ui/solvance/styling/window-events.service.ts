import { Injectable } from '@angular/core';
import { WindowClicks, WindowResizes, WindowTouches } from '~/ui/core';

// The root gets these services from `SolvanceModule.forRoot()`.

@Injectable()
export class SolvanceResizeService extends WindowResizes {}

@Injectable()
export class SolvanceClickService extends WindowClicks {}

@Injectable()
export class SolvanceTouchService extends WindowTouches {}
