import { Directive, ElementRef, inject } from '@angular/core';
import { nanoid } from 'nanoid';

// Each names a slot of the accordion.

/** In the header. */
@Directive({ selector: 'ostrel-accordion-static', standalone: false, host: { '[id]': 'id' } })
export class KvrAccordionStaticDirective {
  /** By which the arrow button is named after the header. */
  readonly id = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement.id || `kvr-accordion-${nanoid()}`;
}

/** Below the header, always shown. */
@Directive({ selector: 'ostrel-accordion-static-raw', standalone: false })
export class KvrAccordionStaticRawDirective {}

/** What opens and closes. */
@Directive({ selector: 'ostrel-accordion-expanded', standalone: false })
export class KvrAccordionExpandedDirective {}

/** In place of the arrow button. */
@Directive({ selector: 'ostrel-accordion-close', standalone: false })
export class KvrAccordionCloseDirective {}
