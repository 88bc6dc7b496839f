/*
 * Makes the button's settings panel available to the dynamic loader. The same class is declared,
 * passed to `forChild` and provided as `DYNAMIC_COMPONENT_NAME`, so replacing it means changing
 * all three. The shared editor and panel modules bring in what its template can use.
 */
import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { MpActionModule } from '../shared/editors/action.component';
import { MpDisplayModule } from '../shared/editors/display.component';
import { MpFontModule } from '../shared/editors/font.component';
import { MpSpacingModule } from '../shared/editors/spacing.component';
import { MpPanelModule } from '../shared/panel/panel.module';
import { ButtonConfiguratorComponent } from './configurator.component';

@NgModule({
  declarations: [ButtonConfiguratorComponent],
  imports: [
    DynamicComponentLoaderModule.forChild(ButtonConfiguratorComponent),
    MpActionModule,
    MpDisplayModule,
    MpFontModule,
    MpSpacingModule,
    MpPanelModule,
  ],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: ButtonConfiguratorComponent }],
})
export class ConfiguratorModule {}
