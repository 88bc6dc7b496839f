import { Directive, ElementRef, Input, inject } from '@angular/core';
import { EqualHeights, EqualizerDirective } from '~/ui/core';
import { KvrWindowResizeService } from '../foundation';

/** Gives the descendants marked `ostrel-equalizer-child` one height, or one for each of the group ids that it names. */
@Directive({ selector: '[ostrel-equalizer]', exportAs: 'ostrel-equalizer', standalone: false })
export class KvrEqualizerDirective extends EqualizerDirective {
  protected readonly resizes = inject(KvrWindowResizeService);
  protected readonly heights = new EqualHeights(inject<ElementRef<HTMLElement>>(ElementRef).nativeElement, {
    child: 'ostrel-equalizer-child',
    done: 'kvr-u-equalizer',
  });

  @Input('ostrel-equalizer') set childId(groups: string) {
    this.heights.groups = groups;
  }
}
