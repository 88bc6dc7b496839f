import { type AfterViewInit, Directive, ElementRef, Input, type OnChanges, inject } from '@angular/core';

/** Paints its element in a colour of the theme, and the text on it in that colour's readable partner. */
@Directive({ selector: '[solvanceColor]', standalone: false })
export class SolvanceColorDirective implements OnChanges, AfterViewInit {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  @Input('solvanceColor') color = '';

  ngOnChanges(): void {
    this.paint();
  }

  ngAfterViewInit(): void {
    this.paint();
  }

  private paint(): void {
    this.element.style.color = `var(--on-${this.color})`;
    this.element.style.background = `var(--${this.color})`;
  }
}
