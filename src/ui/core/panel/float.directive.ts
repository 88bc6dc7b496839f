import { Directive, ElementRef, inject, Input, NgZone, type OnDestroy, type OnInit } from '@angular/core';
import { floatBeside, type FloatOptions, levelAbove } from './float-beside';

/** Moves its element to the end of the page, beside an anchor. Without an anchor the element stays where it is. */
@Directive({ selector: '[uiFloat]' })
export class FloatDirective implements OnInit, OnDestroy {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly zone = inject(NgZone);
  private stopPlacing?: () => void;

  @Input({ alias: 'uiFloat', required: true }) anchor?: HTMLElement | null;
  @Input('uiFloatWidth') width: FloatOptions['width'] = 'least';

  ngOnInit(): void {
    const { anchor, element } = this;
    if (!anchor) return;
    document.body.append(element);
    const level = levelAbove(anchor);
    if (Number(level) > Number(element.style.zIndex)) element.style.zIndex = level;
    this.stopPlacing = this.zone.runOutsideAngular(() => floatBeside(anchor, element, { width: this.width }));
  }

  ngOnDestroy(): void {
    this.stopPlacing?.();
    // Only what still stands in its screen goes with it.
    if (this.anchor) this.element.remove();
  }
}
