import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { MpSpacingModule } from '../shared/editors/spacing.component';
import { MpPanelModule } from '../shared/panel/panel.module';
import { HeaderConfiguratorComponent } from './configurator.component';

@NgModule({
  declarations: [HeaderConfiguratorComponent],
  imports: [DynamicComponentLoaderModule.forChild(HeaderConfiguratorComponent), MpSpacingModule, MpPanelModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: HeaderConfiguratorComponent }],
})
export class ConfiguratorModule {}
