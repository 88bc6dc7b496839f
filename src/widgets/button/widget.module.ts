/*
 * Makes the button widget available to the dynamic loader, which gets the same class through
 * `forChild` and `DYNAMIC_COMPONENT_NAME`. The design system's modules are imported for the
 * widget's template, which can use only what is imported here.
 */
import { NgModule } from '@angular/core';
import {
  SolvanceButtonModule,
  SolvanceCheckboxModule,
  SolvanceStylingModule,
} from 'ostrelos-ui-components/experimental-solvance';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { ButtonWidgetComponent } from './widget.component';

@NgModule({
  declarations: [ButtonWidgetComponent],
  imports: [
    DynamicComponentLoaderModule.forChild(ButtonWidgetComponent),
    SolvanceButtonModule,
    SolvanceCheckboxModule,
    SolvanceStylingModule,
  ],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: ButtonWidgetComponent }],
})
export class WidgetModule {}
