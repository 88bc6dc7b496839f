/*
 * Declares the card with its three part components and exports the same list, so one import opens
 * them all to a template.
 */
import { NgModule } from '@angular/core';
import { SolvanceCardContentComponent, SolvanceCardFooterComponent, SolvanceCardHeaderComponent } from './card-parts.component';
import { SolvanceCardComponent } from './card.component';

const components = [
  SolvanceCardComponent,
  SolvanceCardContentComponent,
  SolvanceCardFooterComponent,
  SolvanceCardHeaderComponent,
];

@NgModule({ declarations: components, exports: components })
export class SolvanceCardModule {}
