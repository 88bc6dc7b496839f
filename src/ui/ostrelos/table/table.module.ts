import { NgTemplateOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { PressableDirective } from '~/ui/core';
import { KvrIconModule } from '../icon';
import { KvrSelectModule } from '../select';
import { KvrTooltipModule } from '../tooltip';
import { KvrTableHeaderGroupComponent, KvrTableHeaderGroupDirective } from './header-group.component';
import { KvrTableSelectAllComponent } from './select-all.component';
import {
  KvrTableBodyPreloaderDirective,
  KvrTableFooterComponent,
  KvrTableRowDirective,
  KvrTableSubHeaderRowDirective,
  KvrTableValueComponent,
} from './table-parts.directive';
import { KvrTableTdComponent } from './table-td.component';
import { KvrTableComponent } from './table.component';

const parts = [
  KvrTableBodyPreloaderDirective,
  KvrTableComponent,
  KvrTableFooterComponent,
  KvrTableHeaderGroupComponent,
  KvrTableHeaderGroupDirective,
  KvrTableRowDirective,
  KvrTableSelectAllComponent,
  KvrTableSubHeaderRowDirective,
  KvrTableTdComponent,
  KvrTableValueComponent,
];

@NgModule({
  declarations: parts,
  imports: [KvrIconModule, KvrSelectModule, KvrTooltipModule, NgTemplateOutlet, PressableDirective],
  exports: parts,
})
export class KvrTableModule {}
