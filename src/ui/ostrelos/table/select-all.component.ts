import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import type { KvrTableBaseDirective } from './table-base.directive';

/** The checkbox in the header that selects all rows. */
@Component({
  selector: 'ostrel-table-select-all',
  standalone: false,
  template: `
    @if (canDeselect && isPartly) {
      <span [class]="block + '__header--checkbox-deselect'">
        <label>
          <input
            type="checkbox"
            id="kvrCheckboxDeselect"
            name="kvrCheckboxDeselect"
            title="Deselect All"
            aria-label="Deselect All"
            [checked]="true"
            [indeterminate]="true"
            (change)="table.deselectAll()"
          />
        </label>
      </span>
    } @else {
      <span [class]="block + '__header--checkbox-all'">
        <label>
          <input
            #box
            type="checkbox"
            id="kvrCheckboxAll"
            name="kvrCheckboxAll"
            title="Select All"
            aria-label="Select All"
            [checked]="table.allSelected"
            [indeterminate]="isPartly"
            (change)="toggle(box)"
          />
        </label>
      </span>
    }
  `,
  // Not `OnPush`: the component reads fields of its table, whose changes reach no input.
  changeDetection: ChangeDetectionStrategy.Default,
})
export class KvrTableSelectAllComponent {
  @Input({ required: true }) table!: Pick<KvrTableBaseDirective, 'allSelected' | 'rowSelected' | 'selectAll' | 'deselectAll'>;
  /** The prefix of the table's class names. */
  @Input({ required: true }) block!: string;
  /** While some rows are selected, the checkbox deselects all. */
  @Input() canDeselect = false;

  protected get isPartly(): boolean {
    return this.table.rowSelected && !this.table.allSelected;
  }

  protected toggle(box: HTMLInputElement): void {
    this.table.allSelected = box.checked;
    this.table.selectAll();
    // The click has cleared `indeterminate`, and the binding sees no change that would restore it.
    box.indeterminate = this.isPartly;
  }
}
