import { ChangeDetectionStrategy, Component } from '@angular/core';
import { injectLabels } from '~/auth/core';

/** Sends the new member to the mail that confirms the account. */
@Component({
  selector: 'confirm-step',
  standalone: false,
  template: `
    <solvance-auth-container [goBackButton]="false">
      <div class="auth-confirm-step" [solvanceSpacing]="{ pt: 's40' }">
        <solvance-auth-title>{{ labels().CONFIRM_REGISTRATION_TITLE }}</solvance-auth-title>
        <solvance-auth-description>{{ labels().CONFIRM_REGISTRATION_MESSAGE }}</solvance-auth-description>
        <solvance-auth-description typography="button-2" [spacing]="{ mt: 's24', mb: 's0' }">
          {{ labels().EAMIL_REACH_INBOX_MESSAGE }}
        </solvance-auth-description>
        <solvance-auth-to-login variant="outline">{{ labels().CLOSE_BUTTON }}</solvance-auth-to-login>
      </div>
    </solvance-auth-container>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ConfirmStepComponent {
  protected readonly labels = injectLabels('REGISTRATION');
}
