import { NgModule } from '@angular/core';
import { SolvanceIconModule } from '../icon';
import { SolvanceAccordionItemHeaderComponent } from './accordion-item-header.component';
import { SolvanceAccordionItemComponent } from './accordion-item.component';
import { SolvanceAccordionItemContentDirective, SolvanceAccordionItemToggleDirective } from './accordion-parts.directive';
import { SolvanceAccordionComponent } from './accordion.component';

const parts = [
  SolvanceAccordionComponent,
  SolvanceAccordionItemComponent,
  SolvanceAccordionItemContentDirective,
  SolvanceAccordionItemHeaderComponent,
  SolvanceAccordionItemToggleDirective,
];

@NgModule({ declarations: parts, imports: [SolvanceIconModule], exports: parts })
export class SolvanceAccordionModule {}
