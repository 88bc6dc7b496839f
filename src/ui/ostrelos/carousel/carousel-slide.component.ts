/*
 * Wraps the content of one slide and exposes its host element, on which the carousel sets `order`
 * and `inert`.
 */
import { ChangeDetectionStrategy, Component, ElementRef, inject, ViewEncapsulation } from '@angular/core';

@Component({
  selector: 'ostrel-carousel-slide',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'kvr-c-carousel-slide' },
})
export class KvrCarouselSlideComponent {
  readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /**
   * In whole pixels with padding and border, and 0 while the slide is not displayed.
   */
  getContentHeight(): number {
    return this.element.offsetHeight;
  }
}
