/*
 * Demo page that draws the same table in several looks and acts as the owner that sorts the
 * entries. A click on a column head emits a sort option into `sorting`, and the `sort` pipe takes
 * it up at the next rendering. The tables share this option and the entries, so a click in one
 * reorders them all, while each header keeps its own arrow.
 */
import { Component } from '@angular/core';
import type { SolvanceSortOption } from './sort.pipe';
import { SolvanceTableModule } from './table.module';

@Component({
  imports: [SolvanceTableModule],
  template: `
    <h1>Table</h1>
    @for (look of looks; track look) {
      <h2>{{ look }}</h2>
      <solvance-table [alternativeFont]="look === 'Larger font'">
        <thead solvance-table-header [headerBackground]="look === 'Coloured header'" (sortOptionsDidChange)="sorting = $event">
          <tr solvance-table-row sticky>
            <th
              solvance-table-header-cell
              [columnDef]="{ fieldKey: 'name' }"
              [iconColor]="look === 'Coloured header' ? 'on-primary' : 'on-background'"
            >
              Medication
            </th>
            <th
              solvance-table-header-cell
              [columnDef]="{ fieldKey: 'dose' }"
              [iconColor]="look === 'Coloured header' ? 'on-primary' : 'on-background'"
            >
              Dose
            </th>
            <th solvance-table-header-cell align="right" [columnDef]="{ fieldKey: null, sortable: false }">Times a day</th>
          </tr>
        </thead>
        <tbody solvance-table-body [striped]="look === 'Striped'" [tableContainer]="look === 'Striped'">
          @for (entry of entries | sort: sorting; track entry.name) {
            <tr solvance-table-row>
              <td solvance-table-cell>{{ entry.name }}</td>
              <td solvance-table-cell>{{ entry.dose }} mg</td>
              <td solvance-table-cell align="right">{{ entry.times }}</td>
            </tr>
          }
        </tbody>
      </solvance-table>
    }
  `,
})
export default class TablePage {
  /**
   * The template compares these texts to choose its inputs, so a changed text has to change there
   * too.
   */
  protected readonly looks = ['Plain', 'Striped', 'Coloured header', 'Larger font'];
  /**
   * A header's first click gives "desc", so starting with "asc" lets a first click on the name
   * column turn the list round.
   */
  protected sorting: SolvanceSortOption = { direction: 'asc', field: 'name' };
  /**
   * The pipe reorders this very array; `readonly` only protects the reference.
   */
  protected readonly entries = [
    { name: 'Aspirin', dose: 100, times: 1 },
    { name: 'Ibuprofen', dose: 400, times: 3 },
    { name: 'Metformin', dose: 850, times: 2 },
  ];
}
