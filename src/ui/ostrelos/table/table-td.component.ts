import { ChangeDetectionStrategy, Component, inject, Input } from '@angular/core';
import { KvrTableComponent } from './table.component';
import type { KvrTableColumn, KvrTableEntry } from './table.types';

/** A cell that knows its column, whose name stands before it on narrow screens. */
@Component({
  selector: 'ostrel-table-td',
  standalone: false,
  template: `
    <td [attr.data-ostrel-table-th]="headerName">
      @if (header?.reference?.icon) {
        <ng-container [ngTemplateOutlet]="table.headerIcon" [ngTemplateOutletContext]="{ $implicit: header, small: true }" />
      }
      <ng-content />
    </td>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrTableTdComponent {
  protected readonly table = inject(KvrTableComponent);

  @Input() column = '';

  get header(): KvrTableEntry<KvrTableColumn> | undefined {
    return this.table.columnsData?.find(({ reference }) => reference.column === this.column);
  }

  get headerName(): string | undefined {
    return this.header?.reference.name;
  }
}
