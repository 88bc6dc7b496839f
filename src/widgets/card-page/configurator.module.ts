/*
 * Registers the card page's settings panel with the dynamic loader, through both `forChild` and
 * `DYNAMIC_COMPONENT_NAME`, and imports the shared panel parts for its template.
 */
import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { MpPanelModule } from '../shared/panel/panel.module';
import { CardPageConfiguratorComponent } from './configurator.component';

@NgModule({
  declarations: [CardPageConfiguratorComponent],
  imports: [DynamicComponentLoaderModule.forChild(CardPageConfiguratorComponent), MpPanelModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: CardPageConfiguratorComponent }],
})
export class ConfiguratorModule {}
