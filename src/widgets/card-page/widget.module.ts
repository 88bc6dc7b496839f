/*
 * Makes the card page available to the dynamic loader, and imports what its template draws: the
 * back button, the slot and the section. `AppBackButtonComponent` is standalone, which is why it
 * is imported directly and not declared.
 */
import { NgModule } from '@angular/core';
import { SolvanceSectionModule } from 'ostrelos-ui-components/experimental-solvance';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule, QuarlModule } from 'trdx-ostrelos-ui-widget-core';
import { AppBackButtonComponent } from '../shared/app-components/back-button.component';
import { CardPageWidgetComponent } from './widget.component';

@NgModule({
  declarations: [CardPageWidgetComponent],
  imports: [
    DynamicComponentLoaderModule.forChild(CardPageWidgetComponent),
    AppBackButtonComponent,
    QuarlModule,
    SolvanceSectionModule,
  ],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: CardPageWidgetComponent }],
})
export class WidgetModule {}
