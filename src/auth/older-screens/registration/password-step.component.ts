/*
 * Asks for the new password and its confirmation in one page of the registration, by passing the
 * parent's form group and the texts to the shared pair of fields.
 */
import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { injectLabels, type NewPasswordForm } from '~/auth/core';

@Component({
  selector: 'password-step',
  standalone: false,
  template: `
    <ostrel-auth-message>{{ labels().PASSWORD_MESSAGE }}</ostrel-auth-message>
    <ostrel-auth-new-password [form]="passwordForm" [labels]="labels()" />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OstrelPasswordStepComponent {
  @Input({ required: true }) passwordForm!: NewPasswordForm;

  protected readonly labels = injectLabels('REGISTRATION');
}
