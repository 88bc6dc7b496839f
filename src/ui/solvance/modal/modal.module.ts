/*
 * Gathers the dialog, its parts and the host that the service creates, and exports them from a
 * single list.
 */
import { NgModule } from '@angular/core';
import { SolvanceButtonModule } from '../button';
import { SolvanceStylingModule } from '../styling';
import {
  SolvanceModalContentComponent,
  SolvanceModalFooterComponent,
  SolvanceModalHeaderComponent,
} from './modal-parts.component';
import { SolvanceModalComponent } from './modal.component';
import { SolvanceServiceModalComponent } from './modal.service';

/**
 * The service's host belongs here too: it is not standalone, and its template can use
 * `solvance-modal` only through this module.
 */
const parts = [
  SolvanceModalComponent,
  SolvanceModalContentComponent,
  SolvanceModalFooterComponent,
  SolvanceModalHeaderComponent,
  SolvanceServiceModalComponent,
];

@NgModule({ declarations: parts, imports: [SolvanceButtonModule, SolvanceStylingModule], exports: parts })
export class SolvanceModalModule {}
