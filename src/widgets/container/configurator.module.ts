import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { MpActionModule } from '../shared/editors/action.component';
import { MpConditionModule } from '../shared/editors/condition.component';
import { MpDisplayModule } from '../shared/editors/display.component';
import { MpFlexBoxModule } from '../shared/editors/flex-box.component';
import { MpFontModule } from '../shared/editors/font.component';
import { MpPositionModule } from '../shared/editors/position.component';
import { MpSpacingModule } from '../shared/editors/spacing.component';
import { MpPanelModule } from '../shared/panel/panel.module';
import { ContainerConfiguratorComponent } from './configurator.component';

@NgModule({
  declarations: [ContainerConfiguratorComponent],
  imports: [
    DynamicComponentLoaderModule.forChild(ContainerConfiguratorComponent),
    MpActionModule,
    MpConditionModule,
    MpDisplayModule,
    MpFlexBoxModule,
    MpFontModule,
    MpPositionModule,
    MpSpacingModule,
    MpPanelModule,
  ],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: ContainerConfiguratorComponent }],
})
export class ConfiguratorModule {}
