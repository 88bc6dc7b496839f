import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule, QuarlModule } from 'trdx-ostrelos-ui-widget-core';
import { PieChartWidgetComponent } from './widget.component';

@NgModule({
  declarations: [PieChartWidgetComponent],
  imports: [DynamicComponentLoaderModule.forChild(PieChartWidgetComponent), QuarlModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: PieChartWidgetComponent }],
})
export class WidgetModule {}
