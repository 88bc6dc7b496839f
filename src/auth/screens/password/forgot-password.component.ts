import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { emailForm, LabelService, PasswordFacade, Stage } from '~/auth/core';

/** Mails a link for a new password. */
@Component({
  selector: 'solvance-auth-forgot-password',
  standalone: false,
  templateUrl: './forgot-password.component.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceAuthForgotPasswordComponent {
  private readonly passwords = inject(PasswordFacade);

  protected readonly labels = toSignal(inject(LabelService).getLabels('FORGOT_PASSWORD'), { requireSync: true });
  protected readonly Stage = Stage;
  protected readonly stage = toSignal(this.passwords.forgotPasswordStage$);
  protected readonly form = emailForm();

  constructor() {
    this.tryAgain();
  }

  protected submit(): void {
    this.passwords.requestForgotPasswordEmail(this.form.getRawValue().email);
  }

  protected tryAgain(): void {
    this.passwords.resetForgotPasswordStage();
  }
}
