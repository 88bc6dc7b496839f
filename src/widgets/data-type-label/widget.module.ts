/*
 * Packages the data type label for dynamic loading: one component class is declared, handed to the
 * loader module and provided under the component-name token.
 */
import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { DataTypeLabelWidgetComponent } from './widget.component';

@NgModule({
  declarations: [DataTypeLabelWidgetComponent],
  imports: [DynamicComponentLoaderModule.forChild(DataTypeLabelWidgetComponent)],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: DataTypeLabelWidgetComponent }],
})
export class WidgetModule {}
