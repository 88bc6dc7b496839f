import { NgModule } from '@angular/core';
import { AsyncPipe, NgComponentOutlet } from '@angular/common';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { TextWidgetComponent } from './widget.component';

@NgModule({
  declarations: [TextWidgetComponent],
  imports: [DynamicComponentLoaderModule.forChild(TextWidgetComponent), AsyncPipe, NgComponentOutlet],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: TextWidgetComponent }],
})
export class WidgetModule {}
