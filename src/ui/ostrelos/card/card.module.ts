/*
 * Bundles the card with the elements for its slots, and imports the icon module for their
 * templates.
 */
import { NgModule } from '@angular/core';
import { KvrIconModule } from '../icon';
import {
  KvrCardAlertContentComponent,
  KvrCardContentComponent,
  KvrCardFooterComponent,
  KvrCardHeaderComponent,
} from './card-parts.component';
import { KvrCardComponent } from './card.component';

/**
 * Serves as declarations and exports alike, so a component added here can be used wherever the
 * module is imported.
 */
const components = [
  KvrCardAlertContentComponent,
  KvrCardComponent,
  KvrCardContentComponent,
  KvrCardFooterComponent,
  KvrCardHeaderComponent,
];

@NgModule({ declarations: components, imports: [KvrIconModule], exports: components })
export class KvrCardModule {}
