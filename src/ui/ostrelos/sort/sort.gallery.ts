/*
 * Shows a small table that sorts its own rows: the directive only reports a column and a
 * direction, and `sort()` answers by replacing `rows`. As `dose` is the default column and starts
 * with `desc`, the first report puts the doses in the order 500, 100, 5.
 */
import { Component } from '@angular/core';
import type { KvrSortChange } from './sort.directive';
import { KvrSortModule } from './sort.module';

@Component({
  imports: [KvrSortModule],
  template: `
    <h1>Sort</h1>
    <table ostrel-sort kvrDefaultActive="dose" (kvrSortChange)="sort($event)">
      <tr>
        <th ostrel-sort-header sortId="name">Name</th>
        <th ostrel-sort-header sortId="dose" start="desc">Dose</th>
      </tr>
      @for (row of rows; track row.name) {
        <tr>
          <td>{{ row.name }}</td>
          <td>{{ row.dose }} mg</td>
        </tr>
      }
    </table>
  `,
})
export default class SortPage {
  private readonly all = [
    { name: 'Aspirin', dose: 100 },
    { name: 'Calcium', dose: 500 },
    { name: 'Biotin', dose: 5 },
  ];
  protected rows = this.all;

  protected sort({ active, direction }: KvrSortChange): void {
    const key = active as 'name' | 'dose';
    const sorted = [...this.all].sort((a, b) => (a[key] < b[key] ? -1 : 1));
    // An empty direction brings back the order of `all`, so `all` must not be sorted in place;
    // `reverse()` turns only the copy.
    this.rows = direction === 'asc' ? sorted : direction === 'desc' ? sorted.reverse() : this.all;
  }
}
