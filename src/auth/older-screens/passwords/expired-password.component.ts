import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ExpiredPasswordScreen } from '~/auth/core';

@Component({
  selector: 'osso-expired-password',
  standalone: false,
  template: `
    @if (stage() === Stage.SUCCESS) {
      <auth-container [goBackButton]="true">
        <div container-body>
          <ostrel-auth-title icon="lock" alt="Reset Password">{{ labels().MAIN_TITLE }}</ostrel-auth-title>
          <ostrel-auth-message>{{ labels().EXPIRED_PASSWORD_MESSAGE }}</ostrel-auth-message>
          <ostrel-auth-support-line />
        </div>
        <button container-footer ostrel-button ostrelAuthToLogin type="button" expandedOn="large">
          {{ labels().CONTINUE_BUTTON }}
        </button>
      </auth-container>
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OstrelOssoExpiredPasswordComponent extends ExpiredPasswordScreen {}
