import { ChangeDetectionStrategy, Component, EventEmitter, Input, Output, ViewEncapsulation } from '@angular/core';
import { inRows } from '~/ui/core';

/** One day, month or year of a calendar view. */
export class SolvanceCalendarCell {
  constructor(
    readonly date: Date,
    /** Identifies the cell's period: its first moment. */
    readonly compareValue: number,
    readonly displayValue: string,
    readonly ariaLabel: string,
    readonly enabled: boolean,
    readonly cssClasses: string[] = [],
  ) {}
}

/** The ends of a range of cells by their `compareValue`. */
export interface CellRange {
  start?: number;
  end?: number;
}

function contains({ start, end }: CellRange, value: number): boolean {
  return start !== undefined && end !== undefined && start !== end && value >= start && value <= end;
}

/** The grid of cells of a calendar view. */
@Component({
  selector: '[solvance-calendar-body]',
  standalone: false,
  templateUrl: './calendar-body.component.html',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'solvance-calendar-body' },
})
export class SolvanceCalendarBodyComponent {
  @Input() cells: SolvanceCalendarCell[] = [];
  @Input() columns = 7;
  /** Empty columns before the first cell. */
  @Input() _firstRowOffset = 0;
  @Input() todayValue?: number;
  @Input() activeValue?: number;
  @Input() selected: CellRange = {};
  @Input() comparison: CellRange = {};
  /** The range that the pointer would choose. */
  @Input() preview: CellRange = {};

  @Output() readonly chosen = new EventEmitter<SolvanceCalendarCell>();
  @Output() readonly hovered = new EventEmitter<SolvanceCalendarCell | undefined>();

  protected readonly _cellPadding = '7%';

  protected get rows(): SolvanceCalendarCell[][] {
    return inRows(this.cells, this.columns, this._firstRowOffset);
  }

  protected get _cellWidth(): string {
    return `${100 / this.columns}%`;
  }

  protected isSelected({ compareValue }: SolvanceCalendarCell): boolean {
    return compareValue === this.selected.start || compareValue === this.selected.end;
  }

  /** Whether an end of the chosen range is also an end of the range to compare with. */
  protected isComparisonIdentical(cell: SolvanceCalendarCell): boolean {
    return this.isSelected(cell) && [this.comparison.start, this.comparison.end].includes(cell.compareValue);
  }

  protected classes(cell: SolvanceCalendarCell): Record<string, boolean> {
    const value = cell.compareValue;
    const [inRange, inComparison, inPreview] = [this.selected, this.comparison, this.preview].map(range =>
      contains(range, value),
    );
    const states = {
      disabled: !cell.enabled,
      active: value === this.activeValue,
      'range-start': inRange && value === this.selected.start,
      'range-end': inRange && value === this.selected.end,
      'in-range': inRange,
      'comparison-bridge-start': inRange && value === this.comparison.start && value !== this.selected.start,
      'comparison-bridge-end': inRange && value === this.comparison.end && value !== this.selected.end,
      'comparison-start': inComparison && value === this.comparison.start,
      'comparison-end': inComparison && value === this.comparison.end,
      'in-comparison-range': inComparison,
      'preview-start': inPreview && value === this.preview.start,
      'preview-end': inPreview && value === this.preview.end,
      'in-preview': inPreview,
    };
    return Object.fromEntries([
      ...Object.entries(states).map(([state, on]) => [`solvance-calendar-body-${state}`, on]),
      ...cell.cssClasses.map(name => [name, true]),
    ]);
  }
}
