/*
 * Declares the main component and exports it to importing modules.
 */
import { NgModule } from '@angular/core';
import { SolvanceMainComponent } from './main.component';

@NgModule({ declarations: [SolvanceMainComponent], exports: [SolvanceMainComponent] })
export class SolvanceMainModule {}
