import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import type { FormControl } from '@angular/forms';

/** The e-mail address of a sign-in form. */
@Component({
  selector: 'auth-email-field',
  standalone: false,
  template: `
    <solvance-control>
      <solvance-label>{{ label }}</solvance-label>
      <input solvanceInput type="email" autocomplete="email" required [formControl]="control" [placeholder]="placeholder" />
      @if (error) {
        <solvance-error>{{ error }}</solvance-error>
      }
    </solvance-control>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AuthEmailFieldComponent {
  @Input({ required: true }) control!: FormControl<string>;
  @Input() label = '';
  @Input() placeholder = '';
  /** The message that shows when the address is invalid. */
  @Input() error = '';
}
