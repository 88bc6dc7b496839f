/*
 * Shows how the confirmation of a new account went. The base class supplies the status and the
 * texts of the outcome; the template stays blank while the status is INITIAL, and treats each
 * later status but SUCCESS as a failure, with a support line.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { injectLabels, RegistrationVerifyScreen } from '~/auth/core';

@Component({
  selector: 'osso-registration-verify',
  standalone: false,
  template: `
    @if (status() !== Stage.INITIAL) {
      <auth-container>
        <div container-body>
          <ostrel-auth-title icon="account_circle" alt="Account">{{ registrationLabels().MAIN_TITLE }}</ostrel-auth-title>
          @if (status() === Stage.SUCCESS) {
            <ostrel-auth-message>{{ labels().SUCCESS_MESSAGE }}</ostrel-auth-message>
          } @else {
            <ostrel-auth-message>{{ labels().FAILED_MESSAGE }}</ostrel-auth-message>
            <ostrel-auth-support-line />
          }
        </div>
        <button container-footer ostrel-button ostrelAuthToLogin type="button" expandedOn="large">
          {{ status() === Stage.SUCCESS ? labels().LOGIN_BUTTON : labels().RETURN_BUTTON }}
        </button>
      </auth-container>
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OstrelOssoRegistrationVerifyComponent extends RegistrationVerifyScreen {
  /**
   * The title comes from the wizard's own texts, since the inherited labels hold those of the
   * outcome.
   */
  protected readonly registrationLabels = injectLabels('REGISTRATION');
}
