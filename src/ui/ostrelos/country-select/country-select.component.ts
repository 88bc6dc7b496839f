import {
  afterNextRender,
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  computed,
  contentChildren,
  ElementRef,
  EventEmitter,
  HostAttributeToken,
  inject,
  Injector,
  Input,
  Output,
  signal,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { type ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { FormBoundDirective, moveFocus } from '~/ui/core';
import { KvrConfigService } from '../foundation';
import { KvrCountrySelectOptionComponent } from './country-select-option.component';

interface Row {
  value: unknown;
  flag: string;
  option: KvrCountrySelectOptionComponent;
}

let count = 0;

/** Countries with their flags, to choose one or several from. The member narrows them by typing. */
@Component({
  selector: 'ostrel-country-select',
  standalone: false,
  templateUrl: './country-select.component.html',
  styleUrl: './country-select.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: KvrCountrySelectComponent, multi: true }],
  inputs: ['isDisabled'],
})
export class KvrCountrySelectComponent extends FormBoundDirective implements ControlValueAccessor {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly changes = inject(ChangeDetectorRef);
  private readonly injector = inject(Injector);
  private readonly config = inject(KvrConfigService);
  private readonly isWrittenRequired = inject(new HostAttributeToken('required'), { optional: true }) !== null;

  private readonly options = contentChildren(KvrCountrySelectOptionComponent);
  private readonly input = viewChild.required<ElementRef<HTMLInputElement>>('input');
  private readonly list = viewChild<ElementRef<HTMLElement>>('list');

  /** One value, or a list of them. */
  private readonly value = signal<unknown>('');
  protected readonly query = signal('');
  protected readonly _isFocused = signal(false);
  protected readonly _isOpened = signal(false);

  private readonly rows = computed<Row[]>(() =>
    this.options().map(option => {
      const flag = (option.flag() ?? '').toLowerCase();
      return { value: option.value() || option.flag() || '', flag, option };
    }),
  );
  protected readonly chosen = computed(() => this.rows().filter(row => this.isChosen(row)));

  @Input() inputId = `kvr-country-select-${++count}`;
  @Input() isReadonly = false;
  @Input() multiple = false;
  @Input() expanded = false;
  /** The `z-index` of the list. */
  @Input() zIndex = 1;
  /** Marks chosen rows by their look instead of by check boxes. */
  @Input() altSelection = false;
  /** The owner of the options filters them, by the text that `queryChanged` emits. */
  @Input() customFilter = false;
  @Input() label = 'Country select';
  @Input() placeholder = 'Select a Country';
  /** Shown for several countries, with their number in place of "{value}". */
  @Input() selectedLabel = '{value} selected';
  /** Renders the list at the end of the page, where no element around the select can clip it. */
  @Input() usePortal = false;
  @Input() handleNoResult = false;
  @Input() noResultText = 'No results found.';
  @Input() required: unknown = false;

  @Output() readonly opened = new EventEmitter<void>();
  @Output() readonly closed = new EventEmitter<void>();
  @Output() readonly queryChanged = new EventEmitter<string>();
  @Output() readonly onSelect = new EventEmitter<unknown>();

  protected get version2(): boolean {
    return !!this.config.isFormV2Enabled;
  }

  protected get look(): string {
    return `kvr-c-country-select--${this.version2 ? 'version2' : 'default'}`;
  }

  protected get isRequired(): boolean {
    return this.isWrittenRequired || this.required === true;
  }

  protected get isFixed(): boolean {
    return this.isDisabled || this.isReadonly;
  }

  protected get countLabel(): string {
    return this.selectedLabel.replace('{value}', `${this.chosen().length}`);
  }

  protected get filtered(): Row[] {
    const query = this.query().trim().toLocaleLowerCase();
    if (!query || this.customFilter) return this.rows();
    return this.rows().filter(({ option }) => option.label().toLocaleLowerCase().includes(query));
  }

  protected isChosen({ value }: Row): boolean {
    const chosen = this.value();
    // The empty text stands for no choice.
    return Array.isArray(chosen) ? chosen.includes(value) : chosen === value && value !== '';
  }

  open(): void {
    if (this._isOpened() || this.isFixed) return;
    const [only, ...more] = this.chosen();
    if (this.version2 && only && !more.length) this.query.set(only.option.label());
    this._isFocused.set(true);
    this._isOpened.set(true);
    this.notifyTouched();
    this.focusInput();
    this.opened.emit();
  }

  close(): void {
    if (!this._isOpened()) return;
    const hadFocus = this.list()?.nativeElement.contains(document.activeElement);
    this._isOpened.set(false);
    if (!this.version2 || hadFocus) this.focusInput();
    this.closed.emit();
  }

  focus(): void {
    this._isFocused.set(true);
  }

  blur(): void {
    if (!this.hasFocus) this._isFocused.set(false);
  }

  writeValue(value: unknown): void {
    this.value.set(value);
  }

  protected toggle(event: Event): void {
    if ((event.target as Element).closest('input, button')) return;
    event.preventDefault();
    if (this._isOpened()) this.close();
    else this.open();
  }

  protected typed(query: string): void {
    this.query.set(query);
    this.notifyTouched();
    this.queryChanged.emit(query);
  }

  protected choose(event: Event, row: Row): void {
    event.preventDefault();
    event.stopPropagation();
    if (row.option.disabled()) return this.report(this.value());
    this.onSelect.emit(row.value);
    if (!this.multiple) {
      this.report(row.value);
      this.close();
      return;
    }
    const chosen = this.chosen();
    // Keeps the chosen values in the order of the options.
    this.report(this.rows().flatMap(one => (chosen.includes(one) !== (one === row) ? [one.value] : [])));
  }

  protected clear(event: Event): void {
    event.preventDefault();
    event.stopPropagation();
    this.query.set('');
    this.report(this.multiple ? [] : '');
    this.close();
  }

  protected pressed(event: KeyboardEvent): void {
    if (this.isFixed) return;
    const { key } = event;
    if (!this._isOpened()) {
      if (key !== ' ' && key !== 'Enter') return;
      event.preventDefault();
      this.open();
    } else if (key === 'Escape') {
      event.preventDefault();
      // Only the list closes, not the dialog around the select.
      event.stopPropagation();
      this.close();
    } else if (key === 'Enter') {
      // Enter would submit the form around the select.
      event.preventDefault();
    } else if (key === 'ArrowDown' || key === 'ArrowUp') {
      const rows = this.list()?.nativeElement.querySelectorAll<HTMLElement>('[role=option]:not([disabled])') ?? [];
      moveFocus(event, [...rows]);
    }
  }

  /** During `focusout`, the next element doesn't have the focus yet. */
  protected left(): void {
    setTimeout(() => {
      if (this.hasFocus) return;
      this.blur();
      if (this._isOpened()) {
        this._isOpened.set(false);
        this.closed.emit();
      }
    });
  }

  private get hasFocus(): boolean {
    return [this.element, this.list()?.nativeElement].some(element => element?.contains(document.activeElement));
  }

  private report(value: unknown): void {
    this.value.set(value);
    this.notifyTouched();
    this.notifyForm(value);
  }

  private focusInput(): void {
    const input = this.input().nativeElement;
    const focus = () => {
      input.focus();
      // What the member types replaces the chosen country's name.
      input.select();
    };
    afterNextRender(focus, { injector: this.injector });
  }
}
