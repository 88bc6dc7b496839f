import { ChangeDetectionStrategy, Component, inject, Input } from '@angular/core';
import { SolvanceSortDirection, SolvanceTableAlignment } from '../styling';
import { SolvanceTableHeaderComponent } from './table-header.component';
import { SolvanceTableRowComponent } from './table-row.component';

export interface SolvanceColumnDef {
  /** The field by which the entries are sorted. */
  fieldKey: string | null;
  displayLabel?: string | null;
  align?: SolvanceTableAlignment | `${SolvanceTableAlignment}`;
  /** Only false makes a column unsortable. */
  sortable?: boolean;
}

/** The head of a column. A click on it sorts by the column. */
@Component({
  selector: 'th[solvance-table-header-cell]',
  standalone: false,
  templateUrl: './table-header-cell.component.html',
  // Not `OnPush`: a click on any other column also turns this one's arrow.
  changeDetection: ChangeDetectionStrategy.Default,
  host: {
    class: 'solvance-table__header__column',
    '[class.solvance-table__header__column--align-right]': 'align === "right" || columnDef.align === "right"',
    '[class.solvance-table__header__column--sortable]': 'sortable',
    '[attr.aria-sort]': 'sorted && (descending ? "descending" : "ascending")',
    '[style.top]': 'header.stickyTop(row)',
  },
})
export class SolvanceTableHeaderCellComponent {
  protected readonly header = inject(SolvanceTableHeaderComponent, { host: true });
  protected readonly row = inject(SolvanceTableRowComponent, { host: true, optional: true });

  @Input() align: SolvanceTableAlignment | `${SolvanceTableAlignment}` = 'left';
  @Input() columnDef: SolvanceColumnDef = { fieldKey: null, displayLabel: null, align: 'left' };
  @Input() iconColor = 'on-background';
  @Input() iconSize = 'small-4';
  @Input() icon = 'arrow-up';
  @Input() iconSheet = 'system';

  protected get sortable(): boolean {
    return this.columnDef.sortable !== false;
  }

  protected get sorted(): true | null {
    const { direction, field } = this.header.sortOption;
    return (direction !== 'initial' && field === this.columnDef.fieldKey) || null;
  }

  protected get descending(): boolean {
    return !!this.sorted && this.header.sortOption.direction === 'desc';
  }

  /** The direction changes with every click, whatever the column. */
  protected updateSortOptions(): void {
    if (!this.sortable) return;
    const { ascending, descending } = SolvanceSortDirection;
    this.header.onSortOptionsDidChange({
      direction: this.header.sortOption.direction === descending ? ascending : descending,
      field: this.columnDef.fieldKey,
    });
  }
}
