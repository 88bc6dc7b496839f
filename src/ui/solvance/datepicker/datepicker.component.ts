import {
  ChangeDetectionStrategy,
  Component,
  EventEmitter,
  Input,
  Output,
  ViewEncapsulation,
  booleanAttribute,
  inject,
  signal,
} from '@angular/core';
import { type SolvanceCalendarSelection, type SolvanceCalendarView, SolvanceDatepickerIntl } from '../calendar';
import { nextSolvanceId } from '../styling';

/** The input that a datepicker opens for: it names the dates to choose from and takes the choice. */
export interface DatepickerOrigin {
  /** The element beside which the popup opens. */
  readonly frame: HTMLElement;
  readonly disabled: boolean;
  readonly selection: SolvanceCalendarSelection;
  readonly min?: Date | null;
  readonly max?: Date | null;
  readonly dateFilter?: (date: Date) => boolean;
  readonly comparisonStart?: Date | null;
  readonly comparisonEnd?: Date | null;
  /** Takes a date, and tells whether the choice is complete. */
  choose(date: Date): boolean;
}

/** What the popup shows: a calendar that keeps the focus until the popup closes. */
@Component({
  selector: 'solvance-datepicker-content',
  standalone: false,
  template: `
    <solvance-calendar
      cdkTrapFocus
      cdkTrapFocusAutoCapture
      [startView]="startView"
      [startAt]="startAt"
      [selected]="origin.selection"
      [minDate]="origin.min"
      [maxDate]="origin.max"
      [dateFilter]="origin.dateFilter"
      [comparisonStart]="origin.comparisonStart"
      [comparisonEnd]="origin.comparisonEnd"
      (_userSelection)="chosen.emit($event)"
    />
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.Default,
  host: {
    class: 'solvance-datepicker-content',
    role: 'dialog',
    'aria-modal': 'true',
    '[attr.aria-label]': 'intl.calendarLabel',
  },
})
export class SolvanceDatepickerContentComponent {
  protected readonly intl = inject(SolvanceDatepickerIntl);

  @Input({ required: true }) origin!: DatepickerOrigin;
  @Input() startView: SolvanceCalendarView = 'month';
  @Input() startAt?: Date | null;
  @Output() readonly chosen = new EventEmitter<Date>();
}

/** A calendar in a popup below its date input. */
@Component({
  selector: 'solvance-datepicker',
  exportAs: 'solvanceDatepicker',
  standalone: false,
  templateUrl: './datepicker.component.html',
  styleUrl: './datepicker.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceDatepickerComponent {
  private readonly isOpen = signal(false);
  /** The date input that the datepicker belongs to. It registers itself here. */
  readonly origin = signal<DatepickerOrigin | undefined>(undefined);

  @Input() id: string = nextSolvanceId('solvance-datepicker');
  @Input() startView: SolvanceCalendarView = 'month';
  @Input() startAt?: Date | null;
  @Input({ transform: booleanAttribute }) disabled = false;
  @Output() readonly opened = new EventEmitter<void>();
  @Output() readonly closed = new EventEmitter<void>();

  get panelOpen(): boolean {
    return this.isOpen();
  }

  open(): void {
    const origin = this.origin();
    if (this.panelOpen || this.disabled || !origin || origin.disabled) return;
    this.isOpen.set(true);
    this.opened.emit();
  }

  close(): void {
    if (!this.panelOpen) return;
    this.isOpen.set(false);
    this.closed.emit();
  }

  protected choose(date: Date): void {
    const origin = this.origin()!;
    // The form may have disabled the input while its calendar was open.
    if (origin.disabled || origin.choose(date)) this.close();
  }

  protected pressed(event: KeyboardEvent): void {
    if (event.key !== 'Escape') return;
    // Only the popup closes, not the dialog around the field.
    event.preventDefault();
    event.stopPropagation();
    this.close();
  }
}

/** A datepicker for the two dates of a range. */
@Component({
  selector: 'solvance-date-range-picker',
  exportAs: 'solvanceDateRangePicker',
  standalone: false,
  templateUrl: './datepicker.component.html',
  styleUrl: './datepicker.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceDateRangePickerComponent extends SolvanceDatepickerComponent {}
