/*
 * Keeps a text input, the date it stands for and the form's value in step. Typing parses the text
 * and tells the form, and leaving the input rewrites a valid date in the display format. A choice
 * from the calendar and a write by the form both go through `show`, which sets date and text
 * together. The concrete directive registers itself as the origin of its datepicker, which reads
 * the selection and hands back the chosen date.
 */
import { ChangeDetectorRef, Directive, ElementRef, Input, type OnChanges, inject } from '@angular/core';
import {
  type ControlValueAccessor,
  NG_VALIDATORS,
  NG_VALUE_ACCESSOR,
  type ValidationErrors,
  type Validator,
} from '@angular/forms';
import { isValid, parseISO, toDate } from 'date-fns';
import { FormBoundDirective } from '~/ui/core';
import { SOLVANCE_DATE_FORMATS, SolvanceDateAdapter } from '../calendar';
import { SOLVANCE_FORM_FIELD } from '../form-field';
import type { DatepickerOrigin, SolvanceDatepickerComponent } from './datepicker.component';

/**
 * Both bounds are inclusive, and a missing one sets no limit.
 */
interface DateLimits {
  readonly min?: Date | null;
  readonly max?: Date | null;
  readonly dateFilter?: (date: Date) => boolean;
}

/** A text input whose value in a form is the date that its text stands for. */
@Directive({
  host: {
    '(input)': 'typed()',
    '(blur)': 'left()',
    '(keydown.alt.arrowdown)': '$event.preventDefault(); openPicker()',
  },
})
export abstract class DateTextDirective extends FormBoundDirective implements ControlValueAccessor, Validator {
  protected readonly element = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  protected readonly adapter = inject(SolvanceDateAdapter);
  private readonly format = inject(SOLVANCE_DATE_FORMATS).display.dateInput;
  private notifyValidator?: () => void;

  date: Date | null = null;

  protected abstract readonly limits: DateLimits;
  protected abstract openPicker(): void;
  /** Called after the text or the date has changed, whether by the member or by the form. */
  protected changed(): void {}

  /** Takes over a date that the member chose. */
  choose(date: Date | null): void {
    // The date and text are set first because the form runs `validate` while it takes the value,
    // and `validate` reads them here.
    this.show(date);
    this.notifyForm(date);
    this.changed();
  }

  protected typed(): void {
    // The text stays as typed; formatting it at each key would change it under the caret.
    this.date = this.adapter.parse(this.element.value);
    this.notifyForm(this.date);
    // Invalid text leaves the value null, as an empty input does: only the validator can tell them apart.
    this.revalidate();
    this.changed();
  }

  protected left(): void {
    // Text without a date stays for the member to correct, and `validate` goes on reporting it.
    if (this.date) this.show(this.date);
    this.notifyTouched();
    this.changed();
  }

  revalidate(): void {
    this.notifyValidator?.();
  }

  private show(date: Date | null): void {
    this.date = date;
    this.element.value = date ? this.adapter.format(date, this.format) : '';
  }

  /**
   * Judges this directive's own date and text, not the control's value, and returns the first
   * failure: unreadable text, then min, max and the filter. With a min of March 5, March 4 gives
   * `solvanceDateMin` and March 5 passes; blank text is no error.
   */
  validate(): ValidationErrors | null {
    const { date, adapter, limits } = this;
    const text = this.element.value.trim();
    if (!date) return text ? { solvanceDateParse: { text } } : null;
    if (limits.min && adapter.compare(date, limits.min) < 0) return { solvanceDateMin: { min: limits.min, actual: date } };
    if (limits.max && adapter.compare(date, limits.max) > 0) return { solvanceDateMax: { max: limits.max, actual: date } };
    return limits.dateFilter && !limits.dateFilter(date) ? { solvanceDateFilter: true } : null;
  }

  /** Also accepts a date as text, as a back end stores it. */
  writeValue(value: Date | string | null): void {
    // A null value skips `toDate` and fails `isValid`, as an unreadable string does; both empty
    // the input. The form is not notified, since the value came from it.
    const date = typeof value === 'string' ? parseISO(value) : value && toDate(value);
    this.show(isValid(date) ? date : null);
    this.changed();
  }

  registerOnValidatorChange(notify: () => void): void {
    this.notifyValidator = notify;
  }
}

/** Binds a text input to its datepicker. */
@Directive({
  selector: 'input[solvanceDatepicker]',
  exportAs: 'solvanceDatepickerInput',
  standalone: false,
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: SolvanceDatepickerInputDirective, multi: true },
    { provide: NG_VALIDATORS, useExisting: SolvanceDatepickerInputDirective, multi: true },
  ],
  host: { '[attr.aria-haspopup]': 'picker ? "dialog" : null', '[attr.data-solvance-calendar]': 'picker?.id' },
})
export class SolvanceDatepickerInputDirective extends DateTextDirective implements DatepickerOrigin, OnChanges {
  private readonly field = inject(SOLVANCE_FORM_FIELD, { optional: true });
  private readonly changes = inject(ChangeDetectorRef);
  protected picker?: SolvanceDatepickerComponent;

  @Input() set solvanceDatepicker(picker: SolvanceDatepickerComponent) {
    this.picker = picker;
    picker.origin.set(this);
  }
  @Input() min?: Date | null;
  @Input() max?: Date | null;
  @Input() dateFilter?: (date: Date) => boolean;

  protected readonly limits = this;

  /**
   * A new limit can change the validity of a date that has itself stayed the same.
   */
  ngOnChanges(): void {
    this.revalidate();
  }

  get frame(): HTMLElement {
    return this.field?.getConnectedOverlayOrigin().nativeElement ?? this.element;
  }

  get disabled(): boolean {
    return this.element.disabled;
  }

  /**
   * The native `disabled` property is the one place where this directive keeps the state; the
   * getter above reads it back.
   */
  override setDisabledState(disabled: boolean): void {
    this.element.disabled = disabled;
    this.changes.markForCheck();
  }

  get selection(): Date | null {
    return this.date;
  }

  /**
   * One date is a complete choice, so the answer is true and the datepicker closes.
   */
  override choose(date: Date): boolean {
    super.choose(date);
    this.changes.markForCheck();
    return true;
  }

  protected openPicker(): void {
    this.picker?.open();
  }
}
