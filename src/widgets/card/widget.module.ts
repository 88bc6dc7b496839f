/*
 * Registers the card widget with the dynamic loader, and imports the design system's card and the
 * slot support that its template can draw on.
 */
import { NgModule } from '@angular/core';
import { SolvanceCardModule } from 'ostrelos-ui-components/experimental-solvance';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule, QuarlModule } from 'trdx-ostrelos-ui-widget-core';
import { CardWidgetComponent } from './widget.component';

@NgModule({
  declarations: [CardWidgetComponent],
  imports: [DynamicComponentLoaderModule.forChild(CardWidgetComponent), QuarlModule, SolvanceCardModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: CardWidgetComponent }],
})
export class WidgetModule {}
