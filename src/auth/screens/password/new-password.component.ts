import { booleanAttribute, ChangeDetectionStrategy, Component, Input } from '@angular/core';
import type { LabelGroup, NewPasswordForm } from '~/auth/core';
import { missingInPassword } from './missing-in-password';

/** The two fields in which members choose a password. */
@Component({
  selector: 'auth-new-password',
  standalone: false,
  template: `
    <auth-password-field
      class="auth-password-step__control"
      [control]="form.controls.newPassword"
      [label]="labels['NEW_PASSWORD_LABEL']"
      [placeholder]="labels['NEW_PASSWORD_PLACEHOLDER']"
      [error]="passwordError"
      [errorIcon]="errorIcon"
    />
    <auth-password-field
      [control]="form.controls.confirmPassword"
      [label]="labels['CONFIRM_PASSWORD_LABEL']"
      [placeholder]="labels['CONFIRM_PASSWORD_PLACEHOLDER']"
      [error]="form.controls.confirmPassword.hasError('noMatch') ? labels['CONFIRM_PASSWORD_ERROR_MESSAGE'] : ''"
      [errorIcon]="errorIcon"
    />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NewPasswordComponent {
  @Input({ required: true }) form!: NewPasswordForm;
  @Input({ required: true }) labels!: LabelGroup;
  @Input({ transform: booleanAttribute }) errorIcon = false;

  protected get passwordError(): string {
    const { newPassword } = this.form.controls;
    return newPassword.hasError('pattern') ? this.labels[missingInPassword(newPassword.value)] : '';
  }
}
