/*
 * Body and cell of a table as components on native `tbody` and `td` elements, which project their
 * content and turn their inputs into classes.
 */
import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import type { SolvanceTableAlignment } from '../styling';

@Component({
  selector: 'tbody[solvance-table-body]',
  standalone: false,
  template: '<ng-content />',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    class: 'solvance-table__body',
    '[class.solvance-table__body--striped]': 'striped === true',
    '[class.solvance-table__body--container]': 'tableContainer === true',
  },
})
export class SolvanceTableBodyComponent {
  /**
   * Compared with `=== true`, so a bare `striped` attribute, which passes an empty string, does
   * not switch it on.
   */
  @Input() striped = false;
  @Input() tableContainer = false;
}

@Component({
  selector: 'td[solvance-table-cell]',
  standalone: false,
  template: '<ng-content />',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'solvance-table__body__column', '[class.solvance-table__body__column--align-right]': 'align === "right"' },
})
export class SolvanceTableCellComponent {
  /**
   * Only "right" adds a class.
   */
  @Input() align: SolvanceTableAlignment | `${SolvanceTableAlignment}` = 'left';
}
