import { NgModule } from '@angular/core';
import { KvrChipModule } from 'ostrelos-ui-components';
import { SolvanceThemeModule } from 'ostrelos-ui-components/experimental-solvance';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule, PressableDirective } from 'trdx-ostrelos-ui-widget-core';
import { MpSelectionComponent } from './selection.component';
import { SelectorWidgetComponent } from './widget.component';

@NgModule({
  declarations: [MpSelectionComponent, SelectorWidgetComponent],
  imports: [
    DynamicComponentLoaderModule.forChild(SelectorWidgetComponent),
    KvrChipModule,
    PressableDirective,
    SolvanceThemeModule,
  ],
  exports: [MpSelectionComponent],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: SelectorWidgetComponent }],
})
export class WidgetModule {}
