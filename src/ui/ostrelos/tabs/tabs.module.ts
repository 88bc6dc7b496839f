import { NgTemplateOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { PressableDirective } from '~/ui/core';
import { KvrDropdownModule } from '../dropdown';
import { KvrIconModule } from '../icon';
import { KvrSideScrollerModule } from '../side-scroller';
import { KvrSideTabGroupComponent } from './side-tab-group.component';
import { KvrTabGroupComponent } from './tab-group.component';
import { KvrTabComponent, KvrTabContentComponent, KvrTabLabelDirective } from './tab.component';

const parts = [KvrSideTabGroupComponent, KvrTabComponent, KvrTabContentComponent, KvrTabGroupComponent, KvrTabLabelDirective];

@NgModule({
  declarations: parts,
  imports: [KvrDropdownModule, KvrIconModule, KvrSideScrollerModule, NgTemplateOutlet, PressableDirective],
  exports: parts,
})
export class KvrTabsModule {}
