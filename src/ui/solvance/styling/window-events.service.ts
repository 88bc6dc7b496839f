import { Injectable } from '@angular/core';
import { fromEvent } from 'rxjs';

// Each subscriber gets a window listener of its own. The root gets these services from `SolvanceModule.forRoot()`.

@Injectable()
export class SolvanceResizeService {
  readonly resizeObservable$ = fromEvent<UIEvent>(window, 'resize');
}

@Injectable()
export class SolvanceClickService {
  readonly clickObservable$ = fromEvent<MouseEvent>(window, 'click');
}

@Injectable()
export class SolvanceTouchService {
  readonly touchstartObservable$ = fromEvent<TouchEvent>(window, 'touchstart');
  readonly touchmoveObservable$ = fromEvent<TouchEvent>(window, 'touchmove');
  readonly touchendObservable$ = fromEvent<TouchEvent>(window, 'touchend');
}
