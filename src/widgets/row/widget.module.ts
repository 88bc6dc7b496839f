import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule, QuarlModule } from 'trdx-ostrelos-ui-widget-core';
import { NumberColumnsPipe } from './number-columns.pipe';
import { RowWidgetComponent } from './widget.component';

@NgModule({
  declarations: [RowWidgetComponent, NumberColumnsPipe],
  imports: [DynamicComponentLoaderModule.forChild(RowWidgetComponent), QuarlModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: RowWidgetComponent }],
})
export class WidgetModule {}
