import { NgModule } from '@angular/core';
import { SolvanceBadgeModule, SolvanceStylingModule } from 'ostrelos-ui-components/experimental-solvance';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { BadgeWidgetComponent } from './widget.component';

@NgModule({
  declarations: [BadgeWidgetComponent],
  imports: [DynamicComponentLoaderModule.forChild(BadgeWidgetComponent), SolvanceBadgeModule, SolvanceStylingModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: BadgeWidgetComponent }],
})
export class WidgetModule {}
