/*
 * Sends a new password and its confirmation through the password facade, together with the id that
 * the facade holds. The answer does not come back from the call but through the facade's streams:
 * the stage, and the message of a refusal. Since the facade keeps that stage, it is reset on
 * creation as well as before another attempt.
 */
import { ChangeDetectionStrategy, Component, computed, inject, linkedSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { LabelService, newPasswordForm, PasswordFacade, Stage } from '~/auth/core';

/** Takes the new password of a member who came by a mailed link. */
@Component({
  selector: 'osso-reset-password',
  standalone: false,
  templateUrl: './reset-password.component.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OssoResetPasswordComponent {
  private readonly passwords = inject(PasswordFacade);

  protected readonly labels = toSignal(inject(LabelService).getLabels('RESET_PASSWORD'), { requireSync: true });
  protected readonly Stage = Stage;
  protected readonly stage = toSignal(this.passwords.resetPasswordStage$);
  protected readonly form = newPasswordForm();
  /** From a request to its answer: the link is good for one of them. */
  protected readonly isSending = linkedSignal({ source: this.stage, computation: () => false });

  private readonly id = toSignal(this.passwords.resetPasswordId$);
  private readonly refusal = toSignal(this.passwords.resetPasswordErrorMessage$);
  protected readonly failure = computed(() => {
    // The text of a server error is no label key, so it is mapped to one. Any other refusal is
    // itself the key, and one without a label adds nothing after the general message.
    const key = this.refusal() === 'Internal server error' ? 'INTERNAL_FAILURE_MESSAGE' : (this.refusal() ?? '');
    return `${this.labels().GENERAL_FAILURE_MESSAGE} ${this.labels()[key] ?? ''}`;
  });

  constructor() {
    this.tryAgain();
  }

  protected submit(): void {
    const { newPassword, confirmPassword } = this.form.getRawValue();
    this.isSending.set(true);
    this.passwords.resetPassword(this.id() ?? '', newPassword, confirmPassword);
  }

  protected tryAgain(): void {
    this.form.reset();
    this.passwords.resetResetPasswordStage();
  }
}
