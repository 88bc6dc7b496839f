import { type AfterContentInit, Directive, ElementRef, Input, NgZone, type OnDestroy, inject } from '@angular/core';
import { EqualHeights } from '~/ui/core';
import { SolvanceResizeService } from './window-events.service';

/** Gives the descendants marked `solvance-equalizer-child` one height, or one for each of the group ids that it names. */
@Directive({ selector: '[solvance-equalizer]', exportAs: 'solvance-equalizer', standalone: false })
export class SolvanceEqualizerDirective implements AfterContentInit, OnDestroy {
  private readonly resized = inject(SolvanceResizeService).resizeObservable$;
  private readonly zone = inject(NgZone);
  private readonly heights = new EqualHeights(inject<ElementRef<HTMLElement>>(ElementRef).nativeElement, {
    child: 'solvance-equalizer-child',
    done: 'solvance-equalizer',
  });

  @Input('solvance-equalizer') set childId(groups: string) {
    this.heights.groups = groups;
  }

  ngAfterContentInit(): void {
    this.zone.runOutsideAngular(() => this.heights.start(this.resized));
  }

  ngOnDestroy(): void {
    this.heights.stop();
  }

  recalculate(): void {
    this.heights.recalculate();
  }
}
