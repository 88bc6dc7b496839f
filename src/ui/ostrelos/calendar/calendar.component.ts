import { Directionality } from '@angular/cdk/bidi';
import {
  afterNextRender,
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  ElementRef,
  EventEmitter,
  inject,
  Injector,
  Input,
  type OnChanges,
  type OnInit,
  Output,
  type SimpleChanges,
} from '@angular/core';
import { type ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import {
  addDays,
  addMonths,
  clamp,
  eachDayOfInterval,
  endOfDay,
  endOfMonth,
  endOfWeek,
  isSameDay,
  isSameMonth,
  isWithinInterval,
  startOfDay,
  startOfMonth,
  startOfWeek,
} from 'date-fns';
import { dateForKey, FormBoundDirective, inRows, type PeriodGrid } from '~/ui/core';
import { earliestDate, isAllowedDate, type KvrDateLimits, latestDate } from './date-limits';

export interface KvrCalendarDay {
  day: number;
  /** The first moment of the day. */
  date: Date;
  disabled: boolean;
  selected: boolean;
}

/** Emitted when the month of the chosen day comes into view again, without a new choice. */
export interface KvrShownDate {
  currentDate: Date;
  isInternal: true;
}

export const englishMonths = [
  ...['January', 'February', 'March', 'April', 'May', 'June'],
  ...['July', 'August', 'September', 'October', 'November', 'December'],
];
const englishDays = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];

function completeOr(defaults: string[], labels?: string[]): string[] {
  return Array.isArray(labels) && labels.length === defaults.length ? labels : defaults;
}

/** A month of days, of which one can be chosen. */
@Component({
  selector: 'ostrel-calendar',
  standalone: false,
  templateUrl: './calendar.component.html',
  styleUrl: './calendar.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: KvrCalendarComponent, multi: true }],
})
export class KvrCalendarComponent extends FormBoundDirective implements ControlValueAccessor, KvrDateLimits, OnInit, OnChanges {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly changes = inject(ChangeDetectorRef);
  private readonly injector = inject(Injector);
  private readonly direction = inject(Directionality);

  private readonly today = new Date();
  /** The day that the keyboard is on (roving `tabindex`). The calendar shows its month. */
  private active = startOfDay(this.today);
  private chosen?: Date;

  @Input() theme = '';
  @Input() readOnly = false;
  @Input() isDateDisabled?: (date: Date) => boolean = () => false;
  @Input({ transform: earliestDate }) min = earliestDate();
  @Input({ transform: latestDate }) max = latestDate();
  @Input({ transform: (labels?: string[]) => completeOr(englishMonths, labels) }) monthsLabels = englishMonths;
  @Input({ transform: (labels?: string[]) => completeOr(englishDays, labels) }) dayLabels = englishDays;
  /** Deprecated: translations by the English labels, such as `calendar_SUN` and `calendar_JAN`. */
  @Input() labels?: Record<string, string>;
  /** The year and month to show while no date is chosen. */
  @Input() selectedYear?: number | string;
  @Input() selectedMonth?: string;
  /** Has no effect: the chosen date is the value of the form control. */
  @Input() selectedDate?: unknown;

  /** Emits a `Date` when the member chooses a day, and a `KvrShownDate` when the chosen day only comes into view. */
  @Output() readonly onDateSelection = new EventEmitter<Date | KvrShownDate>();

  ngOnChanges({ min, max, selectedYear, selectedMonth }: SimpleChanges): void {
    if (this.max.getFullYear() < this.min.getFullYear()) console.error('Min date is after max date.');
    if ((selectedYear || selectedMonth) && !this.chosen) this.showStart();
    else if (min || max) this.show(this.active);
  }

  ngOnInit(): void {
    if (!this.labels) return;
    console.log('labels are currently deprecated, it will be removed in a future release');
    this.dayLabels = this.translate(this.dayLabels, day => day);
    this.monthsLabels = this.translate(this.monthsLabels, month => month.slice(0, 3));
  }

  get years(): number[] {
    const first = this.min.getFullYear();
    return Array.from({ length: this.max.getFullYear() - first + 1 }, (_, index) => first + index);
  }

