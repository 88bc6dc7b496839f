import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { MpPanelModule } from '../shared/panel/panel.module';
import { SpacerConfiguratorComponent } from './configurator.component';

@NgModule({
  declarations: [SpacerConfiguratorComponent],
  imports: [DynamicComponentLoaderModule.forChild(SpacerConfiguratorComponent), MpPanelModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: SpacerConfiguratorComponent }],
})
export class ConfiguratorModule {}
