import { NgModule } from '@angular/core';
import { SolvanceTooltipDirective } from './tooltip.directive';

@NgModule({ declarations: [SolvanceTooltipDirective], exports: [SolvanceTooltipDirective] })
export class SolvanceTooltipModule {}
