import {
  type AfterViewChecked,
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  ElementRef,
  EventEmitter,
  Input,
  type OnChanges,
  type OnInit,
  Output,
  type SimpleChanges,
  type Type,
  ViewEncapsulation,
  inject,
} from '@angular/core';
import { startOfMonth, startOfYear } from 'date-fns';
import { type SolvanceCalendarSelection, SolvanceDateRange, startOfYearPage, yearsPerPage } from './calendar-views.component';
import { SOLVANCE_DATE_FORMATS, SolvanceDateAdapter, SolvanceDatepickerIntl } from './date-adapter';

export type SolvanceCalendarView = 'month' | 'year' | 'multi-year';

/** The period that each view shows: where it begins and how many months it lasts. */
const periods: Record<SolvanceCalendarView, { startOf(date: Date): Date; months: number }> = {
  month: { startOf: startOfMonth, months: 1 },
  year: { startOf: startOfYear, months: 12 },
  'multi-year': { startOf: startOfYearPage, months: yearsPerPage * 12 },
};

/** A month to choose a day from, with the ways to other months and years. */
@Component({
  selector: 'solvance-calendar',
  standalone: false,
  templateUrl: './calendar.component.html',
  styleUrl: './calendar.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'solvance-calendar' },
})
export class SolvanceCalendarComponent implements OnInit, OnChanges, AfterViewChecked {
  private readonly adapter = inject(SolvanceDateAdapter);
  private readonly formats = inject(SOLVANCE_DATE_FORMATS).display;
  private readonly changes = inject(ChangeDetectorRef);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private active = this.adapter.today();
  private focusActive = false;

  currentView: SolvanceCalendarView = 'month';

  @Input() startView: SolvanceCalendarView = 'month';
  @Input() startAt?: Date | null;
  @Input() selected: SolvanceCalendarSelection;
  @Input() minDate?: Date | null;
  @Input() maxDate?: Date | null;
  @Input() dateFilter?: (date: Date) => boolean;
  @Input() comparisonStart?: Date | null;
  @Input() comparisonEnd?: Date | null;
  /** Neither this input nor the next has an effect: the header and the days always have the design system's look. */
  @Input() headerComponent?: Type<unknown>;
  @Input() dateClass?: (date: Date) => string | string[];

  @Output() readonly selectedChange = new EventEmitter<Date>();
  @Output() readonly yearSelected = new EventEmitter<Date>();
  @Output() readonly monthSelected = new EventEmitter<Date>();
  @Output() readonly viewChanged = new EventEmitter<SolvanceCalendarView>();
  @Output() readonly _userSelection = new EventEmitter<Date>();

  /** The date that the keyboard is on. */
  get activeDate(): Date {
    return this.active;
  }
  set activeDate(date: Date) {
    const { adapter, minDate, maxDate } = this;
    this.active =
      minDate && adapter.compare(date, minDate) < 0 ? minDate : maxDate && adapter.compare(date, maxDate) > 0 ? maxDate : date;
    this.changes.markForCheck();
  }

  ngOnInit(): void {
    const { selected } = this;
    this.currentView = this.startView;
    this.activeDate = this.startAt ?? (selected instanceof SolvanceDateRange ? selected.start : selected) ?? this.active;
  }

  ngOnChanges({ startAt }: SimpleChanges): void {
    if (startAt && !startAt.firstChange && this.startAt) this.activeDate = this.startAt;
  }

  /** Moves the focus here, since the cell that the keyboard has moved to exists only after rendering. */
  ngAfterViewChecked(): void {
    if (!this.focusActive) return;
    this.focusActive = false;
    this.element.querySelector<HTMLElement>('.solvance-calendar-body-cell[tabindex="0"]')?.focus();
  }

  protected moveTo(date: Date): void {
    this.activeDate = date;
    this.focusActive = true;
  }

  protected choose(date: Date): void {
    this.moveTo(date);
    const { selected } = this;
    if (!(selected instanceof Date) || this.adapter.compare(date, selected)) this.selectedChange.emit(date);
  }

  protected goTo(view: SolvanceCalendarView, date: Date): void {
    this.moveTo(date);
    this.show(view);
  }

  /** Switches from the days to the years, or back. */
  switchView(): void {
    this.show(this.currentView === 'month' ? 'multi-year' : 'month');
  }

  private show(view: SolvanceCalendarView): void {
    this.currentView = view;
    this.viewChanged.emit(view);
  }

  get periodLabel(): string {
    const start = periods[this.currentView].startOf(this.active);
    if (this.currentView === 'month') return this.adapter.format(start, this.formats.monthYearLabel);
    const year = start.getFullYear();
    return this.currentView === 'year' ? `${year}` : `${year} – ${year + yearsPerPage - 1}`;
  }

  /** Whether the period before (-1) or after (1) has dates to choose. */
  canTurn(direction: -1 | 1): boolean {
    const { startOf, months } = periods[this.currentView];
    const start = startOf(this.active);
    return direction < 0
      ? !this.minDate || this.adapter.compare(this.minDate, start) < 0
      : !this.maxDate || this.adapter.compare(this.maxDate, this.adapter.addMonths(start, months)) >= 0;
  }

  turn(direction: -1 | 1): void {
    this.activeDate = this.adapter.addMonths(this.active, direction * periods[this.currentView].months);
  }
}

/** The calendar's period, which leads to other years, and the ways to the periods before and after. */
@Component({
  selector: 'solvance-calendar-header',
  standalone: false,
  templateUrl: './calendar-header.component.html',
  encapsulation: ViewEncapsulation.None,
  // Not `OnPush`: the header shows the state of its calendar, whose changes reach no input.
  changeDetection: ChangeDetectionStrategy.Default,
})
export class SolvanceCalendarHeaderComponent {
  protected readonly calendar = inject(SolvanceCalendarComponent);
  protected readonly intl = inject(SolvanceDatepickerIntl);
}
