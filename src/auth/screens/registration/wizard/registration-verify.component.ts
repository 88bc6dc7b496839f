import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RegistrationVerifyScreen } from '~/auth/core';

@Component({
  selector: 'osso-registration-verify',
  standalone: false,
  template: `
    <solvance-auth-container [goBackButton]="false">
      <div [solvanceSpacing]="{ pt: 's56' }">
        <solvance-auth-title [step]="status()">{{ labels().MAIN_TITLE }}</solvance-auth-title>
        @switch (status()) {
          @case (Stage.SUCCESS) {
            <solvance-auth-description>{{ labels().SUCCESS_MESSAGE }}</solvance-auth-description>
            <solvance-auth-to-login>{{ labels().LOGIN_BUTTON }}</solvance-auth-to-login>
          }
          @case (Stage.FAILURE) {
            <solvance-auth-description>{{ labels().FAILED_MESSAGE }}</solvance-auth-description>
            <solvance-auth-to-login>{{ labels().RETURN_BUTTON }}</solvance-auth-to-login>
          }
        }
      </div>
    </solvance-auth-container>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OssoRegistrationVerifyComponent extends RegistrationVerifyScreen {}
