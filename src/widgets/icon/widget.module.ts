import { NgModule } from '@angular/core';
import { SolvanceIconModule } from 'ostrelos-ui-components/experimental-solvance';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { IconWidgetComponent } from './widget.component';

@NgModule({
  declarations: [IconWidgetComponent],
  imports: [DynamicComponentLoaderModule.forChild(IconWidgetComponent), SolvanceIconModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: IconWidgetComponent }],
})
export class WidgetModule {}
