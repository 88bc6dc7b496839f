import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { MpActionModule } from '../shared/editors/action.component';
import { MpDisplayModule } from '../shared/editors/display.component';
import { MpPositionModule } from '../shared/editors/position.component';
import { MpSpacingModule } from '../shared/editors/spacing.component';
import { MpPanelModule } from '../shared/panel/panel.module';
import { ImageConfiguratorComponent } from './configurator.component';

@NgModule({
  declarations: [ImageConfiguratorComponent],
  imports: [
    DynamicComponentLoaderModule.forChild(ImageConfiguratorComponent),
    MpActionModule,
    MpDisplayModule,
    MpPositionModule,
    MpSpacingModule,
    MpPanelModule,
  ],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: ImageConfiguratorComponent }],
})
export class ConfiguratorModule {}
