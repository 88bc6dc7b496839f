import { NgModule } from '@angular/core';
import { AsyncPipe, NgTemplateOutlet } from '@angular/common';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { ImageWidgetComponent } from './widget.component';

@NgModule({
  declarations: [ImageWidgetComponent],
  imports: [DynamicComponentLoaderModule.forChild(ImageWidgetComponent), AsyncPipe, NgTemplateOutlet],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: ImageWidgetComponent }],
})
export class WidgetModule {}
