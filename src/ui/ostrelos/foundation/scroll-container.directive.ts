import { Directive } from '@angular/core';

/** Marks an element that scrolls. */
@Directive({ selector: '[scrollContainer]', standalone: false })
export class KvrScrollContainerDirective {}
