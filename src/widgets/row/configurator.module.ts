import { NgModule } from '@angular/core';
import { SolvanceStylingModule } from 'ostrelos-ui-components/experimental-solvance';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { MpDisplayModule } from '../shared/editors/display.component';
import { MpSpacingModule } from '../shared/editors/spacing.component';
import { MpPanelModule } from '../shared/panel/panel.module';
import { RowConfiguratorComponent } from './configurator.component';

@NgModule({
  declarations: [RowConfiguratorComponent],
  imports: [
    DynamicComponentLoaderModule.forChild(RowConfiguratorComponent),
    MpDisplayModule,
    MpSpacingModule,
    MpPanelModule,
    SolvanceStylingModule,
  ],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: RowConfiguratorComponent }],
})
export class ConfiguratorModule {}
