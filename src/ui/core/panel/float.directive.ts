import {
  afterNextRender,
  Directive,
  ElementRef,
  inject,
  Injector,
  Input,
  NgZone,
  type OnDestroy,
  type OnInit,
} from '@angular/core';
import { floatBeside, type FloatOptions, lift, unfoldInDialog } from './float-beside';

/** Moves its element to the end of the page, beside an anchor. Without an anchor the element stays, and takes room in a dialog. */
@Directive({ selector: '[uiFloat]' })
export class FloatDirective implements OnInit, OnDestroy {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly zone = inject(NgZone);
  private readonly injector = inject(Injector);
  private stopPlacing?: () => void;

  @Input({ alias: 'uiFloat', required: true }) anchor?: HTMLElement | null;
  @Input('uiFloatWidth') width: FloatOptions['width'] = 'least';

  ngOnInit(): void {
    const { anchor, element } = this;
    if (!anchor) {
      afterNextRender(() => unfoldInDialog(element), { injector: this.injector });
      return;
    }
    document.body.append(element);
    lift(element, anchor);
    this.stopPlacing = this.zone.runOutsideAngular(() => floatBeside(anchor, element, { width: this.width }));
  }

  ngOnDestroy(): void {
    this.stopPlacing?.();
    // Only what still stands in its screen goes with it.
    if (this.anchor) this.element.remove();
  }
}
