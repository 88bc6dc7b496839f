/*
 * Declares the slide toggle and exports it for use in other modules.
 */
import { NgModule } from '@angular/core';
import { SolvanceSlideToggleComponent } from './slide-toggle.component';

@NgModule({ declarations: [SolvanceSlideToggleComponent], exports: [SolvanceSlideToggleComponent] })
export class SolvanceSlideToggleModule {}
