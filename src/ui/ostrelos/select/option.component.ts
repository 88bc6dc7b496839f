import {
  ChangeDetectionStrategy,
  Component,
  inject,
  Input,
  type OnChanges,
  type SimpleChanges,
  ViewEncapsulation,
} from '@angular/core';

/** What an option asks of the select around it. */
export abstract class KvrOptionParent {
  abstract readonly multiple: boolean;
  abstract readonly filter: boolean;
  abstract nextOptionIndex(): number;
  abstract isSelected(value: unknown): boolean;
  abstract textOf(value: unknown): unknown;
  abstract optionSelected(value: unknown): void;
  /** The text that stands for the value in the closed select. */
  abstract describeOption(value: unknown, text?: string): void;
}

/** One row of a select. */
@Component({
  selector: 'ostrel-option, kvr-multi-option',
  standalone: false,
  template: `
    @if (!(select.filter && selected)) {
      <div class="kvr-c-multi-option" [class.kvr-c-multi-option--disabled]="disabled">
        <div class="kvr-c-multi-option__container">
          <input type="checkbox" [id]="id" [checked]="selected" [disabled]="disabled" (click)="choose($event)" />
          <label class="kvr-c-multi-option__label" [attr.for]="id" (click)="follow($event)"><ng-content /></label>
        </div>
      </div>
    }
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrOptionComponent implements OnChanges {
  protected readonly select = inject(KvrOptionParent);
  private readonly index = this.select.nextOptionIndex();

  @Input() value: unknown;
  /** The option's text in the list of current choices, which a select with a filter shows. */
  @Input() label?: string;
  /** The text of the closed select while this is the only choice. */
  @Input() selectedValue?: string;
  @Input() disabled = false;

  ngOnChanges({ value, selectedValue }: SimpleChanges): void {
    if (selectedValue || (value && this.selectedValue)) this.select.describeOption(this.value, this.selectedValue);
  }

  get selected(): boolean {
    return this.select.isSelected(this.value);
  }

  protected get id(): string {
    return `${this.select.textOf(this.value)}-${this.index}`;
  }

  protected choose(event: Event): void {
    event.stopPropagation();
    // With a single choice, a second click must not uncheck the box.
    if (!this.select.multiple) event.preventDefault();
    this.select.optionSelected(this.value);
  }

  /** A click on a link in the label doesn't reach the checkbox, so the option is chosen here. */
  protected follow({ target }: Event): void {
    if (!this.disabled && (target as Element).closest('label a[href]')) this.select.optionSelected(this.value);
  }
}
