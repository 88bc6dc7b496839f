import {
  afterNextRender,
  booleanAttribute,
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  EventEmitter,
  inject,
  Injector,
  Input,
  type OnChanges,
  type OnDestroy,
  type OnInit,
  Output,
  type SimpleChanges,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { FormControl } from '@angular/forms';
import { isExists } from 'date-fns';
import dayjs from 'dayjs';
import { mapKeys } from 'es-toolkit';
import type { Subscription } from 'rxjs';
import { isAbovePage, keepInWindow, placesOf, SolvanceControlDirective, ValueControlDirective } from '~/ui/core';
import { earliestDate, englishMonths, type KvrDateLimits, type KvrShownDate, latestDate } from '../calendar';
import { KvrClickService, KvrConfigService, KvrWindowScrollService } from '../foundation';
import { KvrModalComponent } from '../modal';
import { type CalendarPlace, type CalendarPlacement, placeCalendar } from './place-calendar';
import { createDateObjFromUserInput, readTypedDate, validateTypedText } from './typed-dates';
import { convertFromUTC, convertToUTC } from './wall-clock';

type DateValue = Date | string | null | undefined;

/** A text without a time means that day in the local time zone. */
function toDate(value: DateValue): Date | undefined {
  const date = dayjs(value || null);
  // Without this check, dayjs would read the 30th of February as a day in March.
  const [, year, month = 1, day = 1] = /^(\d{4})[-/]?(\d\d?)?[-/]?(\d\d?)?/.exec(typeof value === 'string' ? value : '') ?? [];
  return date.isValid() && (!year || isExists(Number(year), Number(month) - 1, Number(day))) ? date.toDate() : undefined;
}

let count = 0;

/**
 * A field for a date, which opens a calendar beside itself or in a dialog. Its value in a form is a text such as
 * `2024-03-05T00:00:00.000Z`: the day on the member's calendar, in whatever time zone they are.
 */
@Component({
  selector: 'ostrel-datepicker',
  standalone: false,
  templateUrl: './datepicker.component.html',
  styleUrl: './datepicker.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: SolvanceControlDirective, useExisting: KvrDatepickerComponent }],
  inputs: ['isDisabled'],
})
export class KvrDatepickerComponent
  extends ValueControlDirective
  implements SolvanceControlDirective, CalendarPlacement, OnInit, OnChanges, OnDestroy
{
  private readonly injector = inject(Injector);
  private readonly config = inject(KvrConfigService);
  private readonly scrolls = inject(KvrWindowScrollService).scrollObservable$;
  private readonly clicks = inject(KvrClickService).clickObservable$.subscribe(event => this.hideCalendar(event));

  private readonly root = viewChild.required<ElementRef<HTMLElement>>('root');
  private readonly opener = viewChild.required<ElementRef<HTMLElement>>('opener');
  private readonly panel = viewChild<ElementRef<HTMLElement>>('panel');
  private readonly dialog = viewChild(KvrModalComponent);

  readonly id = `datepicker${count++}`;

  currentDate: Date | null = null;
  showCalendar = false;
  /** The error message for the typed text. */
  invalidErrorMsg = '';
  /** The month and year that the calendar shows while there is no date. */
  protected _selectedMonth?: string;
  protected _selectedYear?: number;
  protected place?: CalendarPlace;
  /** The day picked in the open dialog, which counts once the member accepts it. */
  protected placeholderDate: Date | null = null;
  private isDialogOpen = false;

  private earliest = earliestDate();
  private latest = latestDate();
  private firstValue: DateValue;
  private isStarted = false;
  private typing?: Subscription;
  private scrolling?: Subscription;

  /** How the date is shown and typed, with a "-", " ", "/" or "." between its parts. */
  @Input() dateFormat = 'M/D/YYYY';
  @Input() override placeholder = 'MM/DD/YYYY';
  @Input() dateLabel = 'Date';
  @Input() helperText = '';
  @Input() theme = '';

  /** The member can also type the date. */
  @Input() keyIn = false;
  @Input() isInputForm = false;
  @Input() showPrepopulate = true;
  /** The values that a form writes are in `dateFormat`. */
  @Input() initiallyFormatted = false;
  @Input() errorMessageOnKeyIn = false;
  @Input() invalidDateMsg = 'Invalid Date';
  @Input() precedeMinDateMsg = 'Precedes Min Date';
  @Input() exceedMaxDateMsg = 'Exceeds Max Date';
  /** The form control of the typed text. */
  @Input() userInput?: FormControl<string | null>;

  @Input() min: DateValue = this.earliest;
  @Input() max: DateValue = this.latest;
  @Input() isDateDisabled?: (date: Date) => boolean = () => false;
  @Input() labels?: Record<string, string>;

  @Input() isModal = false;
  @Input() modalContinueText = 'Continue';
  @Input() modalCancelText = 'Cancel';
  @Input() closeOnSelect = false;

  @Input() autoWidth = false;
  @Input() reverseDirection = false;
  @Input() openLeft = false;
  @Input() openRight = false;
  @Input() openBottom = false;
  @Input() headerOffset = 0;
  @Input() footerOffset = 0;
  /** The open calendar stays in the window while the page scrolls down. */
  @Input() autoScrollPosition = false;

  @Input() leftCalendarIcon = false;
  @Input() calendarIconTheme = '';
  @Input() calendarIconMarginLeft = 0;
  @Input() calendarIconMarginRight = 0;
  @Input() calendarTriangleDark = false;

  @Input() isReadOnly = false;

  @Input({ transform: booleanAttribute })
  override get disabled(): boolean {
    return this.isDisabled;
  }
  override set disabled(disabled: boolean) {
    this.isDisabled = disabled;
    this.stateChanges.next();
  }

  @Input({ transform: booleanAttribute })
  override get readonly(): boolean {
    return this.isReadOnly;
  }
  override set readonly(readonly: boolean) {
    this.isReadOnly = readonly;
    this.stateChanges.next();
  }

  @Input()
  get value(): Date | null {
    return this.currentDate;
  }
  set value(value: DateValue) {
    this.firstValue = value;
    // A host that binds the emitted value back must not overwrite what the member is typing.
    if (!this.isStarted || (value ?? null) === this.currentDate) return;
    this.writeValue(value);
    this.stateChanges.next();
  }

  @Output() readonly onChange = new EventEmitter<void>();
  @Output() readonly onPush = new EventEmitter<void>();
  /** The calendar has closed: with true if the member accepted a date in its dialog. */
  @Output() readonly onClose = new EventEmitter<unknown>();
  @Output() readonly onOpen = new EventEmitter<void>();

  ngOnChanges({ min, max, keyIn, userInput }: SimpleChanges): void {
    if (!this.isStarted) return;
    if (min || max) this.readLimits();
    if (keyIn || userInput) this.followTyping();
  }

  ngOnInit(): void {
    this.readLimits();
    if (this.firstValue) this.writeValue(this.firstValue);
    this.followTyping();
    this.isStarted = true;
  }

  override ngOnDestroy(): void {
    this.typing?.unsubscribe();
    this.scrolling?.unsubscribe();
    this.clicks.unsubscribe();
    super.ngOnDestroy();
  }

  get empty(): boolean {
    return !this.currentDate && !this.typedText.value;
  }

  get invalidDate(): boolean {
    return !!this.invalidErrorMsg;
  }

  protected get version2(): boolean {
    return !!this.config.isFormV2Enabled;
  }

  /** The label lies over the empty field, and moves away from a text. */
  protected get isAnimated(): boolean {
    return this.isInputForm && !this.version2;
  }

  protected get iconSide(): string {
    return `kvr-c-datepicker__icon--${this.leftCalendarIcon ? 'left' : 'right'}`;
  }

  protected get panelClasses(): Record<string, boolean> {
    const side = this.place?.side;
    const isBeside = side === 'left' || side === 'right';
    const modifiers = {
      'triangle-dark': this.calendarTriangleDark,
      'calendar-left': this.leftCalendarIcon && !isBeside,
      top: side === 'above',
      'top--input-form': side === 'above' && this.isInputForm,
      left: side === 'left',
      right: side === 'right',
      fixed: this.autoWidth,
      'top-arrow': this.autoScrollPosition && side === 'above',
      side: isBeside,
      'side--input-form': isBeside && this.isInputForm,
    };
    return mapKeys(modifiers, (_, name) => `kvr-c-datepicker__calendar--${name}`);
  }

  /** Created on first use, since a form may write a value before `ngOnInit`. */
  protected get typedText(): FormControl<string | null> {
    return (this.userInput ??= new FormControl('', ({ value }) =>
      !value || validateTypedText(value, this.dateFormat, this.limits) ? null : { validateDate: { valid: false } },
    ));
  }

  protected get limits(): KvrDateLimits {
    return { min: this.earliest, max: this.latest, isDateDisabled: this.isDateDisabled };
  }

  protected get modalCurrentDate(): Date | null {
    return this.isDialogOpen ? this.placeholderDate : this.currentDate;
  }

  protected get shownDate(): string {
    return this.currentDate ? dayjs(this.currentDate).format(this.dateFormat) : '';
  }

  setFocused(focused: boolean): void {
    this.focused = focused;
  }

  onContainerClick(): void {}

  writeValue(value: DateValue): void {
    const isFormatted = this.initiallyFormatted && typeof value === 'string';
    const exact = convertFromUTC(value) ?? (isFormatted ? createDateObjFromUserInput(value, this.dateFormat) : undefined);
    const date = exact ?? (isFormatted ? undefined : toDate(value));
    this.invalidErrorMsg = '';
    this.currentDate = date ?? null;
    if (this.isDialogOpen) this.placeholderDate = this.currentDate;
    // Gives the form its value back in the datepicker's own format, unless it has that format already or is empty.
    if (!exact && value) this.notifyForm(date ? convertToUTC(date) : null);
    if (!date) this.typedText.setValue('', { emitEvent: false });
    else if (this.keyIn && this.showPrepopulate) this.typedText.setValue(this.shownDate);
    this.changes.markForCheck();
  }

  open(): void {
    if (this.disabled || this.isReadOnly) return;
    if (this.isModal) this.openModal();
    else this.toggleCalendar();
  }

  /** Closes the calendar, unless the click landed in it or in its field. */
  hideCalendar(click?: Event): void {
    const isInside = click && placesOf(click).includes(this.root().nativeElement);
    if (!this.showCalendar || (isInside && !this.disabled)) return;
    this.closePanel();
    this.onClose.emit(false);
  }

  protected toggleCalendar(): void {
    if (this.showCalendar) return this.closePanel();
    if (this.keyIn) this.getDateFromInput();
    // An error message makes the field taller: render it before the field is measured.
    this.changes.detectChanges();
    this.showCalendar = true;
    this.focused = true;
    this.changes.markForCheck();
    const root = this.root().nativeElement;
    // In a dialog or a drawer, `uiFloat` places the calendar.
    if (isAbovePage(root)) return;
    const { clientWidth: width, clientHeight: height } = document.documentElement;
    this.place = placeCalendar(root.getBoundingClientRect(), { width, height }, this);
    if (this.autoScrollPosition) this.followPage(this.place);
    afterNextRender(() => keepInWindow(this.panel()!.nativeElement), { injector: this.injector });
  }

  /** A choice in the calendar, or the chosen day coming into view there. */
  protected changeDate(choice: Date | KvrShownDate): void {
    // The form may have disabled the field while its calendar was open.
    if (this.disabled || this.isReadOnly) return;
    const date = choice instanceof Date ? choice : choice.currentDate;
    if (this.isDialogOpen) {
      this.placeholderDate = date;
      return;
    }
    this.takeDate(date);
    if (this.keyIn) this.typedText.setValue(this.shownDate);
    this.onChange.emit();
    this.onPush.emit();
    if (this.closeOnSelect && date === choice) this.hideCalendar();
  }

  protected modalAccept(): void {
    this.isDialogOpen = false;
    if (this.placeholderDate) this.changeDate(this.placeholderDate);
  }

  protected modalCancelSelection(result: unknown): void {
    this.isDialogOpen = false;
    this.placeholderDate = null;
    this.onClose.emit(result);
  }

  /** Typing closes the calendar, which is not needed then. */
  protected keyInInput(): void {
    if (this.showCalendar) this.closePanel();
  }

  protected left({ relatedTarget }: FocusEvent): void {
    // The open calendar could cover the element that now has the focus.
    if (relatedTarget && !this.root().nativeElement.contains(relatedTarget as Node)) this.hideCalendar();
    this.setFocused(this.showCalendar);
  }

  protected escape(event: Event): void {
    if (!this.showCalendar) return;
    // Only the calendar closes, not the dialog around the field.
    event.stopPropagation();
    this.hideCalendar();
  }

  private openModal(): void {
    // A dialog that is still closing finishes that first, which clears `placeholderDate`.
    this.dialog()?.open();
    this.isDialogOpen = true;
    this.placeholderDate = this.currentDate;
  }

  private closePanel(): void {
    const hadFocus = this.panel()?.nativeElement.contains(document.activeElement);
    this.showCalendar = false;
    this.focused = this.root().nativeElement.contains(document.activeElement);
    this.scrolling?.unsubscribe();
    this.changes.markForCheck();
    if (hadFocus) afterNextRender(() => this.opener().nativeElement.focus(), { injector: this.injector });
  }

  private followPage(place: CalendarPlace): void {
    const { top } = place;
    const { scrollY } = window;
    if (top === undefined) return;
    this.scrolling = this.scrolls.subscribe(() => {
      this.place = { ...place, top: top + Math.max(window.scrollY - scrollY, 0) };
      this.changes.markForCheck();
    });
  }

  private followTyping(): void {
    const { valueChanges } = this.typedText;
    this.typing?.unsubscribe();
    this.typing = this.keyIn ? valueChanges.subscribe(text => this.typed(text ?? '')) : undefined;
  }

  private typed(text: string): void {
    const isValid = text ? !this.typedText.invalid : !this.required;
    this.invalidErrorMsg = this.errorMessageOnKeyIn && !isValid ? this.invalidDateMsg : '';
    // Forgets a month read from the text before: "March" may have been the beginning of "March 5, 2024".
    this._selectedMonth = this._selectedYear = undefined;
    if (text && isValid) this.getDateFromInput();
    else if (text !== this.shownDate) this.takeDate(null);
    this.onChange.emit();
  }

  private getDateFromInput(): void {
    const text = this.typedText.value;
    if (!text || text === this.shownDate) return;
    const meaning = readTypedDate(text, this.dateFormat, this.limits);
    if ('date' in meaning) {
      this.takeDate(meaning.date);
    } else if ('month' in meaning) {
      this._selectedMonth = englishMonths[meaning.month.getMonth()];
      this._selectedYear = meaning.month.getFullYear();
    } else {
      const messages = { invalid: '', early: this.precedeMinDateMsg, late: this.exceedMaxDateMsg };
      this.invalidErrorMsg = messages[meaning.problem] || this.invalidDateMsg;
      this.takeDate(null);
    }
  }

  private takeDate(date: Date | null): void {
    this.currentDate = date;
    this.notifyTouched();
    this.notifyForm(date && convertToUTC(date));
    this.changes.markForCheck();
  }

  private readLimits(): void {
    const dateOf = (limit: DateValue) =>
      (typeof limit === 'string' && createDateObjFromUserInput(limit, this.dateFormat)) || toDate(limit);
    this.earliest = dateOf(this.min) ?? this.earliest;
    this.latest = dateOf(this.max) ?? this.latest;
    this.typedText.updateValueAndValidity({ emitEvent: false });
  }
}