  /** The months of the shown year that have days to choose from; January is 0. */
  get months(): number[] {
    const { min, max, currentYear } = this;
    const first = currentYear === min.getFullYear() ? min.getMonth() : 0;
    const last = currentYear === max.getFullYear() ? max.getMonth() : 11;
    return Array.from({ length: last - first + 1 }, (_, index) => first + index);
  }

  get currentYear(): number {
    return this.active.getFullYear();
  }

  get currentMonth(): number {
    return this.active.getMonth();
  }

  get isFirstMonth(): boolean {
    return isSameMonth(this.active, this.min);
  }

  get isLastMonth(): boolean {
    return isSameMonth(this.active, this.max);
  }

  /** The shown month, with empty places before its first and after its last day. */
  get weeks(): (KvrCalendarDay | undefined)[][] {
    const [first, last] = [startOfMonth(this.active), endOfMonth(this.active)];
    const slots = eachDayOfInterval({ start: startOfWeek(first), end: endOfWeek(last) });
    return inRows(
      slots.map(date => (isSameMonth(date, first) ? this.dayAt(date) : undefined)),
      7,
      0,
    );
  }

  incrementMonth(months: number): void {
    this.show(addMonths(this.active, months));
  }

  updateCurrentYear(year: number): void {
    this.incrementMonth(12 * (year - this.currentYear));
  }

  updateCurrentMonth(month: number): void {
    this.incrementMonth(month - this.currentMonth);
  }

  chooseDate({ date, disabled }: KvrCalendarDay, isInternal = false): void {
    if (disabled || this.readOnly) return;
    this.chosen = date;
    if (!isInternal) this.active = date;
    this.notifyForm(date);
    this.onDateSelection.emit(isInternal ? { currentDate: date, isInternal } : date);
  }

  writeValue(date: Date | null | undefined): void {
    const { min, max, chosen } = this;
    if (!date || !isWithinInterval(date, { start: startOfDay(min), end: endOfDay(max) })) {
      this.chosen = undefined;
      if (date) this.show(this.today);
      else this.showStart();
    } else if (!chosen || !isSameDay(date, chosen)) {
      this.chosen = date;
      this.show(date);
    }
    this.changes.markForCheck();
  }

  protected isToday({ date }: KvrCalendarDay): boolean {
    return isSameDay(date, this.today);
  }

  protected isActive({ date }: KvrCalendarDay): boolean {
    return isSameDay(date, this.active);
  }

  protected pressed(event: KeyboardEvent): void {
    const { active } = this;
    const [first, last] = [startOfMonth(active), endOfMonth(active)];
    const month: PeriodGrid = { columns: 7, first, last, add: addDays, addMonths, page: [1, 12] };
    const target = dateForKey(event, active, month, this.direction.value);
    if (!target) return;
    event.preventDefault();
    if (isSameMonth(target, active)) this.active = this.withinLimits(target);
    else this.show(target);
    // The day's button exists only once its month is rendered.
    const focus = () => this.element.querySelector<HTMLElement>('.kvr-c-calendar__day[tabindex="0"]')?.focus();
    afterNextRender(focus, { injector: this.injector });
  }

  private dayAt(date: Date): KvrCalendarDay {
    const selected = !!this.chosen && isSameDay(date, this.chosen);
    return { day: date.getDate(), date, disabled: !isAllowedDate(date, this), selected };
  }

  private showStart(): void {
    const { selectedYear, selectedMonth, today } = this;
    if (!selectedYear && !selectedMonth) return this.show(today);
    // Callers may use the English name of the month even where the labels are translated.
    const month = [this.monthsLabels, englishMonths].map(labels => labels.indexOf(selectedMonth ?? ''));
    this.show(new Date(Number(selectedYear || today.getFullYear()), Math.max(...month, 0)));
  }

  /** Shows the month of a date. If the chosen day lies in that month, `onDateSelection` emits it again. */
  private show(date: Date): void {
    this.active = this.withinLimits(date);
    if (this.chosen && isSameMonth(this.chosen, this.active)) this.chooseDate(this.dayAt(startOfDay(this.chosen)), true);
  }

  private withinLimits(date: Date): Date {
    return startOfDay(clamp(date, { start: this.min, end: this.max }));
  }

  private translate(labels: string[], nameOf: (label: string) => string): string[] {
    const texts = labels.map(label => this.labels?.[`calendar_${nameOf(label).toUpperCase()}`]);
    return texts.every(text => text !== undefined) ? texts : labels;
  }
}
