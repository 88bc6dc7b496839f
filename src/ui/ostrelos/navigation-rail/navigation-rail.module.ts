import { NgTemplateOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { RouterLink } from '@angular/router';
import { PressableDirective } from '~/ui/core';
import { KvrButtonModule } from '../button';
import { KvrIconModule } from '../icon';
import { KvrListModule } from '../list';
import { KvrTooltipModule } from '../tooltip';
import {
  KvrAppNavHeaderContentComponent,
  KvrAppNavHorizontalContentComponent,
  KvrSubHeaderComponent,
} from './app-nav-parts.component';
import { KvrAppNavComponent } from './app-nav.component';
import { KvrIconNavigationComponent } from './icon-navigation.component';
import { KvrNavigationLinkComponent } from './navigation-link.component';
import { KvrSideNav2Component } from './side-nav2.component';

const components = [
  KvrAppNavComponent,
  KvrAppNavHeaderContentComponent,
  KvrAppNavHorizontalContentComponent,
  KvrIconNavigationComponent,
  KvrNavigationLinkComponent,
  KvrSideNav2Component,
  KvrSubHeaderComponent,
];

@NgModule({
  declarations: components,
  imports: [KvrButtonModule, KvrIconModule, KvrListModule, KvrTooltipModule, NgTemplateOutlet, PressableDirective, RouterLink],
  exports: components,
})
export class KvrNavigationRailModule {}
