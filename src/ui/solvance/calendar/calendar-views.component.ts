import {
  ChangeDetectionStrategy,
  Component,
  Directive,
  EventEmitter,
  Input,
  Output,
  ViewEncapsulation,
  inject,
} from '@angular/core';
import { Directionality } from '@angular/cdk/bidi';
import { endOfMonth, endOfYear, getDaysInMonth, startOfDay, startOfMonth, startOfYear } from 'date-fns';
import { dateForKey, type PeriodGrid } from '~/ui/core';
import { type CellRange, SolvanceCalendarCell } from './calendar-body.component';
import { SOLVANCE_DATE_FORMATS, SolvanceDateAdapter } from './date-adapter';

/** Two dates; the second is missing while the member is choosing. */
export class SolvanceDateRange {
  constructor(
    readonly start: Date | null,
    readonly end: Date | null,
  ) {}
}

export type SolvanceCalendarSelection = Date | SolvanceDateRange | null | undefined;

/** Years that the multi-year view shows at a time. */
export const yearsPerPage = 24;

/** What the three views share: one grid of periods, its keys and its choice. */
@Directive()
abstract class CalendarViewDirective implements PeriodGrid {
  protected readonly adapter = inject(SolvanceDateAdapter);
  protected readonly formats = inject(SOLVANCE_DATE_FORMATS).display;
  private readonly direction = inject(Directionality);

  @Input({ required: true }) activeDate!: Date;
  @Input() selected: SolvanceCalendarSelection;
  @Input() dateFilter?: (date: Date) => boolean;
  @Input() minDate?: Date | null;
  @Input() maxDate?: Date | null;
  @Output() readonly activeDateChange = new EventEmitter<Date>();
  @Output() readonly selectedChange = new EventEmitter<Date>();

  protected readonly weekdays: { long: string; narrow: string }[] = [];
  readonly columns: number = 4;

  protected abstract readonly cells: SolvanceCalendarCell[];
  abstract readonly page: [number, number];
  /** The first moment of the period that a date lies in. */
  protected abstract startOf(date: Date): Date;
  abstract add(date: Date, periods: number): Date;

  get first(): Date {
    return this.cells[0].date;
  }

  get last(): Date {
    return this.cells[this.cells.length - 1].date;
  }

  addMonths(date: Date, months: number): Date {
    return this.adapter.addMonths(date, months);
  }

  /** Empty columns before the first cell. */
  protected offset(): number {
    return 0;
  }

  protected get comparison(): CellRange {
    return {};
  }

  protected get preview(): CellRange {
    return {};
  }

  protected get todayValue(): number {
    return this.valueOf(this.adapter.today());
  }

  protected get activeValue(): number {
    return this.valueOf(this.activeDate);
  }

  protected get selectedCells(): CellRange {
    const { selected } = this;
    return selected instanceof SolvanceDateRange ? this.range(selected.start, selected.end) : this.range(selected, selected);
  }

  protected range(start?: Date | null, end?: Date | null): CellRange {
    return { start: start ? this.valueOf(start) : undefined, end: end ? this.valueOf(end) : undefined };
  }

  protected valueOf(date: Date): number {
    return this.startOf(date).getTime();
  }

  protected cell(first: Date, last: Date, text: string, label: Intl.DateTimeFormatOptions): SolvanceCalendarCell {
    return new SolvanceCalendarCell(
      first,
      first.getTime(),
      text,
      this.adapter.format(first, label),
      this.hasEnabledDay(first, last),
    );
  }

  private hasEnabledDay(first: Date, last: Date): boolean {
    const { adapter, minDate, maxDate, dateFilter } = this;
    let day = minDate && adapter.compare(first, minDate) < 0 ? minDate : first;
    const end = maxDate && adapter.compare(last, maxDate) > 0 ? maxDate : last;
    if (!dateFilter) return adapter.compare(day, end) <= 0;
    for (; adapter.compare(day, end) <= 0; day = adapter.addDays(day, 1)) if (dateFilter(day)) return true;
    return false;
  }

  protected choose(cell: SolvanceCalendarCell | undefined): void {
    if (cell?.enabled) this.selectedChange.emit(cell.date);
  }

  protected hover(_cell?: SolvanceCalendarCell): void {}

  protected pressed(event: KeyboardEvent): void {
    if (event.key === 'Enter' || event.key === ' ') {
      event.preventDefault();
      this.choose(this.cells.find(cell => cell.compareValue === this.activeValue));
      return;
    }
    const target = dateForKey(event, this.activeDate, this, this.direction.value);
    if (!target) return;
    event.preventDefault();
    this.activeDateChange.emit(target);
  }
}

