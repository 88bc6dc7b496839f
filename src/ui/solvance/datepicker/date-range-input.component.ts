/*
 * Joins two date inputs into one control with a single popup. Each end parses, formats and reports
 * its own date; the component stores no dates but puts its `value` together from the ends. They
 * find it by an injected token, take their limits from it and call its `changed`, which
 * revalidates the end date when the start has moved. The popup hands its dates to `choose`, which
 * fills the start first and then the end.
 */
import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  Directive,
  ElementRef,
  InjectionToken,
  Input,
  type OnChanges,
  ViewEncapsulation,
  contentChild,
  inject,
} from '@angular/core';
import {
  type AbstractControlDirective,
  ControlContainer,
  NG_VALIDATORS,
  NG_VALUE_ACCESSOR,
  type ValidationErrors,
} from '@angular/forms';
import { ControlStateDirective, SolvanceControlDirective } from '~/ui/core';
import { SolvanceDateRange } from '../calendar';
import { SOLVANCE_FORM_FIELD } from '../form-field';
import { nextSolvanceId } from '../styling';
import { DateTextDirective } from './date-input.directive';
import type { DatepickerOrigin, SolvanceDateRangePickerComponent } from './datepicker.component';

export const SOLVANCE_DATE_RANGE_INPUT_PARENT = new InjectionToken<SolvanceDateRangeInputComponent>(
  'SOLVANCE_DATE_RANGE_INPUT_PARENT',
);

/**
 * What both ends share. An end is disabled by itself or with the whole range, while its limits,
 * read-only and required state come from the parent.
 */
@Directive({
  host: {
    class: 'solvance-date-range-input__inner',
    '[attr.disabled]': 'isDisabled || parent.disabled ? "" : null',
    '[attr.readonly]': 'parent.readonly || null',
    '[attr.aria-required]': 'parent.required',
  },
})
abstract class RangeEndDirective extends DateTextDirective {
  protected readonly parent = inject(SOLVANCE_DATE_RANGE_INPUT_PARENT);
  /**
   * Needs `parent` to be initialised first, so the order of these two fields matters.
   */
  protected readonly limits = this.parent;

  /** What the input shows: its text, or else its placeholder. */
  get text(): string {
    return this.element.value || this.element.placeholder;
  }

  focus(): void {
    this.element.focus();
  }

  protected openPicker(): void {
    this.parent.rangePicker?.open();
  }

  protected override changed(): void {
    this.parent.changed(this);
  }
}

/** The first date of a range. */
@Directive({
  selector: 'input[solvanceStartDate]',
  standalone: false,
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: SolvanceStartDateDirective, multi: true },
    { provide: NG_VALIDATORS, useExisting: SolvanceStartDateDirective, multi: true },
  ],
})
export class SolvanceStartDateDirective extends RangeEndDirective {}

/** The last date of a range. */
@Directive({
  selector: 'input[solvanceEndDate]',
  standalone: false,
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: SolvanceEndDateDirective, multi: true },
    { provide: NG_VALIDATORS, useExisting: SolvanceEndDateDirective, multi: true },
  ],
})
export class SolvanceEndDateDirective extends RangeEndDirective {
  /**
   * The order of the dates is checked before anything else. A start of March 12 and an end of
   * March 10 give `solvanceDateRange`; equal dates go on to the parse, min, max and filter checks,
   * and so does a range that lacks one date.
   */
  override validate(): ValidationErrors | null {
    const { start } = this.parent.value;
    const reversed = start && this.date && this.adapter.compare(start, this.date) > 0;
    return reversed ? { solvanceDateRange: { start, end: this.date } } : super.validate();
  }
}

