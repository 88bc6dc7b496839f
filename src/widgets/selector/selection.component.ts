import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';
import type { FormControl } from '@angular/forms';

export interface SelectionOption {
  label: unknown;
  value: unknown;
}

/** A row of chips, of which one can be chosen. */
@Component({
  selector: 'mp-selection',
  template: `<div class="selectable-labels">
    @for (option of options; track $index) {
      <ostrel-chip
        class="selectable-labels__chip"
        uiPressable
        [attr.aria-pressed]="isSelected(option)"
        [theme]="getTheme(option)"
        [isRemovable]="false"
        (click)="doClick(option)"
        >{{ option.label }}</ostrel-chip
      >
    }
  </div>`,
  styleUrl: './selection.component.scss',
  standalone: false,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MpSelectionComponent {
  private _options: SelectionOption[] = [];

  @Input() defaultTheme?: string = '';
  @Input() selectedTheme?: string = 'primary';

  /** New options clear a value that none of them has. The first ones don't clear the control's initial value. */
  @Input()
  get options(): SelectionOption[] {
    return this._options;
  }
  set options(options: SelectionOption[] | undefined) {
    this._options = options ?? [];
    if (this.control && this.control.value !== null && !this.options.some(({ value }) => value === this.control?.value))
      this.choose(null);
  }

  /** To be bound after `options`, so that the first options don't clear its value. */
  @Input() control?: FormControl<unknown>;

  isSelected({ value }: SelectionOption): boolean {
    // Until the page's data have a value, no chip is chosen.
    return !!this.control && (this.control.value ?? null) === value;
  }

  doClick(option: SelectionOption): void {
    this.choose(this.isSelected(option) ? null : option.value);
  }

  getTheme(option: SelectionOption): string | undefined {
    return this.isSelected(option) ? this.selectedTheme : this.defaultTheme;
  }

  private choose(value: unknown): void {
    this.control?.setValue(value);
  }
}
