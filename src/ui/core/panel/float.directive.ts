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
import { floatBeside, type FloatOptions, isAbovePage, lift } from './float-beside';

/**
 * The panel of a field, which is its anchor. The panel's style sheet lays it over what follows the field. A dialog or a drawer
 * would cut it off there, so it floats above them. It never takes up room: nothing moves when it closes while a member presses a
 * button.
 */
@Directive({ selector: '[uiFloat]' })
export class FloatDirective implements OnInit, OnDestroy {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly zone = inject(NgZone);
  private readonly injector = inject(Injector);
  private stopPlacing?: () => void;

  @Input({ alias: 'uiFloat', required: true }) anchor!: HTMLElement;
  @Input('uiFloatWidth') width?: FloatOptions['width'];
  /**
   * Moves the panel to the end of the page, where nothing can cut it off. Inside a dialog or a drawer it stays: it must share their
   * focus, and a click in it must not count as one beside them.
   */
  @Input('uiFloatAtEnd') atEnd = false;

  ngOnInit(): void {
    // Waits for a dialog that opens together with the panel.
    afterNextRender(() => this.float(), { injector: this.injector });
  }

  ngOnDestroy(): void {
    this.stopPlacing?.();
    // At the end of the page, the panel would outlast its screen.
    if (this.atEnd) this.element.remove();
  }

  private float(): void {
    const { anchor, element, atEnd, width } = this;
    const isInside = isAbovePage(anchor);
    if (!isInside && !atEnd) return;
    if (!isInside) document.body.append(element);
    // Dialogs drop the styles that cut off their content while it has this attribute.
    element.toggleAttribute('data-floats', true);
    lift(element, anchor);
    this.stopPlacing = this.zone.runOutsideAngular(() => floatBeside(anchor, element, { width }));
  }
}
