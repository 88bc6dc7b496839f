import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { ProgressBarWidgetComponent } from './widget.component';

@NgModule({
  declarations: [ProgressBarWidgetComponent],
  imports: [DynamicComponentLoaderModule.forChild(ProgressBarWidgetComponent)],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: ProgressBarWidgetComponent }],
})
export class WidgetModule {}
