import { NgModule } from '@angular/core';
import { SolvanceButtonModule } from 'ostrelos-ui-components/experimental-solvance';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { MpDisplayModule } from '../shared/editors/display.component';
import { MpFontModule } from '../shared/editors/font.component';
import { MpSpacingModule } from '../shared/editors/spacing.component';
import { MpPanelModule } from '../shared/panel/panel.module';
import { InputConfiguratorComponent } from './configurator.component';

@NgModule({
  declarations: [InputConfiguratorComponent],
  imports: [
    DynamicComponentLoaderModule.forChild(InputConfiguratorComponent),
    MpDisplayModule,
    MpFontModule,
    MpSpacingModule,
    MpPanelModule,
    SolvanceButtonModule,
  ],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: InputConfiguratorComponent }],
})
export class ConfiguratorModule {}
