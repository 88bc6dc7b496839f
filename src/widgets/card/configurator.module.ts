/*
 * Registers the card's settings panel with the dynamic loader, under the same class in `forChild`
 * and `DYNAMIC_COMPONENT_NAME`. Its template can use the display, spacing and panel parts, as
 * their modules are imported here.
 */
import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { MpDisplayModule } from '../shared/editors/display.component';
import { MpSpacingModule } from '../shared/editors/spacing.component';
import { MpPanelModule } from '../shared/panel/panel.module';
import { CardConfiguratorComponent } from './configurator.component';

@NgModule({
  declarations: [CardConfiguratorComponent],
  imports: [DynamicComponentLoaderModule.forChild(CardConfiguratorComponent), MpDisplayModule, MpSpacingModule, MpPanelModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: CardConfiguratorComponent }],
})
export class ConfiguratorModule {}
