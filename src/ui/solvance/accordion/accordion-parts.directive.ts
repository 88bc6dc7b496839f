import { Directive } from '@angular/core';

// Each names a slot: the content of an item, and the mark in its header in place of the plus and minus.

@Directive({ selector: 'solvance-accordion-item-content', standalone: false })
export class SolvanceAccordionItemContentDirective {}

@Directive({ selector: 'solvance-accordion-item-toggle', standalone: false })
export class SolvanceAccordionItemToggleDirective {}
