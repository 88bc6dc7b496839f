import { Directive, ElementRef, Input, inject } from '@angular/core';

/** Paints a gradient of the theme through the letters of its element. */
@Directive({ selector: '[solvanceGradient]', standalone: false })
export class SolvanceGradientDirective {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  @Input('solvanceGradient') set gradient(name: string) {
    this.element.style.backgroundImage = `var(--${name})`;
    this.element.classList.add('solvance-gradient-text');
  }
}
