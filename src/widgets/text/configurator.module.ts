import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { MpPanelModule } from '../shared/panel/panel.module';
import { TextConfiguratorComponent } from './configurator.component';

@NgModule({
  declarations: [TextConfiguratorComponent],
  imports: [DynamicComponentLoaderModule.forChild(TextConfiguratorComponent), MpPanelModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: TextConfiguratorComponent }],
})
export class ConfiguratorModule {}
