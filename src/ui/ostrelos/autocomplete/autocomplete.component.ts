import {
  afterNextRender,
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  type DoCheck,
  ElementRef,
  EventEmitter,
  HostAttributeToken,
  inject,
  Injector,
  Input,
  type OnChanges,
  type OnDestroy,
  Output,
  signal,
  type SimpleChanges,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import {
  type AbstractControl,
  ControlContainer,
  type ControlValueAccessor,
  FormControl,
  NG_VALUE_ACCESSOR,
  Validators,
} from '@angular/forms';
import { filter, fromEvent, interval, merge, type Subscription, take } from 'rxjs';
import { FormBoundDirective, isPressed } from '~/ui/core';
import { clicksOutside, KvrClickService, KvrConfigService } from '../foundation';
import { columnsOf, isOrdinary, itemOf, type KvrAutocompleteRow, labelOf } from './autocomplete-row';

const navigationKeys = ['ArrowDown', 'ArrowUp', 'Enter'];

/** A browser that fills in a form sends plain events as `keydown` and `keyup`, without a `key`. */
const keyOf = (event: Event): string => (event instanceof KeyboardEvent ? event.key : '');

let count = 0;

/**
 * A text field with suggestions. It searches its `data`, or emits the text and waits for the screen to set `filteredList`. Its
 * value is the text, which need not match any suggestion.
 */
@Component({
  selector: 'ostrel-autocomplete',
  standalone: false,
  templateUrl: './autocomplete.component.html',
  styleUrl: './autocomplete.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: KvrAutocompleteComponent, multi: true }],
})
export class KvrAutocompleteComponent extends FormBoundDirective implements ControlValueAccessor, OnChanges, DoCheck, OnDestroy {
  private readonly changes = inject(ChangeDetectorRef);
  private readonly injector = inject(Injector);
  private readonly config = inject(KvrConfigService);
  private readonly container = inject(ControlContainer, { optional: true, host: true, skipSelf: true });
  private readonly isWrittenRequired = inject(new HostAttributeToken('required'), { optional: true }) !== null;
  private readonly ownControl = new FormControl<unknown>(null);

  private readonly field = viewChild.required<unknown, ElementRef<HTMLElement>>('field', { read: ElementRef });
  private readonly list = viewChild<ElementRef<HTMLElement>>('list');

  protected readonly rows = signal<readonly KvrAutocompleteRow[]>([]);
  /** The highlighted row. */
  readonly selectedIdx = signal(-1);
  /** With `isAutoScroll`, the first match, to which the list scrolls. */
  protected readonly autoScrollIdx = signal(0);
  protected readonly isFocused = signal(false);
  readonly isOpen = signal(false);
  protected readonly isWaiting = signal(false);
  private readonly isEscaped = signal(false);
  protected readonly clearButtonShown = signal(false);
  /** The columns of the chosen row. */
  protected readonly heldFields = signal<Record<string, unknown> | undefined>(undefined);

  private previousQuery = '';
  /** The text to which `filteredList` belongs. */
  private answered?: string;
  private leaving?: Subscription;
  private followed?: AbstractControl;
  private following?: Subscription;
  private bound?: AbstractControl;
  /** Wrapped, since `removeValidators` compares references, and would also remove the screen's own `Validators.required`. */
  private readonly requiredRule = (control: AbstractControl) => Validators.required(control);

  @Input() data: readonly KvrAutocompleteRow[] = [];
  /** The search begins once the text is longer than this. */
  @Input() queryCheckLimit = 0;
  @Input() queryStartsWith = false;
  /** The screen does the search, and sets its result as `filteredList`. */
  @Input() isExternalFilter = false;
  /**
   * The suggestions for the current text. Each answer must be a new array: change detection misses one that was only modified.
   */
  @Input() filteredList?: readonly KvrAutocompleteRow[] | null = [];
  @Input() noResultText = 'No results found.';
  /** Keeps all rows in the list, and scrolls to the first that matches. */
  @Input() isAutoScroll = false;
  @Input() isAbsoluteDropdown = false;
  @Input() hasContainerShadow = false;
  @Input() placeholder = '';
  @Input() theme = '';
  @Input() label?: string;
  @Input() inputId = `kvr-autocomplete-${++count}`;
  @Input() textarea = false;
  @Input() collapseRow = false;
  @Input() isReadOnly = false;
  /** A layout with the label above the field, in both form styles; not the second form style itself. */
  @Input() version2 = false;
  /** Rows have columns, which the field shows beside the chosen row's label. */
  @Input() isMultiField = false;
  @Input() fieldList: string[] = [];
  /** The `id` of the row that the initial value stands for, where several rows match it. */
  @Input() startingId?: unknown;
  @Input() required?: unknown;
  @Input() formControl?: AbstractControl;
  @Input() formControlName?: string;

  // These four default to true in the second form style, and to false in the first.
  /** An empty field suggests everything. */
  @Input() immediateListDisplay?: boolean;
  @Input() handleNoResult?: boolean;
  @Input() displayDropdownArrow?: boolean;
  @Input() clearEnabled?: boolean;

  @Input()
  get query(): string {
    return `${this.control.value || ''}`;
  }
  set query(query: string) {
    if (query !== this.query) this.control.setValue(query);
  }

  @Input()
  override get isDisabled(): boolean {
    return this.formControl?.disabled ?? super.isDisabled;
  }
  override set isDisabled(disabled: boolean) {
    super.isDisabled = disabled;
  }

  @Output() readonly isChanged = new EventEmitter<string>();
  @Output() readonly onSelect = new EventEmitter<unknown>();
  @Output() readonly queryChange = new EventEmitter<string | undefined>();
  @Output() readonly actionClick = new EventEmitter<KvrAutocompleteRow>();

  constructor() {
    super();
    this.ownControl.valueChanges.subscribe(value => this.notifyForm(value));
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    clicksOutside(() => [element], inject(KvrClickService))
      .pipe(takeUntilDestroyed())
      .subscribe(target => {
        // The clicked button may have just moved the focus into this field.
        if (!target.matches('ostrel-icon, button')) this.close();
      });
  }

  ngOnChanges({ filteredList, query, data }: SimpleChanges): void {
    this.isWaiting.set(false);
    if (filteredList && this.isExternalFilter) {
      // A list that is empty from the start is no answer to the text yet.
      if (!filteredList.firstChange || this.filteredList?.length) this.answered = this.query.toLowerCase();
      this.showAnswer();
    } else if (filteredList) {
      console.warn('[autocomplete] `filteredList` should only be changed if `isExternalFilter` is enabled.');
    }
    if (!this.isMultiField) return;
    if (this.isExternalFilter) {
      if (!this.heldFields()) this.holdFirstFields();
    } else if ((query || data) && this.query && this.data.length) {
      this.search(this.query.toLowerCase());
      this.holdFirstFields();
    }
  }

  /** A form may replace the control under the same name, which changes none of the inputs. */
  ngDoCheck(): void {
    const { control } = this;
    if (control !== this.followed) {
      this.followed = control;
      this.following?.unsubscribe();
      this.following = control.valueChanges.subscribe(() => this.handleQueryChange());
    }
    this.require(this.isRequired ? control : undefined);
  }

  ngOnDestroy(): void {
    this.resetBlur();
    this.following?.unsubscribe();
    this.require(undefined);
  }

  protected get control(): FormControl {
    const named = this.formControlName && this.container?.control?.get([this.formControlName]);
    return (this.formControl || named || this.ownControl) as FormControl;
  }

  protected get isFormV2(): boolean {
    return !!this.config.isFormV2Enabled;
  }

  protected get look(): string {
    return `kvr-c-autocomplete--${this.isFormV2 ? 'version2' : 'default'} ${this.theme && `kvr-t-autocomplete--${this.theme}`}`;
  }

  protected get isStacked(): boolean {
    return this.isMultiField || this.version2;
  }

  /** The plain attribute `required` makes a value mandatory; a `[required]` binding beside it can only take that back. */
  protected get isRequired(): boolean {
    return this.isWrittenRequired && (this.required === '' || !!this.required);
  }

  get isListShown(): boolean {
    return this.isPanelShown && !this.isWaiting() && this.rows().length > 0;
  }

  protected get isPanelShown(): boolean {
    return this.isOpen() && !this.isEscaped() && !this.isDisabled;
  }

  /** While the field has no focus, the chosen row with its columns replaces the text. */
  protected get showsChoice(): boolean {
    return this.isMultiField && !!this.query && !!this.heldFields() && !this.isFocused();
  }

  protected get hasClear(): boolean {
    return this.clearEnabled ?? this.isFormV2;
  }

  protected get hasArrow(): boolean {
    return this.displayDropdownArrow ?? this.isFormV2;
  }

  private get noResults(): KvrAutocompleteRow[] {
    return (this.handleNoResult ?? this.isFormV2) ? [{ label: this.noResultText, type: 'header' }] : [];
  }

  rowId(index: number): string {
    return `${this.inputId}-row-${index}`;
  }

  protected readonly itemOf = itemOf;
  protected readonly columnsOf = columnsOf;

  handleFocus(event: Event): void {
    if (this.isReadOnly) return;
    const field = this.field().nativeElement;
    // Focusing the field calls this method again.
    if (document.activeElement !== field) return field.focus();
    this.resetBlur();
    this.isEscaped.set(false);
    this.isFocused.set(true);
    this.isOpen.set(true);
    this.clearButtonShown.set(true);
    this.filter(event);
    if (this.isFormV2 && this.isExternalFilter) this.awaitAnswer();
  }

  /** A choice closes the list but leaves the focus in the field: typing has to open the list again. */
  typed(): void {
    this.isFocused.set(true);
    this.isOpen.set(true);
  }

  /** Keys that control the open list must not also move the text cursor, submit the form or close the dialog around the field. */
  holdKey(event: Event): void {
    const key = keyOf(event);
    if (!this.isListShown) return;
    if (key === 'Escape') event.stopPropagation();
    else if (navigationKeys.includes(key) && (key !== 'Enter' || this.selectedIdx() >= 0)) event.preventDefault();
  }

  keyReleased(event: Event): void {
    const key = keyOf(event);
    if (this.isListShown) this.moveHighlight(key);
    this.filter(event);
    if (key === 'Enter') this.select(this.selectedIdx());
  }

  handleBlur(): void {
    this.clearButtonShown.set(false);
    this.resetBlur();
    // Waits a moment, since the focus may come back, as it does after a click on the label. Any other click ends the wait, since its
    // handler may read the form's value.
    const goesOn = interval(100).pipe(filter(() => !isPressed()));
    const field = this.field().nativeElement;
    const isElsewhere = (click: Event) => click.composedPath().every(one => (one as HTMLLabelElement).control !== field);
    this.leaving = merge(goesOn, fromEvent(document, 'click', { capture: true }).pipe(filter(isElsewhere)))
      .pipe(take(1))
      .subscribe(() => this.processBlur());
  }

  protected resetBlur(): void {
    this.leaving?.unsubscribe();
  }

  protected toggle(event: Event): void {
    if (this.isOpen()) this.field().nativeElement.blur();
    else this.handleFocus(event);
  }

  protected clearInput(event: Event): void {
    this.control.patchValue(null);
    this.queryChange.emit();
    this.filter(event);
  }

  protected stickyClick(): void {
    this.field().nativeElement.blur();
    this.handleBlur();
  }

  protected select(index: number, closes = false): void {
    const row = this.rows()[index];
    if (row === undefined) return;
    if (itemOf(row).type === 'action') {
      this.actionClick.emit(row);
      return this.leave();
    }
    if (!isOrdinary(row)) return;
    this.take(row);
    this.selectedIdx.set(-1);
    if (!this.isExternalFilter) this.rows.set([]);
    if (this.isFormV2) this.isOpen.set(false);
    else if (closes || this.isMultiField) this.leave();
  }

  writeValue(value: unknown): void {
    this.ownControl.setValue(value, { emitEvent: false, onlySelf: true });
    this.changes.markForCheck();
  }

  override setDisabledState(disabled: boolean): void {
    super.setDisabledState(disabled);
    this.changes.markForCheck();
  }

  private handleQueryChange(): void {
    if (!this.query) {
      this.isWaiting.set(false);
      this.previousQuery = '';
    }
    this.isEscaped.set(false);
    this.heldFields.set(undefined);
    this.queryChange.emit(this.query);
    this.changes.markForCheck();
  }

  private require(control?: AbstractControl): void {
    if (control === this.bound) return;
    this.bound?.removeValidators(this.requiredRule);
    this.bound?.updateValueAndValidity({ emitEvent: false });
    this.bound = control;
    control?.addValidators(this.requiredRule);
    control?.updateValueAndValidity({ emitEvent: false });
  }

  private filter(event: Event): void {
    const { query } = this;
    const key = keyOf(event);
    if (navigationKeys.includes(key)) return;
    if (!query && !this.isExternalFilter && (this.immediateListDisplay ?? this.isFormV2)) {
      if (key === 'Backspace') this.isChanged.emit(query);
      return this.show(this.data);
    }
    const isValid = query.length > this.queryCheckLimit;
    const text = query.toLowerCase();
    if (isValid || this.isExternalFilter) this.isChanged.emit(query);
    if (!isValid) this.show([]);
    else if (!this.isExternalFilter) this.search(text);
    else if (text !== this.previousQuery) this.awaitAnswer();
    this.previousQuery = text;
  }

  /** Shows the list at once if it already belongs to the text, or a spinner until the screen sets the next one. */
  private awaitAnswer(): void {
    const isAnswered = this.query.toLowerCase() === this.answered;
    this.isWaiting.set(!isAnswered);
    if (isAnswered) this.showAnswer();
  }

  private showAnswer(): void {
    this.rows.set(this.filteredList?.length ? this.filteredList : this.noResults);
  }

  private search(text: string): void {
    const matches = (row: KvrAutocompleteRow) => {
      const label = labelOf(row).toLowerCase();
      return this.queryStartsWith ? label.startsWith(text) : label.includes(text);
    };
    if (this.isAutoScroll && !this.noResults.length) {
      const first = this.data.findIndex(row => isOrdinary(row) && matches(row));
      this.show(this.data);
      this.autoScrollIdx.set(Math.max(first, 0));
      this.later(() => this.scroll('autoscroll-selected', (row, list) => row.top - list.top));
    } else {
      const found = this.data.filter(row => !isOrdinary(row) || matches(row));
      this.show(found.length ? found : this.noResults);
    }
  }

  private show(rows: readonly KvrAutocompleteRow[]): void {
    this.rows.set(rows);
    this.selectedIdx.set(-1);
  }

  private moveHighlight(key: string): void {
    const index = this.selectedIdx();
    if (key === 'Escape') {
      this.isEscaped.set(true);
      this.selectedIdx.set(-1);
    } else if (key === 'ArrowDown' && index + 1 < this.rows().length) {
      this.highlight(this.isAutoScroll && index < 0 ? this.autoScrollIdx() : index + 1);
    } else if (key === 'ArrowUp' && index > 0) this.highlight(index - 1);
  }

  private highlight(index: number): void {
    this.selectedIdx.set(index);
    this.later(() =>
      this.scroll('selected', (row, list) => {
        if (!this.isAutoScroll) return row.top + row.height / 2 - (list.top + list.height / 2);
        return row.top < list.top ? -row.height : row.bottom > list.bottom ? row.height : 0;
      }),
    );
  }

  private scroll(mark: string, distance: (row: DOMRect, list: DOMRect) => number): void {
    const list = this.list()?.nativeElement;
    const row = list?.querySelector(`.kvr-c-autocomplete--${mark}`);
    if (list && row) list.scrollTop += distance(row.getBoundingClientRect(), list.getBoundingClientRect());
  }

  private later(act: () => void): void {
    afterNextRender(act, { injector: this.injector });
  }

  private take(row: KvrAutocompleteRow): void {
    this.query = labelOf(row);
    this.onSelect.emit(itemOf(row).value || row);
    if (this.isMultiField) this.heldFields.set(columnsOf(row));
  }

  /** The member has left the field: the highlighted row is their choice. */
  private processBlur(): void {
    const row = this.rows()[this.selectedIdx()];
    if (row !== undefined && isOrdinary(row)) this.take(row);
    if (!this.isExternalFilter) this.rows.set([]);
    if (!this.isFormV2) this.isFocused.set(false);
    this.isOpen.set(false);
    this.selectedIdx.set(-1);
  }

  private close(): void {
    this.isFocused.set(false);
    this.isOpen.set(false);
  }

  private leave(): void {
    this.selectedIdx.set(-1);
    this.close();
    this.field().nativeElement.blur();
  }

  /** Shows the columns of an initial value, too, if it is certain which row it stands for. */
  private holdFirstFields(): void {
    const rows = this.rows();
    const isFirst = (row: KvrAutocompleteRow) => this.startingId != null && itemOf(row).id === this.startingId;
    const row = rows.length === 1 ? rows[0] : rows.find(isFirst);
    if (row && labelOf(row) === this.query) this.heldFields.set(columnsOf(row));
  }
}
