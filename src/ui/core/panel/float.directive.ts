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
import { floatBeside, type FloatOptions, isInDialog, lift } from './float-beside';

/**
 * The panel of a field, its anchor. Its style sheet lays it over what follows the field, but a dialog would cut it off: there it
 * floats above. So it takes no room, and nothing moves when it closes while a member presses a button.
 */
@Directive({ selector: '[uiFloat]' })
export class FloatDirective implements OnInit, OnDestroy {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly zone = inject(NgZone);
  private readonly injector = inject(Injector);
  private stopPlacing?: () => void;

  @Input({ alias: 'uiFloat', required: true }) anchor!: HTMLElement;
  @Input('uiFloatWidth') width?: FloatOptions['width'];
  /** It floats everywhere, and stands at the end of the page, unless that is out of reach from within a dialog. */
  @Input('uiFloatAtEnd') atEnd = false;

  ngOnInit(): void {
    // By then a dialog that opens together with the panel is there.
    afterNextRender(() => this.float(), { injector: this.injector });
  }

  ngOnDestroy(): void {
    this.stopPlacing?.();
    // Only what still stands in its screen goes with it.
    if (this.atEnd) this.element.remove();
  }

  private float(): void {
    const { anchor, element, atEnd, width } = this;
    const isInside = isInDialog(anchor);
    if (!isInside && !atEnd) return;
    if (!isInside) document.body.append(element);
    // Dialogs let it out by this.
    element.toggleAttribute('data-floats', true);
    lift(element, anchor);
    this.stopPlacing = this.zone.runOutsideAngular(() => floatBeside(anchor, element, { width }));
  }
}
