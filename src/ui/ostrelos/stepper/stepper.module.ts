/*
 * Declares and exports the stepper with its step; the icon and tooltip modules are imported but
 * not passed on.
 */
import { NgModule } from '@angular/core';
import { KvrIconModule } from '../icon';
import { KvrTooltipModule } from '../tooltip';
import { KvrStepComponent } from './step.component';
import { KvrStepperComponent } from './stepper.component';

const parts = [KvrStepComponent, KvrStepperComponent];

@NgModule({ declarations: parts, imports: [KvrIconModule, KvrTooltipModule], exports: parts })
export class KvrStepperModule {}
