import { NgModule } from '@angular/core';
import { KvrTooltipDirective } from './tooltip.directive';

@NgModule({ declarations: [KvrTooltipDirective], exports: [KvrTooltipDirective] })
export class KvrTooltipModule {}
