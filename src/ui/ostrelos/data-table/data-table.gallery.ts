import { ScrollingModule } from '@angular/cdk/scrolling';
import { type AfterViewInit, Component, ViewChild } from '@angular/core';
import { KvrPaginationComponent, KvrPaginationModule } from '../pagination';
import { KvrSortDirective, KvrSortModule } from '../sort';
import { KvrDataTableModule } from './data-table.module';
import { KvrTableDataSource } from './table-data-source';

const medications = ['Aspirin', 'Biotin', 'Calcium', 'Ibuprofen', 'Metformin', 'Vitamin D'];
const clinics = ['City clinic', 'Dr. Jürgen Groß', "St. Mary's hospital for women and children"];
const prescriptions = Array.from({ length: 5000 }, (_, index) => ({
  Number: index + 1,
  Medication: medications[index % medications.length],
  Dose: `${50 + ((index * 7) % 20) * 25}`,
  'Prescribed by': clinics[index % clinics.length],
}));

@Component({
  imports: [KvrDataTableModule, KvrPaginationModule, KvrSortModule, ScrollingModule],
  template: `
    <h1>Data table</h1>
    <h2>Page by page</h2>
    <div class="kvr-c-data-table__container">
      <label class="kvr-c-data-table-header">
        Search <input #search type="search" placeholder="Calcium" (input)="paged.filter = search.value" />
      </label>
      <div class="kvr-c-data-table">
        <ostrel-data-table #pages="ostrel-sort" ostrel-sort kvrDefaultActive="Medication" [dataSource]="paged">
          @for (column of columns; track column) {
            <ng-container [kvrColumnDef]="column">
              <ostrel-header-cell *kvrHeaderCellDef ostrel-sort-header>{{ column }}</ostrel-header-cell>
              <ostrel-cell *kvrCellDef="let row">{{ row[column] }}</ostrel-cell>
            </ng-container>
          }
          <ostrel-header-row *kvrHeaderRowDef="columns" />
          <ostrel-row *kvrRowDef="let row; columns: columns" />
        </ostrel-data-table>
      </div>
      <ostrel-pagination showLimitOptions [paginationInfo]="page" />
    </div>
    <h2>5,000 rows of one height in one list, of which only those in view are drawn</h2>
    <cdk-virtual-scroll-viewport class="kvr-c-data-table" itemSize="57" style="height: 20rem">
      <ostrel-data-table #list="ostrel-sort" ostrel-sort [dataSource]="listed">
        @for (column of columns; track column) {
          <ng-container [kvrColumnDef]="column">
            <ostrel-header-cell *kvrHeaderCellDef ostrel-sort-header>{{ column }}</ostrel-header-cell>
            <ostrel-cell *kvrCellDef="let row">{{ row[column] }}</ostrel-cell>
          </ng-container>
        }
        <ostrel-header-row *kvrHeaderRowDef="columns.slice(0, 3); sticky: true" />
        <ostrel-row *kvrRowDef="let row; columns: columns.slice(0, 3)" />
      </ostrel-data-table>
    </cdk-virtual-scroll-viewport>
  `,
})
export default class DataTablePage implements AfterViewInit {
  @ViewChild('pages') private readonly pages!: KvrSortDirective;
  @ViewChild('list') private readonly list!: KvrSortDirective;
  @ViewChild(KvrPaginationComponent) private readonly paginator!: KvrPaginationComponent;

  protected readonly columns = Object.keys(prescriptions[0]);
  protected readonly page = { limit: 10, offset: 0, totalCount: 0, limits: [10, 25, 100] };
  protected readonly paged = new KvrTableDataSource(prescriptions);
  protected readonly listed = new KvrTableDataSource(prescriptions);

  ngAfterViewInit(): void {
    this.paged.sort = this.pages;
    this.paged.paginator = this.paginator;
    this.listed.sort = this.list;
  }
}
