import {
  ChangeDetectionStrategy,
  Component,
  HostAttributeToken,
  Input,
  ViewEncapsulation,
  booleanAttribute,
  inject,
  numberAttribute,
} from '@angular/core';
import { SolvanceDatepickerIntl } from '../calendar';
import type { SolvanceDatepickerComponent } from './datepicker.component';

/** The button in a form field that opens its datepicker. */
@Component({
  selector: 'solvance-datepicker-toggle',
  exportAs: 'solvanceDatepickerToggle',
  standalone: false,
  template: `
    <button
      solvance-button
      type="button"
      class="solvance-spacer--padding-right-small-4"
      icon="date_range"
      iconSheet="legacy_kvrui"
      solvanceSize="large"
      [variant]="disabled ? 'circle' : 'circle-reverse'"
      [color]="iconColor"
      [disabled]="disabled"
      [tabIndex]="tabIndex"
      [attr.aria-label]="ariaLabel || intl.openCalendarLabel"
      (click)="open($event)"
    ></button>
  `,
  encapsulation: ViewEncapsulation.None,
  // Not `OnPush`: the button depends on the datepicker and its date input, whose changes reach no input of its own.
  changeDetection: ChangeDetectionStrategy.Default,
  host: {
    class: 'solvance-datepicker-toggle',
    '[attr.tabindex]': 'disabled ? null : -1',
    '[attr.aria-label]': 'null',
    '[attr.data-solvance-calendar]': 'datepicker?.id',
    '[class.solvance-datepicker-toggle-active]': 'datepicker?.panelOpen',
  },
})
export class SolvanceDatepickerToggleComponent {
  protected readonly intl = inject(SolvanceDatepickerIntl);
  private disabledAlone = false;

  @Input() datepicker?: SolvanceDatepickerComponent;
  @Input() iconColor = 'primary';
  @Input('aria-label') ariaLabel?: string;
  @Input({ transform: (value: unknown) => numberAttribute(value, 0) }) tabIndex = numberAttribute(
    inject(new HostAttributeToken('tabindex'), { optional: true }),
    0,
  );

  @Input({ transform: booleanAttribute })
  get disabled(): boolean {
    return this.disabledAlone || !!this.datepicker?.disabled || !!this.datepicker?.origin()?.disabled;
  }
  set disabled(disabled: boolean) {
    this.disabledAlone = disabled;
  }

  protected open(event: Event): void {
    // The click must not reach the form field, which would give the focus back to its control.
    event.stopPropagation();
    this.datepicker?.open();
  }
}
