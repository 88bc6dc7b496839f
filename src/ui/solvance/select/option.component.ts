import {
  type AfterViewChecked,
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  EventEmitter,
  InjectionToken,
  Input,
  Output,
  ViewChild,
  ViewEncapsulation,
  booleanAttribute,
  inject,
  signal,
} from '@angular/core';
import { nextSolvanceId } from '../styling';
import { SOLVANCE_OPTION_GROUP } from './option-group.component';

/** What an option asks of the list that it stands in. */
export interface SolvanceOptionParent {
  readonly multiple: boolean;
  isSelected(option: SolvanceOptionComponent): boolean;
  isActive(option: SolvanceOptionComponent): boolean;
  /** The member's choice. */
  choose(option: SolvanceOptionComponent): void;
}

export const SOLVANCE_OPTION_PARENT_COMPONENT = new InjectionToken<SolvanceOptionParent>('SOLVANCE_OPTION_PARENT_COMPONENT');

export class SolvanceOptionSelectionChange {
  constructor(
    readonly source: SolvanceOptionComponent,
    readonly selected: boolean,
  ) {}
}

/** One row of a select. */
@Component({
  selector: 'solvance-option',
  standalone: false,
  templateUrl: './option.component.html',
  styleUrl: './option.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    role: 'option',
    class: 'solvance-option',
    '[id]': 'id',
    '[attr.tabindex]': 'disabled ? -1 : 0',
    '[attr.aria-selected]': 'selected',
    '[attr.aria-disabled]': 'disabled',
    '[class.solvance-option--selected]': 'selected',
    '[class.solvance-option--multiple]': 'multiple',
    '[class.solvance-option--disabled]': 'disabled',
    '[class.solvance-option--active]': 'active',
    '[class.solvance-option--select-all]': 'selectAll',
    '(click)': 'choose()',
    '(keydown.enter)': '$event.preventDefault(); choose()',
    '(keydown.space)': '$event.preventDefault(); choose()',
  },
})
export class SolvanceOptionComponent implements AfterViewChecked {
  private readonly parent = inject(SOLVANCE_OPTION_PARENT_COMPONENT, { optional: true });
  private readonly group = inject(SOLVANCE_OPTION_GROUP, { optional: true });
  readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  @ViewChild('text', { static: true }) private readonly textElement!: ElementRef<HTMLElement>;
  // Signals, so that the select follows rows that change later, with their translation for example.
  private readonly currentText = signal('');
  private readonly currentValue = signal<unknown>(undefined);
  private disabledAlone = false;

  @Input() id: string = nextSolvanceId('solvance-option');
  /** Makes this the row of a multiple select that selects all others. */
  @Input({ transform: booleanAttribute }) selectAll = false;
  /** Shown for the option once it is selected, in place of its text. */
  @Input() displayValue?: unknown;

  @Input()
  get value(): unknown {
    return this.currentValue();
  }
  set value(value: unknown) {
    this.currentValue.set(value);
  }

  @Input({ transform: booleanAttribute })
  get disabled(): boolean {
    return this.disabledAlone || !!this.group?.disabled;
  }
  set disabled(disabled: boolean) {
    this.disabledAlone = disabled;
  }

  @Output() readonly selectionChange = new EventEmitter<SolvanceOptionSelectionChange>();

  get selected(): boolean {
    return !!this.parent?.isSelected(this);
  }

  get active(): boolean {
    return !!this.parent?.isActive(this);
  }

  get multiple(): boolean {
    return !!this.parent?.multiple;
  }

  getLabel(): string {
    return String(this.displayValue ?? this.currentText());
  }

  ngAfterViewChecked(): void {
    this.currentText.set(this.textElement.nativeElement.textContent?.trim() ?? '');
  }

  protected choose(): void {
    if (!this.disabled) this.parent?.choose(this);
  }
}
