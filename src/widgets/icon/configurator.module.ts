import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { MpDisplayModule } from '../shared/editors/display.component';
import { MpSpacingModule } from '../shared/editors/spacing.component';
import { MpPanelModule } from '../shared/panel/panel.module';
import { IconConfiguratorComponent } from './configurator.component';

@NgModule({
  declarations: [IconConfiguratorComponent],
  imports: [DynamicComponentLoaderModule.forChild(IconConfiguratorComponent), MpDisplayModule, MpSpacingModule, MpPanelModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: IconConfiguratorComponent }],
})
export class ConfiguratorModule {}
