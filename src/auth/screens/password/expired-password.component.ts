import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { LabelService, PasswordFacade, Stage } from '~/auth/core';

/** Mails a link for a new password to whom the identity provider sent here, and tells of it once the mail is on its way. */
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
export class OssoExpiredPasswordComponent {
  private readonly passwords = inject(PasswordFacade);

  protected readonly labels = toSignal(inject(LabelService).getLabels('EXPIRED_PASSWORD'), { requireSync: true });
  protected readonly Stage = Stage;
  protected readonly stage = toSignal(this.passwords.forgotPasswordStage$);

  constructor() {
    this.passwords.resetForgotPasswordStage();
    this.passwords.requestExpiredPasswordEmail();
  }
}
