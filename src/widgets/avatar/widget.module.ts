import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { AvatarWidgetComponent } from './widget.component';

@NgModule({
  declarations: [AvatarWidgetComponent],
  imports: [DynamicComponentLoaderModule.forChild(AvatarWidgetComponent)],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: AvatarWidgetComponent }],
})
export class WidgetModule {}
