import {
  afterNextRender,
  booleanAttribute,
  ChangeDetectionStrategy,
  Component,
  computed,
  contentChildren,
  effect,
  ElementRef,
  EventEmitter,
  inject,
  Injector,
  Input,
  type OnChanges,
  type OnDestroy,
  type OnInit,
  Output,
  signal,
  type SimpleChanges,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import type { Subscription } from 'rxjs';
import { moveFocus, SolvanceControlDirective, ValueControlDirective } from '~/ui/core';
import { clicksOutside, KvrClickService, KvrConfigService, KvrTouchService } from '../foundation';
import { KvrOptionComponent, KvrOptionParent } from './option.component';

export interface KvrSelectChoice {
  value: unknown;
  label?: string;
}

/** One page of a long list of options, as the owner of the options keeps them. */
export interface KvrSelectPage {
  query: string;
  offset: number;
  limit: number;
  /** How many options are still to come. */
  remaining?: number;
}

/** Clicks on elements with these classes never count as outside, even if they belong to another select. */
const ownParts = ['kvr-c-multi-select__action-icon', 'kvr-c-multi-option__container', 'kvr-c-multi-option__label'];

let count = 0;

/**
 * A drop-down list, whose value is a list of the chosen options' values, even if there can be only one. With a filter,
 * `queryChange` emits what the member types, and the owner of the options filters them.
 */
@Component({
  selector: 'ostrel-select, kvr-multi-select',
  standalone: false,
  templateUrl: './select.component.html',
  styleUrl: './select.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [
    { provide: SolvanceControlDirective, useExisting: KvrSelectComponent },
    { provide: KvrOptionParent, useExisting: KvrSelectComponent },
  ],
  // Despite its name, this class marks a select with a single choice, not a disabled one. Callers' styles rely on it.
  host: { '[class.kvr-c-multi-select--disabled]': '!multiple' },
  inputs: ['isDisabled'],
})
export class KvrSelectComponent
  extends ValueControlDirective
  implements SolvanceControlDirective, KvrOptionParent, OnInit, OnChanges, OnDestroy
{
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly config = inject(KvrConfigService);
  private readonly leaving: Subscription;

  private readonly options = contentChildren(KvrOptionComponent, { descendants: true });
  private readonly panel = viewChild<ElementRef<HTMLElement>>('panel');
  private readonly box = viewChild<ElementRef<HTMLInputElement>>('box');
  private readonly shown = viewChild<ElementRef<HTMLElement>>('shown');

  readonly id = `ostrel-select-${count++}`;
  private optionCount = 0;
  private readonly list = signal<unknown[] | null | undefined>([]);
  private readonly choices = signal<KvrSelectChoice[]>([]);
  protected readonly isOpen = signal(false);
  /** The member's last choice was to select all. */
  private readonly allChosen = signal(false);
  /** The texts of the values whose options have one. They stay after a filter has removed the options. */
  private readonly texts = signal(new Map<unknown, string | undefined>(), { equal: () => false });
  protected readonly query = signal('');
  protected readonly nothingFound = computed(() => !this.options().length);

  @Input({ transform: booleanAttribute }) multiple = this.element.localName !== 'ostrel-select';
  @Input() canSelectAll = false;
  @Input() selectAllText = 'Select All';
  /** Follows the number of choices, as in "3 selected". */
  @Input() selectedText = 'selected';
  @Input() allSelectedLabel?: string;
  /** The name of the property that holds a value's text. */
  @Input() displayKey?: string;
  /** Shows the choices themselves, not their number. */
  @Input() truncatedList = false;
  @Input() listDelimiter = ',';
  @Input() label?: string;
  @Input() override placeholder = 'Select';
  @Input() set placeHolder(text: string) {
    this.placeholder = text;
  }
  @Input() isReadOnly = false;
  @Input() expanded = false;
  @Input() basicMode = false;
  @Input() hideClearSelection = false;
  @Input() selectedItemCustomClass: string | null = null;
  @Input() filter = false;
  @Input() handleNoResult = false;
  @Input() noResultText = 'No results found.';
  @Input() clearSelectionText = 'Clear selected items';
  /** The options come page by page. */
  @Input() viewMoreOptions = false;
  @Input() viewMoreText = 'View More';
  @Input() ostrelSelectPaginationInfo?: KvrSelectPage;
  @Input() filterOptionsLoading = false;
  /** Options marked `beforeAll` or `afterAll` stand before or after the row that selects all. */
  @Input() customSelectAllPosition = false;
  /** Renders the list at the end of the page, where no element around the select can clip it. */
  @Input() popupDropdown = false;

  @Input({ transform: booleanAttribute })
  override get readonly(): boolean {
    return super.readonly;
  }
  override set readonly(readonly: boolean) {
    super.readonly = readonly;
    this.isReadOnly = readonly;
  }

  @Input()
  get value(): unknown[] | null | undefined {
    return this.list();
  }
  set value(value: unknown[] | null | undefined) {
    this.writeValue(value);
    this.stateChanges.next();
  }

  @Input()
  get dropdownVisible(): boolean {
    return this.isOpen();
  }
  set dropdownVisible(visible: boolean) {
    this.isOpen.set(visible);
  }

  /** The choices that stand above the options of a filter, which need not be among them. */
  @Input()
  get _currentSelectedOptions(): KvrSelectChoice[] {
    return this.choices();
  }
  set _currentSelectedOptions(choices: KvrSelectChoice[] | null | undefined) {
    this.choices.set(choices ?? []);
    if (choices?.length) this.list.set(choices.map(({ value }) => value));
  }

  @Output() readonly queryChange = new EventEmitter<string>();
  @Output() readonly selectOption = new EventEmitter<KvrSelectChoice[]>();
  @Output() readonly clickedOutside = new EventEmitter<void>();
  @Output() readonly ostrelSelectPaginationInfoRequest = new EventEmitter<KvrSelectPage>();

  constructor() {
    super();
    if (this.element.localName === 'kvr-multi-select') {
      console.warn('kvr-multi-select & kvr-multi-option selectors will be deprecated. Please use ostrel-select & ostrel-option');
    }
    // A form may disable the select while its list is open.
    effect(() => this.isDisabled && this.isOpen.set(false));
    this.leaving = clicksOutside(() => this.parts, inject(KvrClickService), inject(KvrTouchService)).subscribe(target =>
      this.leftFor(target),
    );
  }

  ngOnInit(): void {
    if (!this.multiple && this.canSelectAll) {
      throw new Error('Should not include `Select All` option if multiple selection is disabled');
    }
    // The list may be open from the start.
    this.focusFilter();
  }

  ngOnChanges({ _currentSelectedOptions: choices }: SimpleChanges): void {
    if (choices && this.isOpen()) this.focused = true;
  }

  override ngOnDestroy(): void {
    this.leaving.unsubscribe();
    super.ngOnDestroy();
  }

  /** Existing callers rely on this: an empty list counts as a value. */
  get empty(): boolean {
    return !this.list();
  }

  protected get version2(): boolean {
    return !!this.config.isFormV2Enabled;
  }

  protected get isBasic(): boolean {
    return this.basicMode && !this.version2;
  }

  protected get labelId(): string {
    return `kvr-multi-select-${this.label?.replaceAll(' ', '-') || 'default'}`;
  }

  protected labelOf(value: unknown): string | undefined {
    return this.options().find(option => option.value === value)?.label;
  }

  protected get hasMore(): boolean {
    return this.viewMoreOptions && (this.ostrelSelectPaginationInfo?.remaining ?? 0) > 0;
  }

  protected get arrow(): 'up' | 'down' | null {
    const free = this.version2 || !(this.filter ? this.query() : this.displayInfo);
    if (this.isOpen()) return free ? 'up' : null;
    return free || this.filter ? 'down' : null;
  }

  protected get canClear(): boolean {
    if (this.hideClearSelection || this.isDisabled || this.isReadOnly) return false;
    if (this.filter) return this.isOpen() && !!this.query();
    return this.version2 ? !!this.values.length : !!this.displayInfo;
  }

  private get values(): unknown[] {
    const list = this.list();
    // A form may begin with an empty text.
    return Array.isArray(list) ? list : [];
  }

  /** What can be chosen. A value may stand twice in the list. */
  private get allValues(): unknown[] {
    return [...new Set(this.options().flatMap(option => (option.disabled ? [] : [option.value])))];
  }

  protected get chooseAllChecked(): boolean {
    // `allChosen` may be out of date: the form may have written other values, or the options may have changed.
    return this.allChosen() && this.allValues.every(value => this.isSelected(value));
  }

  nextOptionIndex(): number {
    return this.optionCount++;
  }

  isSelected(value: unknown): boolean {
    return this.values.includes(value);
  }

  textOf(value: unknown): unknown {
    const record = value as Record<string, unknown> | null;
    return this.displayKey && typeof record === 'object' && record && this.displayKey in record ? record[this.displayKey] : value;
  }

  describeOption(value: unknown, text?: string): void {
    this.texts.update(texts => texts.set(value, text));
  }

  /** What the closed select shows of its choice. */
  protected get displayInfo(): string {
    const { values } = this;
    if (!values.length) return '';
    if (values.length === 1) return `${this.texts().get(values[0]) || this.textOf(values[0])}`;
    if (this.truncatedList) return values.map(value => this.texts().get(value) ?? value).join(this.listDelimiter);
    return (values.length === this.allValues.length && this.allSelectedLabel) || `${values.length} ${this.selectedText}`;
  }

  /** A click on the closed select, or on the open one beside its list. */
  onClick(event: Event): void {
    if (!this.isOpen()) this.onQueryChange('');
    if (this.isDisabled || this.isReadOnly || (event.target as Element).id === 'clearAll') return;
    if (this.filter) this.showPopup();
    else this.togglePopup();
    this.focused = true;
    this.focusFilter();
    this.notifyTouched();
    // `detail` is 0 for a press by keyboard, after which the focus moves on to the list.
    if (this.isOpen() && !this.filter && (event as MouseEvent).detail === 0) this.later(() => this.rows[0]?.focus());
  }

  togglePopup(): void {
    if (this.isOpen()) this.hidePopup();
    else this.showPopup();
  }

  showPopup(): void {
    if (this.filter && !this.isOpen()) this.choices.set(this.choicesFor(this.values));
    this.isOpen.set(true);
  }

  hidePopup(): void {
    this.closeDropdown();
  }

  optionSelected(value: unknown): void {
    if (!this.multiple) {
      this.clearSelection();
      this.closeDropdown();
    }
    const { values } = this;
    this.allChosen.set(false);
    this.update(values.includes(value) ? values.filter(one => one !== value) : [...values, value]);
    if (!this.filter) return;
    this.selectOption.emit(this.choices());
    this.focusFilter();
  }

  toggleAllOptions(): void {
    if (this.chooseAllChecked) return this.clearSelection();
    const all = this.allValues;
    const others = this.filter ? this.values.filter(value => !all.includes(value)) : [];
    this.allChosen.set(true);
    this.update([...others, ...all]);
  }

  clearSelection(): void {
    if (this.version2 && !this.choices().length) this.closeDropdown();
    this.allChosen.set(false);
    this.update([]);
    if (!this.filter) return;
    this.selectOption.emit([]);
    this.focusFilter();
  }

  onQueryChange(query: string): void {
    this.query.set(query);
    if (this.viewMoreOptions) this.ostrelSelectPaginationInfoRequest.emit({ query, offset: 0, limit: this.page.limit });
    else this.queryChange.emit(query);
  }

  clearFilterInput(): void {
    this.onQueryChange('');
    this.focusFilter();
  }

  closeDropdown(event?: Event): void {
    event?.stopPropagation();
    if (!this.isOpen()) return;
    const hadFocus = this.panel()?.nativeElement.contains(document.activeElement);
    this.isOpen.set(false);
    if (hadFocus) this.later(() => this.shown()?.nativeElement.focus());
  }

  override writeValue(value: unknown): void {
    this.list.set(value as unknown[] | null);
    if (this.filter && this.isOpen()) this.choices.set(this.choicesFor(this.values));
  }

  onContainerClick(): void {}

  protected viewMore(): void {
    const { page } = this;
    this.ostrelSelectPaginationInfoRequest.emit({ ...page, query: this.query(), offset: page.offset + page.limit });
    this.focusFilter();
  }

  protected pressed(event: KeyboardEvent): void {
    if (event.key === 'Escape' && this.isOpen()) {
      // Only the list closes, not the dialog around the select.
      event.stopPropagation();
      this.closeDropdown();
      this.later(() => this.shown()?.nativeElement.focus());
    } else if (event.key === 'Tab') {
      // The browser moves the focus only after this event.
      setTimeout(() => this.leaveByKey());
    } else if (event.key === 'ArrowDown' || event.key === 'ArrowUp') {
      moveFocus(event, this.rows);
    } else if (event.key === 'Enter' && event.target instanceof HTMLInputElement) {
      // Enter would submit the form around the select.
      event.preventDefault();
      if (event.target.type === 'checkbox') event.target.click();
    }
  }

  /** Closes the list once Tab has left the select: it would cover the next element, and Escape would no longer reach it. */
  private leaveByKey(): void {
    const target = document.activeElement ?? document.body;
    if (this.parts.some(part => part?.contains(target))) return;
    this.leftFor(target);
    this.focused = false;
  }

  private get parts(): (HTMLElement | undefined)[] {
    return [this.element, this.panel()?.nativeElement];
  }

  private get rows(): HTMLElement[] {
    return [...(this.panel()?.nativeElement.querySelectorAll<HTMLElement>('input:enabled') ?? [])];
  }

  private get page(): KvrSelectPage {
    return this.ostrelSelectPaginationInfo ?? { query: '', offset: 0, limit: 11 };
  }

  private choicesFor(values: unknown[]): KvrSelectChoice[] {
    return values.map(
      value => this.choices().find(choice => choice.value === value && choice.label) ?? { value, label: this.labelOf(value) },
    );
  }

  private update(values: unknown[]): void {
    if (this.filter) this.choices.set(this.choicesFor(values));
    this.notifyTouched();
    this.notifyForm(values);
    this.writeValue(values);
  }

  private leftFor(target: Element): void {
    if (this.isOpen() && !ownParts.some(name => target.classList.contains(name))) {
      if (this.filter) {
        this.query.set('');
        this.queryChange.emit('');
      }
      this.isOpen.set(false);
      this.clickedOutside.emit();
    }
    if (!target.matches('ostrel-icon, button')) this.focused = false;
    this.changes.markForCheck();
  }

  private focusFilter(): void {
    if (this.filter) this.later(() => this.box()?.nativeElement.focus());
  }

  private later(act: () => void): void {
    afterNextRender(act, { injector: this.injector });
  }
}
