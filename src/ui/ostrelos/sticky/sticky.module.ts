/*
 * Declares the sticky directive and exports it for use in templates.
 */
import { NgModule } from '@angular/core';
import { KvrStickyDirective } from './sticky.directive';

@NgModule({ declarations: [KvrStickyDirective], exports: [KvrStickyDirective] })
export class KvrStickyModule {}
