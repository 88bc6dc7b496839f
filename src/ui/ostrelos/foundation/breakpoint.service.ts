/*
 * Turns the window's width into one of three names and passes a name on only when it differs from
 * the last one.
 */
import { Injectable, inject } from '@angular/core';
import { type Observable, distinctUntilChanged, map, startWith } from 'rxjs';
import { KvrWindowResizeService } from './window-events.service';

export const KvrBreakpoint = { SMALL: 'sm', MEDIUM: 'md', LARGE: 'lg' } as const;
export type KvrBreakpoint = (typeof KvrBreakpoint)[keyof typeof KvrBreakpoint];

/** Emits the breakpoint of the window's width, at once and whenever it changes. */
@Injectable()
export class KvrBreakpointService {
  /**
   * Resizes alone would leave a new subscriber without a value, hence `startWith`. Widths of 767,
   * 768, 1024 and 1025 give sm, md, md and lg.
   */
  readonly breakpoint$: Observable<KvrBreakpoint> = inject(KvrWindowResizeService).resizeObservable$.pipe(
    startWith(undefined),
    map(() => (window.innerWidth < 768 ? 'sm' : window.innerWidth < 1025 ? 'md' : 'lg')),
    distinctUntilChanged(),
  );
}
