import { CDK_TABLE, CdkTable, STICKY_POSITIONING_LISTENER } from '@angular/cdk/table';
import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';

/** Draws the rows of a data source by the columns that its host defines. */
@Component({
  selector: 'ostrel-data-table',
  standalone: false,
  template: `
    <ng-content select="caption" />
    <ng-content select="colgroup, col" />
    <ng-container headerRowOutlet />
    <ng-container rowOutlet />
    <ng-container noDataRowOutlet />
    <ng-container footerRowOutlet />
  `,
  styleUrl: './data-table.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.Default,
  providers: [
    { provide: CdkTable, useExisting: KvrDataTableComponent },
    { provide: CDK_TABLE, useExisting: KvrDataTableComponent },
    // A table inside a cell must not report its sticky rows and columns to the table around it.
    { provide: STICKY_POSITIONING_LISTENER, useValue: null },
  ],
  host: { class: 'ostrel-data-table' },
})
export class KvrDataTableComponent<T> extends CdkTable<T> {}
