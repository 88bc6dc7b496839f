import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { MpPositionModule } from '../shared/editors/position.component';
import { MpPanelModule } from '../shared/panel/panel.module';
import { BadgeConfiguratorComponent } from './configurator.component';

@NgModule({
  declarations: [BadgeConfiguratorComponent],
  imports: [DynamicComponentLoaderModule.forChild(BadgeConfiguratorComponent), MpPositionModule, MpPanelModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: BadgeConfiguratorComponent }],
})
export class ConfiguratorModule {}
