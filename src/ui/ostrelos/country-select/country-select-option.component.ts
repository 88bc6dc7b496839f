import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** Describes one country to the select around it, which draws it. */
@Component({
  selector: 'ostrel-country-select-option',
  standalone: false,
  template: '',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrCountrySelectOptionComponent {
  /** The country's code. */
  readonly flag = input<string>();
  /** May hold HTML. */
  readonly label = input('');
  readonly value = input<unknown>();
  readonly disabled = input(false);
}
