import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule, QuarlModule } from 'trdx-ostrelos-ui-widget-core';
import { HeaderWidgetComponent } from './widget.component';

@NgModule({
  declarations: [HeaderWidgetComponent],
  imports: [DynamicComponentLoaderModule.forChild(HeaderWidgetComponent), QuarlModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: HeaderWidgetComponent }],
})
export class WidgetModule {}
