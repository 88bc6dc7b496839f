/*
 * Bundles both headers with the tags for their content, so that one import is enough to fill a
 * header.
 */
import { NgModule } from '@angular/core';
import { KvrIconModule } from '../icon';
import {
  KvrHeaderDropdownAccountComponent,
  KvrHeaderDropdownNotificationsComponent,
  KvrHeaderIconItemsComponent,
  KvrHeaderLinksComponent,
  KvrHeaderLoggedOutComponent,
  KvrHeaderLogoComponent,
  KvrHeaderMenuTriggerComponent,
  KvrHeaderTitleComponent,
} from './header-parts.component';
import { KvrHeader2Component, KvrHeaderComponent } from './header.component';

const components = [
  KvrHeader2Component,
  KvrHeaderComponent,
  KvrHeaderDropdownAccountComponent,
  KvrHeaderDropdownNotificationsComponent,
  KvrHeaderIconItemsComponent,
  KvrHeaderLinksComponent,
  KvrHeaderLoggedOutComponent,
  KvrHeaderLogoComponent,
  KvrHeaderMenuTriggerComponent,
  KvrHeaderTitleComponent,
];

/**
 * Icons are imported for the headers' own templates but not exported again: a screen that puts
 * icons into a header imports `KvrIconModule` itself.
 */
@NgModule({ declarations: components, imports: [KvrIconModule], exports: components })
export class KvrHeaderModule {}
