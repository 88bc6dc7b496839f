import { NgModule } from '@angular/core';
import { SolvanceAccordionModule, SolvanceIconModule } from 'ostrelos-ui-components/experimental-solvance';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule, QuarlModule } from 'trdx-ostrelos-ui-widget-core';
import { AccordionWidgetComponent } from './widget.component';

@NgModule({
  declarations: [AccordionWidgetComponent],
  imports: [
    DynamicComponentLoaderModule.forChild(AccordionWidgetComponent),
    QuarlModule,
    SolvanceAccordionModule,
    SolvanceIconModule,
  ],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: AccordionWidgetComponent }],
})
export class WidgetModule {}
