import { NgModule } from '@angular/core';
import {
  SolvanceHeaderDropdownAccountComponent,
  SolvanceHeaderDropdownNotificationsComponent,
  SolvanceHeaderIconItemsComponent,
  SolvanceHeaderLinksComponent,
  SolvanceHeaderLoggedOutComponent,
  SolvanceHeaderLogoComponent,
  SolvanceHeaderMenuTriggerComponent,
  SolvanceHeaderSideNavigationComponent,
  SolvanceHeaderTitleComponent,
} from './header-parts.component';
import { SolvanceHeaderComponent } from './header.component';

const components = [
  SolvanceHeaderComponent,
  SolvanceHeaderDropdownAccountComponent,
  SolvanceHeaderDropdownNotificationsComponent,
  SolvanceHeaderIconItemsComponent,
  SolvanceHeaderLinksComponent,
  SolvanceHeaderLoggedOutComponent,
  SolvanceHeaderLogoComponent,
  SolvanceHeaderMenuTriggerComponent,
  SolvanceHeaderSideNavigationComponent,
  SolvanceHeaderTitleComponent,
];

@NgModule({ declarations: components, exports: components })
export class SolvanceHeaderModule {}
