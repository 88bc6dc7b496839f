/*
 * Makes the divider's configurator available to the dynamic loader, under the component-name token
 * that widget modules use too, and brings in the panel module for its template.
 */
import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { MpPanelModule } from '../shared/panel/panel.module';
import { DividerConfiguratorComponent } from './configurator.component';

@NgModule({
  declarations: [DividerConfiguratorComponent],
  imports: [DynamicComponentLoaderModule.forChild(DividerConfiguratorComponent), MpPanelModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: DividerConfiguratorComponent }],
})
export class ConfiguratorModule {}
