import { type AfterViewInit, Directive, ElementRef, Input, type OnChanges, inject } from '@angular/core';

export interface SolvanceOverlayOptions {
  /** A colour of the theme. */
  color: string | null;
  /** Nothing and 0 stand for 1. */
  opacity?: number | null;
}

/** Makes its element a tinted layer over the whole of its parent. */
@Directive({ selector: '[overlay]', standalone: false })
export class SolvanceOverlayDirective implements OnChanges, AfterViewInit {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  @Input('overlay') overlayOptions: SolvanceOverlayOptions = { color: null, opacity: null };

  ngOnChanges(): void {
    this.cover();
  }

  ngAfterViewInit(): void {
    this.cover();
  }

  private cover(): void {
    Object.assign(this.element.style, {
      background: `var(--${this.overlayOptions.color})`,
      opacity: this.overlayOptions.opacity || 1,
      position: 'absolute',
      top: 0,
      left: 0,
      height: '100%',
      width: '100%',
    });
  }
}
