import { Component } from '@angular/core';
import { KvrTableModule } from '../table';
import { KvrTreeTableModule } from './tree-table.module';
import type { KvrTreeTableColumn, KvrTreeTableEntry, KvrTreeTableRow } from './tree-table.types';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

const members = ['Jürgen', "Mary O'Brien", 'Ada'];
const groups = ['Medications', 'Appointments'];
const entries = ['Biotin', 'aspirin', 'Vitamin D'];

function listRows(): KvrTreeTableRow[] {
  const rows: KvrTreeTableRow[] = [];
  const add = (name: string, times: number, parent?: number, isLeaf = false): number => {
    const reference = { labelColumn: name, name, times, selectable: name !== 'aspirin', highlighted: name === 'Vitamin D' };
    const isTop = parent === undefined;
    return rows.push({ reference, parent, isLeaf, level: isTop ? 1 : rows[parent].level + 1, isExpanded: isTop }) - 1;
  };
  for (const member of members) {
    const top = add(member, member.length);
    for (const group of groups) {
      const below = add(group, group.length, top);
      for (const entry of entries) add(entry, entry.length, below, true);
    }
  }
  return rows;
}

@Component({
  imports: [KvrTableModule, KvrTreeTableModule],
  template: `
    <h1>Tree table</h1>
    <ostrel-tree-table
      [headers]="headers"
      [rows]="rows"
      [sortable]="true"
      [rowSelectable]="true"
      [rowHighlight]="true"
      [stickyHeader]="true"
      [scrollHorizontal]="true"
      [footer]="true"
      (rowClicked)="clicked = $event"
    >
      <ostrel-table-header-group background="#e6fbff"><b *ostrel-table-header-group>Who</b></ostrel-table-header-group>
      <ostrel-table-header-group background="#f4f4f4" [colspan]="2">
        <b *ostrel-table-header-group>How often</b>
      </ostrel-table-header-group>
      <ng-template ostrel-tree-table-row let-row="row">
        <td class="kvr-u-text-right">{{ row.times }}</td>
        <td>{{ row.times > 7 ? 'In the morning and in the evening' : 'At noon' }}</td>
      </ng-template>
      <tfoot ostrel-tree-table-footer>
        <tr>
          <td [colSpan]="4">{{ clicked ? clicked.reference.labelColumn + ' was clicked.' : 'No row was clicked.' }}</td>
        </tr>
      </tfoot>
    </ostrel-tree-table>

    <h2>Only the leaves</h2>
    <div class="kvr-t-table--tertiary">
      <ostrel-tree-table
        [headers]="twoHeaders"
        [rows]="rows"
        [flatten]="true"
        [sortable]="true"
        [sortOnLoadOptions]="{ direction: 'desc' }"
        [striped]="true"
        [dense]="true"
      >
        <ng-template ostrel-tree-table-row let-row="row">
          <td class="kvr-u-text-right">{{ row.times }}</td>
        </ng-template>
      </ostrel-tree-table>
    </div>

    <h2>With templates for the leaves and for a row below the header</h2>
    <ostrel-tree-table [headers]="twoHeaders" [rows]="rows" [columnBordered]="true" [subHeaderClickable]="true">
      <ng-template ostrel-tree-table-sub-header-row><td [colSpan]="2">Everybody</td></ng-template>
      <ng-template ostrel-tree-table-row let-row="row">
        <td class="kvr-u-text-right">{{ row.times }}</td>
      </ng-template>
      <ng-template ostrel-tree-table-leaf let-row="row">{{ row.name }} is taken {{ row.times }} times.</ng-template>
    </ostrel-tree-table>
  `,
})
export default class TreeTablePage {
  protected readonly headers: KvrTreeTableColumn[] = [
    { column: 'name', name: 'Name' },
    { column: 'times', name: 'Times', textAlign: 'right', icon: 'info', tooltip: 'In a week' },
    { column: 'when', name: 'When', hideSort: true },
  ];
  protected readonly twoHeaders = this.headers.slice(0, 2);
  protected readonly rows = listRows();
  protected clicked?: KvrTreeTableEntry;
}
