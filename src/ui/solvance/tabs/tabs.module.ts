/*
 * Bundles the tab components and the label marker for templates that use them.
 */
import { AsyncPipe, NgComponentOutlet, NgTemplateOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { SolvanceIconModule } from '../icon';
import { SolvanceTabGroupComponent } from './tab-group.component';
import { SolvanceTabComponent, SolvanceTabContentComponent, SolvanceTabLabelDirective } from './tab.component';

/**
 * One list for declarations and exports, so that a part added here is also usable by importers.
 * The tab menu stays out: importing it here would load its code with the module instead of on
 * demand.
 */
const parts = [SolvanceTabComponent, SolvanceTabContentComponent, SolvanceTabGroupComponent, SolvanceTabLabelDirective];

@NgModule({
  declarations: parts,
  imports: [AsyncPipe, NgComponentOutlet, NgTemplateOutlet, SolvanceIconModule],
  exports: parts,
})
export class SolvanceTabsModule {}
