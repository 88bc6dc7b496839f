import { Component } from '@angular/core';
import { KvrTableModule } from './table.module';

@Component({
  imports: [KvrTableModule],
  template: `
    <h1>Tables that scroll</h1>
    <h2>With fixed columns</h2>
    <ostrel-table
      [headers]="headers"
      [rows]="fiveDays"
      [sortable]="true"
      [rowSelectable]="true"
      [striped]="true"
      [rowHighlight]="true"
      [scrollHorizontal]="true"
      [fixedColumns]="2"
    >
      <ostrel-table-header-group [colspan]="1"><b *ostrel-table-header-group>Day</b></ostrel-table-header-group>
      <ostrel-table-header-group [colspan]="12"><b *ostrel-table-header-group>Taken at</b></ostrel-table-header-group>
      <ng-template ostrel-table-row let-row="row">
        @for (header of headers; track $index) {
          <td>{{ row[header.column] }}</td>
        }
      </ng-template>
    </ostrel-table>

    <h2>In both directions</h2>
    <ostrel-table
      [headers]="headers"
      [rows]="tenDays"
      [scrollHorizontal]="true"
      [scrollVertical]="true"
      [tableMaxHeight]="300"
      [fixedColumns]="1"
    >
      <ng-template ostrel-table-row let-row="row">
        @for (header of headers; track $index) {
          <td>{{ row[header.column] }}</td>
        }
      </ng-template>
    </ostrel-table>

    <h2>With a sticky header</h2>
    <ostrel-table [headers]="headers" [rows]="rows" [sortable]="true" [stickyHeader]="true" [scrollHorizontal]="true">
      <ng-template ostrel-table-row let-row="row">
        @for (header of headers; track $index) {
          <td>{{ row[header.column] }}</td>
        }
      </ng-template>
    </ostrel-table>
    <p style="height: 800px">Below the table</p>
  `,
})
export default class TableScrollingPage {
  private readonly hours = Array.from({ length: 12 }, (_, index) => `${index + 8}:00`);
  protected readonly headers = ['Day', ...this.hours].map(name => ({ column: name, name }));
  protected readonly rows = Array.from({ length: 20 }, (_, index) => ({
    Day: `${index + 1} October`,
    ...Object.fromEntries(this.hours.map((hour, place) => [hour, `${((index + 3) * (place + 7)) % 90} mg`])),
  }));
  // Created once: a new array in each change detection would reset the sorting and the selection.
  protected readonly fiveDays = this.rows.slice(0, 5);
  protected readonly tenDays = this.rows.slice(0, 10);
}
