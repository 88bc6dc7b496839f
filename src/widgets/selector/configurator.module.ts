import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { MpSpacingModule } from '../shared/editors/spacing.component';
import { MpPanelModule } from '../shared/panel/panel.module';
import { SelectorConfiguratorComponent } from './configurator.component';

@NgModule({
  declarations: [SelectorConfiguratorComponent],
  imports: [DynamicComponentLoaderModule.forChild(SelectorConfiguratorComponent), MpSpacingModule, MpPanelModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: SelectorConfiguratorComponent }],
})
export class ConfiguratorModule {}
