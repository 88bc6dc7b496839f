import { Directive, ElementRef, Input, inject } from '@angular/core';
import { EqualHeights, EqualizerDirective } from '~/ui/core';
import { SolvanceResizeService } from './window-events.service';

/** Gives the descendants marked `solvance-equalizer-child` one height, or one for each of the group ids that it names. */
@Directive({ selector: '[solvance-equalizer]', exportAs: 'solvance-equalizer', standalone: false })
export class SolvanceEqualizerDirective extends EqualizerDirective {
  protected readonly resizes = inject(SolvanceResizeService);
  protected readonly heights = new EqualHeights(inject<ElementRef<HTMLElement>>(ElementRef).nativeElement, {
    child: 'solvance-equalizer-child',
    done: 'solvance-equalizer',
  });

  @Input('solvance-equalizer') set childId(groups: string) {
    this.heights.groups = groups;
  }
}
