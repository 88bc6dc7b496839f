import { ListKeyManager } from '@angular/cdk/a11y';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  EventEmitter,
  HostAttributeToken,
  Injector,
  Input,
  type OnChanges,
  type OnDestroy,
  Output,
  type SimpleChanges,
  ViewEncapsulation,
  booleanAttribute,
  contentChildren,
  effect,
  inject,
  numberAttribute,
  signal,
  viewChild,
} from '@angular/core';
import { SolvanceControlDirective, ValueControlDirective } from '~/ui/core';
import { SOLVANCE_FORM_FIELD } from '../form-field';
import { nextSolvanceId } from '../styling';
import {
  SOLVANCE_OPTION_PARENT_COMPONENT,
  SolvanceOptionComponent,
  type SolvanceOptionParent,
  SolvanceOptionSelectionChange,
} from './option.component';

export class SolvanceSelectChange {
  constructor(
    readonly source: SolvanceSelectComponent,
    readonly value: unknown,
  ) {}
}

/** A drop-down list: the value in a form field, its options in a panel below. */
@Component({
  selector: 'solvance-select',
  standalone: false,
  templateUrl: './select.component.html',
  styleUrl: './select.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [
    { provide: SolvanceControlDirective, useExisting: SolvanceSelectComponent },
    { provide: SOLVANCE_OPTION_PARENT_COMPONENT, useExisting: SolvanceSelectComponent },
  ],
  host: {
    role: 'listbox',
    class: 'solvance-select',
    '[attr.id]': 'id',
    '[attr.tabindex]': 'tabIndex',
    '[attr.aria-label]': 'ariaLabel',
    '[attr.aria-labelledby]': 'nameIds',
    '[attr.aria-required]': 'required',
    '[attr.aria-disabled]': 'disabled',
    '[attr.aria-invalid]': 'ngControl?.invalid',
    '[attr.aria-owns]': 'ownedIds',
    '[attr.aria-multiselectable]': 'multiple',
    '[attr.aria-activedescendant]': 'panelOpen ? active()?.id : null',
    '[class.solvance-select--disabled]': 'disabled',
    '[class.solvance-select--invalid]': 'ngControl?.invalid && ngControl?.touched',
    '[class.solvance-select--required]': 'required',
    '[class.solvance-select--empty]': 'empty',
    '[class.solvance-select--readonly]': 'readonly',
    '(keydown)': 'pressed($event)',
    '(focus)': 'focused = !disabled',
    '(blur)': 'blurred($event)',
  },
})
export class SolvanceSelectComponent
  extends ValueControlDirective
  implements SolvanceControlDirective, SolvanceOptionParent, OnChanges, OnDestroy
{
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly field = inject(SOLVANCE_FORM_FIELD, { optional: true });
  private readonly writtenTabIndex = numberAttribute(inject(new HostAttributeToken('tabindex'), { optional: true }), 0);

  private readonly options = contentChildren(SolvanceOptionComponent, { descendants: true });
  private readonly trigger = viewChild.required<ElementRef<HTMLElement>>('trigger');
  private readonly panel = viewChild<ElementRef<HTMLElement>>('panel');
  private readonly search = viewChild<unknown, ElementRef<HTMLInputElement>>('search', { read: ElementRef });

  private readonly currentValue = signal<unknown>(null);
  private readonly isOpen = signal(false);
  /** The option that the keyboard is on. */
  protected readonly active = signal<SolvanceOptionComponent | null>(null);
  private readonly keys = new ListKeyManager(this.options, inject(Injector)).withHomeAndEnd().withPageUpDown().withTypeAhead();

  readonly controlType = 'solvance-select';
  protected triggerWidth = 0;
  /** How much wider the field's frame is than the trigger, in pixels. */
  protected _solvanceControlInputWrapperPaddingX = 0;

  @Input() id: string = nextSolvanceId('solvance-select');
  @Input('aria-label') ariaLabel?: string;
  @Input('aria-labelledby') ariaLabelledby?: string;
  @Input({ transform: booleanAttribute }) clear = true;
  @Input({ transform: booleanAttribute }) showArrows = true;
  @Input({ transform: booleanAttribute }) multiple = false;
  /** Shows a text input while the panel is open. The screen may filter the options by what `typeaheadChange` emits. */
  @Input({ transform: booleanAttribute }) typeahead = false;
  @Input() typeaheadDebounceInterval?: number;
  @Input() panelClass: string | string[] | Set<string> | Record<string, unknown> = '';
  @Input() compareWith: (option: unknown, value: unknown) => boolean = (option, value) => option === value;
  /** Orders the selected values of a multiple select, which otherwise follow the options. */
  @Input() sortComparator?: (a: SolvanceOptionComponent, b: SolvanceOptionComponent, all: SolvanceOptionComponent[]) => number;

  @Input()
  get value(): unknown {
    return this.currentValue();
  }
  set value(value: unknown) {
    const before = new Set(this.selectedOptions);
    this.currentValue.set(value);
    for (const option of this.options()) {
      const selected = this.isSelected(option);
      if (selected !== before.has(option)) option.selectionChange.emit(new SolvanceOptionSelectionChange(option, selected));
    }
    this.stateChanges.next();
  }

  @Output() readonly openedChange = new EventEmitter<boolean>();
  @Output() readonly opened = new EventEmitter<void>();
  @Output() readonly closed = new EventEmitter<void>();
  @Output() readonly selectionChange = new EventEmitter<SolvanceSelectChange>();
  @Output() readonly valueChange = new EventEmitter<unknown>();
  @Output() readonly typeaheadChange = new EventEmitter<string>();

  constructor() {
    super();
    this.keys.change.subscribe(() => {
      this.active.set(this.keys.activeItem);
      // As in a native select, the keys also choose while the panel is closed.
      if (!this.panelOpen && !this.multiple && this.keys.activeItem) this.choose(this.keys.activeItem);
      this.showActive();
    });
    effect(() => this.search()?.nativeElement.focus());
  }

  ngOnChanges({ typeaheadDebounceInterval }: SimpleChanges): void {
    if (typeaheadDebounceInterval) this.keys.withTypeAhead(this.typeaheadDebounceInterval);
  }

  override ngOnDestroy(): void {
    this.keys.destroy();
    super.ngOnDestroy();
  }

  get panelOpen(): boolean {
    return this.isOpen();
  }

  get empty(): boolean {
    return !this.selectedOptions.length;
  }

  get selected(): SolvanceOptionComponent | SolvanceOptionComponent[] | undefined {
    return this.multiple ? this.selectedOptions : this.selectedOptions[0];
  }

  get triggerValue(): string {
    return this.selectedOptions.map(option => option.getLabel()).join(', ');
  }

  protected get shownValue(): string {
    const count = this.selectedOptions.length;
    return count > 1 && !this.readonly ? `${count} selected` : this.triggerValue;
  }

  protected get standsForOptions(): boolean {
    return !this.panelOpen && !!(this.triggerValue || this.placeholder);
  }

  protected get tabIndex(): number {
    return this.disabled ? -1 : this.writtenTabIndex;
  }

  protected get ownedIds(): string | null {
    return this.panelOpen
      ? this.options()
          .map(option => option.id)
          .join(' ')
      : null;
  }

  protected get labelId(): string | undefined {
    return this.ariaLabel ? this.id : (this.ariaLabelledby ?? this.field?.labelId);
  }

  /** A closed listbox has no options to read out: its name is its label followed by its value. */
  protected get nameIds(): string {
    return [this.labelId, `${this.id}-value`].filter(Boolean).join(' ');
  }

  private get selectedOptions(): SolvanceOptionComponent[] {
    return this.inOrder(this.rows.filter(option => this.isSelected(option)));
  }

  private isAlike(option: SolvanceOptionComponent, other: SolvanceOptionComponent): boolean {
    return this.compareWith(option.value, other.value);
  }

  private inOrder(options: SolvanceOptionComponent[]): SolvanceOptionComponent[] {
    // Counts a value only once, even if several options have it.
    const distinct = options.filter((option, index) => options.findIndex(other => this.isAlike(other, option)) === index);
    const compare = this.multiple && this.sortComparator;
    return compare ? distinct.sort((a, b) => compare(a, b, this.rows)) : distinct;
  }

  /** The options that stand for a value of their own. */
  private get rows(): SolvanceOptionComponent[] {
    return this.options().filter(option => !option.selectAll);
  }

  private get values(): unknown[] {
    const value = this.value;
    if (this.multiple) return Array.isArray(value) ? value : [];
    return value == null ? [] : [value];
  }

  isSelected(option: SolvanceOptionComponent): boolean {
    if (option.selectAll) return this.multiple && this.rows.every(row => row.disabled || this.isSelected(row));
    return option.value != null && this.values.some(value => this.compareWith(option.value, value));
  }

  isActive(option: SolvanceOptionComponent): boolean {
    return this.panelOpen && this.active() === option;
  }

  choose(option: SolvanceOptionComponent): void {
    if (this.disabled || this.readonly || option.disabled) return;
    if (this.multiple) {
      this.toggleOption(option);
      this.keys.updateActiveItem(option);
      this.active.set(option);
      this.element.focus();
    } else {
      if (!this.isSelected(option)) this.change(option.value ?? null);
      this.close();
    }
  }

  private toggleOption(option: SolvanceOptionComponent): void {
    const on = !this.isSelected(option);
    const { rows } = this;
    const changed = option.selectAll ? rows.filter(row => !row.disabled) : rows.filter(row => this.isAlike(row, option));
    const selected = rows.filter(row => (changed.includes(row) ? on : this.isSelected(row)));
    // Values whose options are not in the list at the moment, since the screen has narrowed it, stay.
    const unlisted = this.values.filter(value => !rows.some(row => this.compareWith(row.value, value)));
    this.change([...this.inOrder(selected).map(row => row.value), ...unlisted]);
  }

  deselectAll(event?: Event): void {
    // The click would go on to the trigger and open the panel.
    event?.stopPropagation();
    if (!this.disabled && !this.readonly) this.change(this.multiple ? [] : null);
  }

  private change(value: unknown): void {
    this.value = value;
    this.valueChange.emit(value);
    this.notifyForm(value);
    this.selectionChange.emit(new SolvanceSelectChange(this, value));
  }

  toggle(): void {
    if (this.panelOpen) this.close();
    else this.open();
  }

  open(): void {
    if (this.panelOpen || this.disabled || this.readonly || !(this.options().length || this.typeahead)) return;
    this.measure();
    this.startAtSelected();
    // Opened first, since moving between the options of a closed panel would choose one.
    this.isOpen.set(true);
    if (!this.active()) this.keys.setFirstItemActive();
    this.openedChange.emit(true);
    this.opened.emit();
  }

  close(): void {
    if (!this.panelOpen) return;
    this.isOpen.set(false);
    this.keys.cancelTypeahead();
    this.element.focus();
    this.notifyTouched();
    this.openedChange.emit(false);
    this.closed.emit();
  }

  /** The element beside which the panel opens. Its width is the least that the panel has. */
  protected get frame(): HTMLElement {
    return (this.field?.getConnectedOverlayOrigin() ?? this.trigger()).nativeElement;
  }

  private measure(): void {
    this.triggerWidth = this.trigger().nativeElement.offsetWidth;
    this._solvanceControlInputWrapperPaddingX = this.frame.offsetWidth - this.triggerWidth;
  }

  private startAtSelected(): void {
    const [first] = this.selectedOptions;
    this.keys.updateActiveItem(first ? this.options().indexOf(first) : -1);
    this.active.set(first ?? null);
  }

  protected showActive(): void {
    const panel = this.panel()?.nativeElement;
    const row = this.active()?.element;
    if (!panel || !row) return;
    const hiddenBelow = row.offsetTop + row.offsetHeight - panel.clientHeight;
    panel.scrollTop = Math.min(Math.max(panel.scrollTop, hiddenBelow), row.offsetTop);
  }

  protected pressed(event: KeyboardEvent): void {
    if (this.disabled || this.readonly) return;
    const { key, altKey } = event;
    if (altKey && (key === 'ArrowDown' || key === 'ArrowUp')) {
      event.preventDefault();
      this.toggle();
    } else if (this.panelOpen) {
      this.pressedWhileOpen(event);
    } else if (this.confirms(event)) {
      event.preventDefault();
      this.open();
    } else {
      if (this.clear && !this.empty && (key === 'Delete' || key === 'Backspace')) this.deselectAll();
      this.startAtSelected();
      if (this.multiple && key.startsWith('Arrow')) this.open();
      else this.keys.onKeydown(event);
    }
  }

  private pressedWhileOpen(event: KeyboardEvent): void {
    const { key } = event;
    const active = this.active();
    if (this.confirms(event)) {
      event.preventDefault();
      if (active) this.choose(active);
    } else if (key === 'Escape') {
      // Only the panel closes, not the dialog around the field.
      event.preventDefault();
      event.stopPropagation();
      this.close();
    } else if (key === 'Tab') {
      if (active && !this.multiple) this.choose(active);
      this.close();
    } else if (!this.isInSearch(event) || (key !== 'Home' && key !== 'End')) {
      this.keys.onKeydown(event);
    }
  }

  /** A space may also belong to a text: to the search, or to the name of the option that is being typed. */
  private confirms(event: KeyboardEvent): boolean {
    return event.key === 'Enter' || (event.key === ' ' && !this.isInSearch(event) && !this.keys.isTyping());
  }

  private isInSearch({ target }: KeyboardEvent): boolean {
    return target === this.search()?.nativeElement;
  }

  protected blurred({ relatedTarget }: FocusEvent): void {
    if (this.panelOpen || this.element.contains(relatedTarget as Node | null)) return;
    this.focused = false;
    this.keys.cancelTypeahead();
    this.notifyTouched();
  }

  onContainerClick(event: MouseEvent): void {
    // The trigger handles its own clicks.
    if (this.element.contains(event.target as Node)) return;
    this.element.focus();
    this.open();
  }

  writeValue(value: unknown): void {
    this.value = value;
  }
}
