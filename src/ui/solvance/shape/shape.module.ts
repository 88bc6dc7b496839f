/*
 * Declares the shape component and exports it to importing modules.
 */
import { NgModule } from '@angular/core';
import { SolvanceShapeComponent } from './shape.component';

@NgModule({ declarations: [SolvanceShapeComponent], exports: [SolvanceShapeComponent] })
export class SolvanceShapeModule {}
