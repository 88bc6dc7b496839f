// The behaviour of these screens. Each front end has templates of its own for them.
import { computed, inject, linkedSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { AUTHENTICATION_CONFIG } from '../config/tokens';
import { injectLabels } from '../labels/label.service';
import { AuthNavigation } from '../session/navigation';
import { emailForm, newPasswordForm } from './member-forms';
import { Stage } from '../store/osso.types';
import { PasswordFacade } from './password.facade';
import { RegistrationFacade } from './registration.facade';

/** Mails a link for a new password. */
export abstract class ForgotPasswordScreen {
  private readonly passwords = inject(PasswordFacade);

  protected readonly labels = injectLabels('FORGOT_PASSWORD');
  protected readonly Stage = Stage;
  protected readonly stage = toSignal(this.passwords.forgotPasswordStage$);
  protected readonly form = emailForm();
  /** True from the request to its answer: a second request would send a second mail. */
  protected readonly isSending = linkedSignal({ source: this.stage, computation: () => false });

  constructor() {
    this.tryAgain();
  }

  protected submit(): void {
    this.isSending.set(true);
    this.passwords.requestForgotPasswordEmail(this.form.getRawValue().email);
  }

  protected tryAgain(): void {
    this.passwords.resetForgotPasswordStage();
  }
}

/** Mails a link for a new password to a member whom the identity provider has sent here, and says so once the mail is on its way. */
export abstract class ExpiredPasswordScreen {
  private readonly passwords = inject(PasswordFacade);

  protected readonly labels = injectLabels('EXPIRED_PASSWORD');
  protected readonly Stage = Stage;
  protected readonly stage = toSignal(this.passwords.forgotPasswordStage$);

  constructor() {
    this.passwords.resetForgotPasswordStage();
    this.passwords.requestExpiredPasswordEmail();
  }
}

/** Takes the new password of a member who came by a mailed link. */
export abstract class ResetPasswordScreen {
  private readonly passwords = inject(PasswordFacade);

  protected readonly labels = injectLabels('RESET_PASSWORD');
  protected readonly Stage = Stage;
  protected readonly stage = toSignal(this.passwords.resetPasswordStage$);
  protected readonly form = newPasswordForm();
  /** True from the request to its answer, since the link is valid for one request only. */
  protected readonly isSending = linkedSignal({ source: this.stage, computation: () => false });

  private readonly id = toSignal(this.passwords.resetPasswordId$);
  private readonly refusal = toSignal(this.passwords.resetPasswordErrorMessage$);
  protected readonly failure = computed(() => {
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

/** Opened by the mailed link: confirms the account. */
export abstract class RegistrationVerifyScreen {
  private readonly registration = inject(RegistrationFacade);

  protected readonly labels = injectLabels('REGISTRATION_VALIDATION');
  protected readonly Stage = Stage;
  protected readonly status = toSignal(this.registration.verifyRegistrationIdStatus$);

  constructor() {
    const id = inject(ActivatedRoute).snapshot.queryParamMap.get('VerificationID');
    const { loginRoute } = inject(AUTHENTICATION_CONFIG).common;
    if (id) this.registration.validateRegistrationId(id);
    else inject(AuthNavigation).open(loginRoute, { replaceUrl: true });
  }
}
