import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { MpPanelModule } from '../shared/panel/panel.module';
import { AvatarConfiguratorComponent } from './configurator.component';

@NgModule({
  declarations: [AvatarConfiguratorComponent],
  imports: [DynamicComponentLoaderModule.forChild(AvatarConfiguratorComponent), MpPanelModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: AvatarConfiguratorComponent }],
})
export class ConfiguratorModule {}
