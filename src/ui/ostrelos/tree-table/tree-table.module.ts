import { NgTemplateOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { PressableDirective } from '~/ui/core';
import { KvrIconModule } from '../icon';
import { KvrTableModule } from '../table';
import { KvrTooltipModule } from '../tooltip';
import {
  KvrTreeTableFooterComponent,
  KvrTreeTableLeafDirective,
  KvrTreeTableNodeDirective,
  KvrTreeTableRowDirective,
  KvrTreeTableSubHeaderRowDirective,
  KvrTreeTableValueComponent,
} from './tree-table-parts.directive';
import { KvrTreeTableComponent } from './tree-table.component';

const parts = [
  KvrTreeTableComponent,
  KvrTreeTableFooterComponent,
  KvrTreeTableLeafDirective,
  KvrTreeTableNodeDirective,
  KvrTreeTableRowDirective,
  KvrTreeTableSubHeaderRowDirective,
  KvrTreeTableValueComponent,
];

@NgModule({
  declarations: parts,
  imports: [KvrIconModule, KvrTableModule, KvrTooltipModule, NgTemplateOutlet, PressableDirective],
  exports: parts,
})
export class KvrTreeTableModule {}
