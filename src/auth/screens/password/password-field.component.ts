import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';
import type { FormControl } from '@angular/forms';

/** A password field whose text can be shown. */
@Component({
  selector: 'auth-password-field',
  standalone: false,
  templateUrl: './password-field.component.html',
  styleUrl: './password-field.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'auth-password-field' },
})
export class PasswordFieldComponent {
  @Input({ required: true }) control!: FormControl<string>;
  @Input() label = '';
  @Input() placeholder = '';
  /** The message that shows when the password is invalid. */
  @Input() error = '';
  @Input() errorIcon = false;
}
