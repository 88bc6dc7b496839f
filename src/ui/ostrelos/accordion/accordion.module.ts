import { NgModule } from '@angular/core';
import { KvrButtonModule } from '../button';
import {
  KvrAccordionCloseDirective,
  KvrAccordionExpandedDirective,
  KvrAccordionStaticDirective,
  KvrAccordionStaticRawDirective,
} from './accordion-parts.directive';
import { KvrAccordionComponent } from './accordion.component';

const parts = [
  KvrAccordionCloseDirective,
  KvrAccordionComponent,
  KvrAccordionExpandedDirective,
  KvrAccordionStaticDirective,
  KvrAccordionStaticRawDirective,
];

@NgModule({ declarations: parts, imports: [KvrButtonModule], exports: parts })
export class KvrAccordionModule {}
