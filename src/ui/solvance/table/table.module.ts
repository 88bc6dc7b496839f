/*
 * Puts the table's components and its sort pipe into one module. The icon module serves the
 * templates declared here and is not exported, so whoever needs icons imports it separately.
 */
import { NgModule } from '@angular/core';
import { SolvanceIconModule } from '../icon';
import { SolvanceSortPipe } from './sort.pipe';
import { SolvanceTableBodyComponent, SolvanceTableCellComponent } from './table-body.component';
import { SolvanceTableHeaderCellComponent } from './table-header-cell.component';
import { SolvanceTableHeaderComponent } from './table-header.component';
import { SolvanceTableRowComponent } from './table-row.component';
import { SolvanceTableComponent } from './table.component';

/**
 * Declared and exported alike, so a part listed here is at once usable outside.
 */
const parts = [
  SolvanceSortPipe,
  SolvanceTableBodyComponent,
  SolvanceTableCellComponent,
  SolvanceTableComponent,
  SolvanceTableHeaderCellComponent,
  SolvanceTableHeaderComponent,
  SolvanceTableRowComponent,
];

@NgModule({ declarations: parts, imports: [SolvanceIconModule], exports: parts })
export class SolvanceTableModule {}
