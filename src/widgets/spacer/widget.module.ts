import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule, QuarlModule } from 'trdx-ostrelos-ui-widget-core';
import { SpacerWidgetComponent } from './widget.component';

@NgModule({
  declarations: [SpacerWidgetComponent],
  imports: [DynamicComponentLoaderModule.forChild(SpacerWidgetComponent), QuarlModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: SpacerWidgetComponent }],
})
export class WidgetModule {}
