/*
 * Registers the carousel's settings panel with the dynamic loader, through both `forChild` and
 * `DYNAMIC_COMPONENT_NAME`, and imports the shared panel parts for its template.
 */
import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { MpPanelModule } from '../shared/panel/panel.module';
import { CarouselConfiguratorComponent } from './configurator.component';

@NgModule({
  declarations: [CarouselConfiguratorComponent],
  imports: [DynamicComponentLoaderModule.forChild(CarouselConfiguratorComponent), MpPanelModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: CarouselConfiguratorComponent }],
})
export class ConfiguratorModule {}
