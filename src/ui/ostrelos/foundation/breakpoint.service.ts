import { Injectable, inject } from '@angular/core';
import { type Observable, distinctUntilChanged, map, startWith } from 'rxjs';
import { KvrWindowResizeService } from './window-events.service';

export type KvrBreakpoint = 'sm' | 'md' | 'lg';

/** The class of the window's width, now and whenever it changes. */
@Injectable()
export class KvrBreakpointService {
  readonly breakpoint$: Observable<KvrBreakpoint> = inject(KvrWindowResizeService).resizeObservable$.pipe(
    startWith(undefined),
    map(() => (window.innerWidth < 768 ? 'sm' : window.innerWidth < 1025 ? 'md' : 'lg')),
    distinctUntilChanged(),
  );
}
