/*
 * Sets text by a type name: a listed name adds its class, and any other name becomes inline
 * properties that read the tokens of that name.
 */
import { Directive, ElementRef, Input, inject } from '@angular/core';
import { SOLVANCE_LEGACY_TYPE_NAMES, SOLVANCE_TYPE_NAMES } from '../theme/type-names';

const properties = 'font-size line-height font-family font-weight font-style letter-spacing text-decoration'.split(' ');

/** Sets its element in a type of the theme: "body", "title-2", "h3" … */
@Directive({ selector: '[solvanceType]', standalone: false })
export class SolvanceTypeDirective {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /**
   * Current names are tested before legacy ones. With "note", which is in neither list, font-size
   * becomes `var(--font-size-note)`.
   */
  @Input('solvanceType') set type(name: string) {
    if (SOLVANCE_TYPE_NAMES.includes(name)) this.element.classList.add(`solvance-typography-${name}`);
    else if (SOLVANCE_LEGACY_TYPE_NAMES.includes(name)) this.element.classList.add(`solvance-${name}`);
    else for (const property of properties) this.element.style.setProperty(property, `var(--${property}-${name})`);
  }
}
