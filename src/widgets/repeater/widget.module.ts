import { CommonModule } from '@angular/common';
import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule, QuarlModule } from 'trdx-ostrelos-ui-widget-core';
import { RepeaterWidgetComponent } from './widget.component';

@NgModule({
  declarations: [RepeaterWidgetComponent],
  imports: [CommonModule, DynamicComponentLoaderModule.forChild(RepeaterWidgetComponent), QuarlModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: RepeaterWidgetComponent }],
})
export class WidgetModule {}
