import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule, QuarlModule } from 'trdx-ostrelos-ui-widget-core';
import { ContainerWidgetComponent } from './widget.component';

@NgModule({
  declarations: [ContainerWidgetComponent],
  imports: [DynamicComponentLoaderModule.forChild(ContainerWidgetComponent), QuarlModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: ContainerWidgetComponent }],
})
export class WidgetModule {}