/** Two date inputs in one field. */
@Component({
  selector: 'solvance-date-range-input',
  exportAs: 'solvanceDateRangeInput',
  standalone: false,
  templateUrl: './date-range-input.component.html',
  styleUrl: './date-range-input.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [
    { provide: SolvanceControlDirective, useExisting: SolvanceDateRangeInputComponent },
    { provide: SOLVANCE_DATE_RANGE_INPUT_PARENT, useExisting: SolvanceDateRangeInputComponent },
  ],
  host: {
    role: 'group',
    class: 'solvance-date-range-input',
    '[attr.id]': 'null',
    '[attr.aria-labelledby]': 'field?.labelId',
    '[attr.data-solvance-calendar]': 'rangePicker?.id',
    '[class.solvance-date-range-input--hide-placeholders]': 'disabled || readonly',
    '[class.solvance-date-range-input--required]': 'required',
  },
})
export class SolvanceDateRangeInputComponent
  extends ControlStateDirective
  implements SolvanceControlDirective<SolvanceDateRange>, DatepickerOrigin, OnChanges
{
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly changes = inject(ChangeDetectorRef);
  protected readonly field = inject(SOLVANCE_FORM_FIELD, { optional: true });
  /**
   * Undefined until the content has been found, hence the `?.` at each use.
   */
  private readonly start = contentChild(SolvanceStartDateDirective);
  private readonly end = contentChild(SolvanceEndDateDirective);

  /** The state of both dates together, when they form a group. */
  override readonly ngControl: AbstractControlDirective | null = inject(ControlContainer, { optional: true, self: true });
  readonly controlType = 'solvance-date-range-input';

  @Input() id: string = nextSolvanceId('solvance-date-range-input');
  @Input() separator = '–';
  @Input() comparisonStart?: Date | null;
  @Input() comparisonEnd?: Date | null;
  @Input() min?: Date | null;
  @Input() max?: Date | null;
  @Input() dateFilter?: (date: Date) => boolean;

  private picker?: SolvanceDateRangePickerComponent;
  @Input()
  get rangePicker(): SolvanceDateRangePickerComponent | undefined {
    return this.picker;
  }
  set rangePicker(picker: SolvanceDateRangePickerComponent | undefined) {
    this.picker = picker;
    picker?.origin.set(this);
  }

  /**
   * Builds a new range at each read, straight from the ends; an end that is not there counts as
   * null.
   */
  get value(): SolvanceDateRange {
    return new SolvanceDateRange(this.start()?.date ?? null, this.end()?.date ?? null);
  }
  /**
   * Goes through `choose` of each end, so that both notify their form controls. The start goes
   * first: when the form validates the end, it compares it with the new start.
   */
  set value({ start, end }: SolvanceDateRange) {
    this.start()?.choose(start);
    this.end()?.choose(end);
  }

  get selection(): SolvanceDateRange {
    return this.value;
  }

  get empty(): boolean {
    return !this.value.start && !this.value.end;
  }

  get frame(): HTMLElement {
    return this.field?.getConnectedOverlayOrigin().nativeElement ?? this.element;
  }

  protected get mirrorText(): string {
    return this.start()?.text ?? '';
  }

  /**
   * The limits are inputs of this component, so the ends do not notice a change by themselves.
   */
  ngOnChanges(): void {
    this.start()?.revalidate();
    this.end()?.revalidate();
  }

  /** One of the two inputs has changed: the mirror follows, and the end must still come after the start. */
  changed(input: unknown): void {
    // Only the end's validity depends on the other input, so a change of the end needs no
    // counterpart.
    if (input === this.start()) this.end()?.revalidate();
    this.stateChanges.next();
    this.changes.markForCheck();
  }

  /**
   * Picking March 12 and then March 18 gives March 12 alone and false, then the full range and
   * true, which closes the popup. A date before the start, or a pick when the range is already
   * complete, starts over with that date and no end. A date equal to the start completes the
   * range.
   */
  choose(date: Date): boolean {
    const { start, end } = this.value;
    const completes = !!start && !end && date >= start;
    this.value = completes ? new SolvanceDateRange(start, date) : new SolvanceDateRange(date, null);
    return completes;
  }

  focus(): void {
    this.start()?.focus();
  }

  onContainerClick(event: MouseEvent): void {
    // A click inside the range keeps its own target, so one on the end date does not jump to the
    // start; only the frame around it passes the focus on.
    if (!this.focused && !this.element.contains(event.target as Node)) this.focus();
  }
}
