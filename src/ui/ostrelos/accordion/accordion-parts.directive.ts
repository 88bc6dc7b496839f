import { Directive, ElementRef, inject } from '@angular/core';
import { nanoid } from 'nanoid';

// Each directive marks the content for one slot of the accordion.

/** Content of the header. */
@Directive({ selector: 'ostrel-accordion-static', standalone: false, host: { '[id]': 'id' } })
export class KvrAccordionStaticDirective {
  /** The arrow button's `aria-labelledby` refers to it. */
  readonly id = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement.id || `kvr-accordion-${nanoid()}`;
}

/** Content below the header that is always shown. */
@Directive({ selector: 'ostrel-accordion-static-raw', standalone: false })
export class KvrAccordionStaticRawDirective {}

/** The content that opens and closes. */
@Directive({ selector: 'ostrel-accordion-expanded', standalone: false })
export class KvrAccordionExpandedDirective {}

/** Replaces the arrow button. */
@Directive({ selector: 'ostrel-accordion-close', standalone: false })
export class KvrAccordionCloseDirective {}
