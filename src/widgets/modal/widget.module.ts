/*
 * Bundles the modal block for the dynamic loader. `ModalWidgetComponent` is not standalone, so
 * whatever its template uses, such as the `async` pipe, the renderer and the dialog elements, has
 * to come in through this module's imports.
 */
import { CommonModule } from '@angular/common';
import { NgModule } from '@angular/core';
import { SolvanceButtonModule, SolvanceModalModule, SolvanceStylingModule } from 'ostrelos-ui-components/experimental-solvance';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule, QuarlModule } from 'trdx-ostrelos-ui-widget-core';
import { ModalWidgetComponent } from './widget.component';

@NgModule({
  declarations: [ModalWidgetComponent],
  imports: [
    CommonModule,
    DynamicComponentLoaderModule.forChild(ModalWidgetComponent),
    QuarlModule,
    SolvanceButtonModule,
    SolvanceModalModule,
    SolvanceStylingModule,
  ],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: ModalWidgetComponent }],
})
export class WidgetModule {}
