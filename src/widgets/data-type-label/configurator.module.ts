import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { MpDisplayModule } from '../shared/editors/display.component';
import { MpFontModule } from '../shared/editors/font.component';
import { MpSpacingModule } from '../shared/editors/spacing.component';
import { MpPanelModule } from '../shared/panel/panel.module';
import { DataTypeLabelConfiguratorComponent } from './configurator.component';

@NgModule({
  declarations: [DataTypeLabelConfiguratorComponent],
  imports: [
    DynamicComponentLoaderModule.forChild(DataTypeLabelConfiguratorComponent),
    MpDisplayModule,
    MpFontModule,
    MpSpacingModule,
    MpPanelModule,
  ],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: DataTypeLabelConfiguratorComponent }],
})
export class ConfiguratorModule {}
