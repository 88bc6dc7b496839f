import { booleanAttribute, Directive, inject, Input } from '@angular/core';
import { TooltipDirective } from '~/ui/core';
import { SolvanceResizeService } from '../styling';

/** A dark text bubble beside its host, on the side where it fits. */
@Directive({ selector: '[solvance-tooltip]', standalone: false })
export class SolvanceTooltipDirective extends TooltipDirective {
  @Input('solvance-tooltip-text') text?: string | null;
  @Input('solvance-tooltip-position') position = 'right';
  @Input('solvance-tooltip-delay') delay: number | string = 0;
  @Input({ alias: 'solvance-tooltip-disabled', transform: booleanAttribute }) override disabled = false;

  protected readonly names = { block: 'solvance-tooltip', transition: 'solvance', size: 'medium' };
  protected readonly resized$ = inject(SolvanceResizeService).resizeObservable$;
}
