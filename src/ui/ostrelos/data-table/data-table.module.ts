import { CdkTableModule } from '@angular/cdk/table';
import { NgModule } from '@angular/core';
import { KvrCellDirective, KvrHeaderCellDirective } from './cell.directive';
import { KvrCellDefDirective, KvrColumnDefDirective, KvrHeaderCellDefDirective } from './column-def.directive';
import { KvrDataTableComponent } from './data-table.component';
import { KvrHeaderRowComponent, KvrHeaderRowDefDirective, KvrRowComponent, KvrRowDefDirective } from './row.component';

const parts = [
  KvrCellDefDirective,
  KvrCellDirective,
  KvrColumnDefDirective,
  KvrDataTableComponent,
  KvrHeaderCellDefDirective,
  KvrHeaderCellDirective,
  KvrHeaderRowComponent,
  KvrHeaderRowDefDirective,
  KvrRowComponent,
  KvrRowDefDirective,
];

@NgModule({ declarations: parts, imports: [CdkTableModule], exports: parts })
export class KvrDataTableModule {}
