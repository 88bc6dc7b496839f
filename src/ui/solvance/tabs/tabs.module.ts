import { NgTemplateOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { PressableDirective } from '~/ui/core';
import { SolvanceIconModule } from '../icon';
import { SolvanceMenuModule } from '../menu';
import { SolvanceTabGroupComponent } from './tab-group.component';
import { SolvanceTabComponent, SolvanceTabContentComponent, SolvanceTabLabelDirective } from './tab.component';

const parts = [SolvanceTabComponent, SolvanceTabContentComponent, SolvanceTabGroupComponent, SolvanceTabLabelDirective];

@NgModule({
  declarations: parts,
  imports: [NgTemplateOutlet, PressableDirective, SolvanceIconModule, SolvanceMenuModule],
  exports: parts,
})
export class SolvanceTabsModule {}
