import { NgModule } from '@angular/core';
import { PressableDirective } from '~/ui/core';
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

@NgModule({ declarations: components, imports: [PressableDirective], exports: components })
export class SolvanceHeaderModule {}
