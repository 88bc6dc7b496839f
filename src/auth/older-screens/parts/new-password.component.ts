import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import type { LabelGroup, NewPasswordForm } from '~/auth/core';

/** The two fields in which members choose a password. */
@Component({
  selector: 'ostrel-auth-new-password',
  standalone: false,
  template: `
    <ostrel-auth-field [label]="labels['NEW_PASSWORD_LABEL']" [error]="labels['NEW_PASSWORD_ERROR_MESSAGE']">
      <input
        class="auth-c-container--input"
        name="newPassword"
        type="password"
        autocomplete="new-password"
        [formControl]="form.controls.newPassword"
        [placeholder]="labels['NEW_PASSWORD_PLACEHOLDER']"
      />
    </ostrel-auth-field>
    <ostrel-auth-field [label]="labels['CONFIRM_PASSWORD_LABEL']" [error]="labels['CONFIRM_PASSWORD_ERROR_MESSAGE']">
      <input
        class="auth-c-container--input"
        name="confirmPassword"
        type="password"
        autocomplete="new-password"
        [formControl]="form.controls.confirmPassword"
        [placeholder]="labels['CONFIRM_PASSWORD_PLACEHOLDER']"
      />
    </ostrel-auth-field>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OstrelNewPasswordComponent {
  @Input({ required: true }) form!: NewPasswordForm;
  @Input({ required: true }) labels!: LabelGroup;
}
