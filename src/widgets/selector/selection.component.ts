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

  /** A value that none of the options has is given up, but for the one that the control comes with. */
  @Input()
  get options(): SelectionOption[] {
    return this._options;
  }
  set options(options: SelectionOption[] | undefined) {
    this._options = options ?? [];
    if (this.control && this.control.value !== null && !this.options.some(({ value }) => value === this.control?.value))
      this.choose(null);
  }

  /** Comes after the options, so that the first of these don't judge its value. */
  @Input() control?: FormControl<unknown>;

  isSelected({ value }: SelectionOption): boolean {
    // Before the page's data have a value, none is chosen.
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
