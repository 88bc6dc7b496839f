import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule, QuarlModule } from 'trdx-ostrelos-ui-widget-core';
import { SplashPageWidgetComponent } from './widget.component';

@NgModule({
  declarations: [SplashPageWidgetComponent],
  imports: [DynamicComponentLoaderModule.forChild(SplashPageWidgetComponent), QuarlModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: SplashPageWidgetComponent }],
})
export class WidgetModule {}
