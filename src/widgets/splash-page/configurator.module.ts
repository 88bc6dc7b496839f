import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { MpPanelModule } from '../shared/panel/panel.module';
import { SplashPageConfiguratorComponent } from './configurator.component';

@NgModule({
  declarations: [SplashPageConfiguratorComponent],
  imports: [DynamicComponentLoaderModule.forChild(SplashPageConfiguratorComponent), MpPanelModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: SplashPageConfiguratorComponent }],
})
export class ConfiguratorModule {}
