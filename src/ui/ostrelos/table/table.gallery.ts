import { Component } from '@angular/core';
import type { KvrSelectChoice } from '../select';
import { KvrTableModule } from './table.module';
import type { KvrTableColumn, KvrTableFilters } from './table.types';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

const medicines = [
  { name: 'Paracetamol', dose: 500, form: 'Tablet', since: '2024-03-01' },
  { name: 'aspirin', dose: 100, form: 'Tablet', since: '2021-11-20' },
  { name: 'Vitamin D', dose: 20, form: 'Drops', since: '2025-01-09', highlighted: true },
  { name: 'Cough syrup with thyme and ivy', dose: 5, form: 'Syrup', since: '2026-10-31', selectable: false },
];

@Component({
  imports: [KvrTableModule],
  template: `
    <h1>Table</h1>
    <ostrel-table
      [headers]="headers"
      [rows]="found"
      [sortable]="true"
      [sortOnLoadOptions]="{ column: 1, direction: 'desc' }"
      [rowSelectable]="true"
      [rowClickable]="true"
      [bordered]="true"
      [columnFilter]="true"
      [scrollHorizontal]="true"
      [filterOptions]="options"
      [currentSelectedOptions]="filters"
      (filterQueryChange)="offer($event.column, $event.query)"
      (filterSelectOption)="filter()"
      (rowClicked)="clicked = $event"
    >
      <ng-template ostrel-table-row let-row="row">
        <td>{{ row.name }}</td>
        <td class="kvr-u-text-right">{{ row.dose }} mg</td>
        <td>{{ row.form }}</td>
        <td>{{ row.since }}</td>
      </ng-template>
    </ostrel-table>
    <p>{{ clicked === undefined ? 'No row was clicked.' : 'Row ' + (clicked + 1) + ' was clicked.' }}</p>

    <h2>With groups, a theme and cells that know their column</h2>
    <ostrel-table
      theme="tertiary"
      [headers]="headers"
      [rows]="all"
      [responsive]="true"
      [striped]="true"
      [columnBordered]="true"
      [footer]="true"
      [columnSelectable]="true"
      [headerTruncateText]="true"
    >
      <ostrel-table-header-group background="#e6fbff" [colspan]="2">What</ostrel-table-header-group>
      <ostrel-table-header-group background="#f4f4f4" [colspan]="2">How</ostrel-table-header-group>
      <ng-template ostrel-table-sub-header-row><td [colSpan]="4">Taken every day</td></ng-template>
      <ng-template ostrel-table-row let-row="row" let-columns="column">
        @for (column of columns; track $index) {
          <ostrel-table-td [column]="column.reference.column">{{ row[column.reference.column] }}</ostrel-table-td>
        }
      </ng-template>
      <tfoot ostrel-table-footer>
        <tr>
          <td [colSpan]="4">{{ all.length }} medicines</td>
        </tr>
      </tfoot>
    </ostrel-table>

    <h2>Columns that can be renamed</h2>
    <ostrel-table [headers]="headers" [rows]="[]" [sortable]="true" [scrollHorizontal]="true" [editableTableHeader]="true">
      <ng-template ostrel-table-body-preloader><p class="kvr-u-box--md">More is on its way</p></ng-template>
    </ostrel-table>
  `,
})
export default class TablePage {
  protected readonly headers: KvrTableColumn[] = [
    { column: 'name', name: 'Name', filter: true, selectable: true },
    { column: 'dose', name: 'Dose', textAlign: 'right', icon: 'info', tooltip: 'For each time' },
    { column: 'form', name: 'Form', filter: true, disableSort: true },
    { column: 'since', name: 'Taken since', highlighted: true },
  ];
  protected readonly all: Record<string, unknown>[] = medicines;
  protected readonly filters: KvrTableFilters = {};
  protected found = this.all;
  protected options: KvrSelectChoice[] = [];
  protected clicked?: number;

  protected offer(column: string, query: string): void {
    const values = new Set(this.all.map(medicine => String(medicine[column])));
    this.options = [...values]
      .filter(value => value.toLowerCase().includes(query.toLowerCase()))
      .map(value => ({ value, label: value }));
  }

  protected filter(): void {
    this.found = this.all.filter(medicine =>
      Object.entries(this.filters).every(([column, choices]) => choices?.some(({ value }) => value === medicine[column])),
    );
  }
}
