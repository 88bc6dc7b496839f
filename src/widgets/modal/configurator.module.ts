/*
 * Registers the modal's settings panel with the dynamic loader. The component goes both to
 * `forChild` and to the `DYNAMIC_COMPONENT_NAME` token, so a replacement has to change the two
 * together.
 */
import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { MpPageModule } from '../shared/editors/page.component';
import { MpPanelModule } from '../shared/panel/panel.module';
import { ModalConfiguratorComponent } from './configurator.component';

@NgModule({
  declarations: [ModalConfiguratorComponent],
  imports: [DynamicComponentLoaderModule.forChild(ModalConfiguratorComponent), MpPageModule, MpPanelModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: ModalConfiguratorComponent }],
})
export class ConfiguratorModule {}
