import { Directive, inject, Input } from '@angular/core';
import { TooltipDirective } from '~/ui/core';
import { KvrWindowResizeService } from '../foundation';

/** A text bubble beside its host, on the side where it has room. */
@Directive({ selector: '[ostrel-tooltip]', exportAs: 'ostrel-tooltip', standalone: false })
export class KvrTooltipDirective extends TooltipDirective {
  @Input('ostrel-tooltip-text') text?: string | null;
  @Input('ostrel-tooltip-position') position = 'right';
  @Input('ostrel-tooltip-delay') delay: number | string = 0;

  protected readonly names = { block: 'kvr-c-tooltip', transition: 'kvr', size: 'md' };
  protected readonly resized$ = inject(KvrWindowResizeService).resizeObservable$;
}
