import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ExpiredPasswordScreen } from '~/auth/core';

@Component({
  selector: 'osso-expired-password',
  standalone: false,
  template: `
    @if (stage() === Stage.SUCCESS) {
      <solvance-auth-container>
        <solvance-auth-title>{{ labels().MAIN_TITLE }}</solvance-auth-title>
        <solvance-auth-description>{{ labels().EXPIRED_PASSWORD_MESSAGE }}</solvance-auth-description>
        <solvance-auth-to-login variant="outline">{{ labels().CONTINUE_BUTTON }}</solvance-auth-to-login>
      </solvance-auth-container>
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OssoExpiredPasswordComponent extends ExpiredPasswordScreen {}
