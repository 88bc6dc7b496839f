/*
 * Declares the checkbox and exports it to the modules that import this.
 */
import { NgModule } from '@angular/core';
import { SolvanceCheckboxComponent } from './checkbox.component';

@NgModule({ declarations: [SolvanceCheckboxComponent], exports: [SolvanceCheckboxComponent] })
export class SolvanceCheckboxModule {}
