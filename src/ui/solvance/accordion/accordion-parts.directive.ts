import { Directive } from '@angular/core';

// The slots of an item: its content, and the mark in its header that replaces the plus and minus.

@Directive({ selector: 'solvance-accordion-item-content', standalone: false })
export class SolvanceAccordionItemContentDirective {}

@Directive({ selector: 'solvance-accordion-item-toggle', standalone: false })
export class SolvanceAccordionItemToggleDirective {}
