/*
 * Asks for the email address in one page of the registration, by handing the parent's control and
 * the texts to a shared field, so checks and value stay with the parent.
 */
import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { type EmailForm, injectLabels } from '~/auth/core';

@Component({
  selector: 'email-step',
  standalone: false,
  template: `
    <ostrel-auth-message>{{ labels().EMAIL_MESSAGE }}</ostrel-auth-message>
    <ostrel-auth-email-field [control]="emailForm.controls.email" [labels]="labels()" />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OstrelEmailStepComponent {
  @Input({ required: true }) emailForm!: EmailForm;

  protected readonly labels = injectLabels('REGISTRATION');
}
