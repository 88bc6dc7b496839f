import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { MpDisplayModule } from '../shared/editors/display.component';
import { MpPageModule } from '../shared/editors/page.component';
import { MpSpacingModule } from '../shared/editors/spacing.component';
import { MpPanelModule } from '../shared/panel/panel.module';
import { RepeaterConfiguratorComponent } from './configurator.component';

@NgModule({
  declarations: [RepeaterConfiguratorComponent],
  imports: [
    DynamicComponentLoaderModule.forChild(RepeaterConfiguratorComponent),
    MpDisplayModule,
    MpPageModule,
    MpSpacingModule,
    MpPanelModule,
  ],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: RepeaterConfiguratorComponent }],
})
export class ConfiguratorModule {}
