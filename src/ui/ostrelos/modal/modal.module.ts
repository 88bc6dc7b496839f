/*
 * Declares the dialog, its parts and the service's host component, and exports them all. The
 * button, icon and tooltip modules serve the templates declared here and are not passed on.
 */
import { NgModule } from '@angular/core';
import { KvrButtonModule } from '../button';
import { KvrIconModule } from '../icon';
import { KvrTooltipModule } from '../tooltip';
import {
  KvrModalContentComponent,
  KvrModalFooterComponent,
  KvrModalHeaderComponent,
  KvrModalTitleComponent,
} from './modal-parts.component';
import { KvrModalComponent } from './modal.component';
import { KvrModalHostComponent } from './modal.service';

/**
 * The host component belongs here too, since its template uses `ostrel-modal` and it is not
 * standalone.
 */
const parts = [
  KvrModalComponent,
  KvrModalContentComponent,
  KvrModalFooterComponent,
  KvrModalHeaderComponent,
  KvrModalHostComponent,
  KvrModalTitleComponent,
];

@NgModule({ declarations: parts, imports: [KvrButtonModule, KvrIconModule, KvrTooltipModule], exports: parts })
export class KvrModalModule {}
