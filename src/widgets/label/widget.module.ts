import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { LabelWidgetComponent } from './widget.component';

@NgModule({
  declarations: [LabelWidgetComponent],
  imports: [DynamicComponentLoaderModule.forChild(LabelWidgetComponent)],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: LabelWidgetComponent }],
})
export class WidgetModule {}
