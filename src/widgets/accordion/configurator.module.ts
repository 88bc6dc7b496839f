import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { MpPanelModule } from '../shared/panel/panel.module';
import { AccordionConfiguratorComponent } from './configurator.component';

@NgModule({
  declarations: [AccordionConfiguratorComponent],
  imports: [DynamicComponentLoaderModule.forChild(AccordionConfiguratorComponent), MpPanelModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: AccordionConfiguratorComponent }],
})
export class ConfiguratorModule {}
