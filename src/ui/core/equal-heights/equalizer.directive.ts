import { type AfterContentInit, Directive, NgZone, type OnDestroy, inject } from '@angular/core';
import type { WindowResizes } from '../window-events';
import type { EqualHeights } from './equal-heights';

/** Equal heights for the descendants of its element, under the names that each component set gives them. */
@Directive()
export abstract class EqualizerDirective implements AfterContentInit, OnDestroy {
  private readonly zone = inject(NgZone);
  protected abstract readonly resizes: WindowResizes;
  protected abstract readonly heights: EqualHeights;

  ngAfterContentInit(): void {
    // Outside Angular's zone, since measuring needs no change detection.
    this.zone.runOutsideAngular(() => this.heights.start(this.resizes.resizeObservable$));
  }

  ngOnDestroy(): void {
    this.heights.stop();
  }

  recalculate(): void {
    this.heights.recalculate();
  }
}
