/*
 * Offers the divider to the dynamic loader: its component is declared, passed to `forChild` and
 * provided under the component-name token.
 */
import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { DividerWidgetComponent } from './widget.component';

@NgModule({
  declarations: [DividerWidgetComponent],
  imports: [DynamicComponentLoaderModule.forChild(DividerWidgetComponent)],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: DividerWidgetComponent }],
})
export class WidgetModule {}