/** The days of a month. */
@Component({
  selector: 'solvance-calendar-month',
  standalone: false,
  templateUrl: './calendar-views.component.html',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceCalendarMonthComponent extends CalendarViewDirective {
  @Input() comparisonStart?: Date | null;
  @Input() comparisonEnd?: Date | null;
  /** Emits each date that the member chooses, even the one that was chosen before. */
  @Output() readonly _userSelection = new EventEmitter<Date>();

  private hovered?: Date;

  override readonly columns = 7;
  readonly page: [number, number] = [1, 12];
  private readonly firstWeekday = this.adapter.firstDayOfWeek();
  protected override readonly weekdays = this.weekdayColumns();

  private weekdayColumns(): { long: string; narrow: string }[] {
    const [long, narrow] = [this.adapter.weekdayNames('long'), this.adapter.weekdayNames('narrow')];
    return long.map((_, column) => {
      const day = (column + this.firstWeekday) % 7;
      return { long: long[day], narrow: narrow[day] };
    });
  }

  protected override offset(): number {
    return (startOfMonth(this.activeDate).getDay() - this.firstWeekday + 7) % 7;
  }

  protected override get comparison(): CellRange {
    return this.range(this.comparisonStart, this.comparisonEnd);
  }

  protected override get preview(): CellRange {
    const { selected, hovered } = this;
    if (!hovered || !(selected instanceof SolvanceDateRange) || !selected.start || selected.end) return {};
    return this.range(selected.start, hovered);
  }

  protected get cells(): SolvanceCalendarCell[] {
    const first = startOfMonth(this.activeDate);
    return Array.from({ length: getDaysInMonth(first) }, (_, index) => {
      // Where daylight saving time skips midnight on the first, the month begins at one o'clock.
      const day = startOfDay(this.adapter.addDays(first, index));
      return this.cell(day, day, `${index + 1}`, this.formats.dateA11yLabel);
    });
  }

  protected startOf(date: Date): Date {
    return startOfDay(date);
  }

  add(date: Date, days: number): Date {
    return this.adapter.addDays(date, days);
  }

  protected override hover(cell?: SolvanceCalendarCell): void {
    this.hovered = cell?.date;
  }

  protected override choose(cell: SolvanceCalendarCell | undefined): void {
    if (cell?.enabled) this._userSelection.emit(cell.date);
    super.choose(cell);
  }
}

/** The months of a year. */
@Component({
  selector: 'solvance-calendar-year',
  standalone: false,
  templateUrl: './calendar-views.component.html',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceCalendarYearComponent extends CalendarViewDirective {
  @Output() readonly monthSelected = new EventEmitter<Date>();

  readonly page: [number, number] = [12, 120];

  protected get cells(): SolvanceCalendarCell[] {
    const january = startOfYear(this.activeDate);
    return Array.from({ length: 12 }, (_, index) => {
      const month = this.adapter.addMonths(january, index);
      const name = this.adapter.format(month, { month: 'short' });
      return this.cell(month, endOfMonth(month), name, this.formats.monthYearA11yLabel);
    });
  }

  protected startOf(date: Date): Date {
    return startOfMonth(date);
  }

  add(date: Date, months: number): Date {
    return this.adapter.addMonths(date, months);
  }

  protected override choose(cell: SolvanceCalendarCell | undefined): void {
    if (cell?.enabled) this.monthSelected.emit(cell.date);
    super.choose(cell);
  }
}

/** A page of years. */
@Component({
  selector: 'solvance-calendar-multi-year',
  standalone: false,
  templateUrl: './calendar-views.component.html',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceCalendarMultiYearComponent extends CalendarViewDirective {
  @Output() readonly yearSelected = new EventEmitter<Date>();

  readonly page: [number, number] = [yearsPerPage * 12, yearsPerPage * 120];

  protected get cells(): SolvanceCalendarCell[] {
    const first = startOfYearPage(this.activeDate);
    return Array.from({ length: yearsPerPage }, (_, index) => {
      const year = this.adapter.addMonths(first, index * 12);
      return this.cell(year, endOfYear(year), `${year.getFullYear()}`, { year: 'numeric' });
    });
  }

  protected startOf(date: Date): Date {
    return startOfYear(date);
  }

  add(date: Date, years: number): Date {
    return this.adapter.addMonths(date, years * 12);
  }

  protected override choose(cell: SolvanceCalendarCell | undefined): void {
    if (cell?.enabled) this.yearSelected.emit(cell.date);
    super.choose(cell);
  }
}

export function startOfYearPage(date: Date): Date {
  const year = date.getFullYear();
  return new Date(year - (year % yearsPerPage), 0, 1);
}
