import { NgModule } from '@angular/core';
import { SolvanceButtonModule } from 'ostrelos-ui-components/experimental-solvance';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { MpPageModule } from '../shared/editors/page.component';
import { MpPanelModule } from '../shared/panel/panel.module';
import { DataProviderConfiguratorComponent } from './configurator.component';

@NgModule({
  declarations: [DataProviderConfiguratorComponent],
  imports: [
    DynamicComponentLoaderModule.forChild(DataProviderConfiguratorComponent),
    MpPageModule,
    MpPanelModule,
    SolvanceButtonModule,
  ],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: DataProviderConfiguratorComponent }],
})
export class ConfiguratorModule {}
