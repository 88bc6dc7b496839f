import { NgTemplateOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { RouterLink } from '@angular/router';
import { PressableDirective } from '~/ui/core';
import { KvrDrawerModule } from '../drawer';
import { KvrIconModule } from '../icon';
import { KvrSideNavGroupComponent, KvrSideNavGroupItemComponent, KvrSideNavLogoComponent } from './side-nav-parts.component';
import { KvrSideNavComponent } from './side-nav.component';

const components = [KvrSideNavComponent, KvrSideNavGroupComponent, KvrSideNavGroupItemComponent, KvrSideNavLogoComponent];

@NgModule({
  declarations: components,
  imports: [KvrDrawerModule, KvrIconModule, NgTemplateOutlet, PressableDirective, RouterLink],
  exports: components,
})
export class KvrSideNavModule {}
