// The behaviour of these dialogs. Each front end has templates of its own for them.
import { DestroyRef, Directive, inject, Input } from '@angular/core';
import type { Observable } from 'rxjs';
import { HardwareBack } from '~/device';
import { injectLabels } from './labels/label.service';
import { MfaStoreService } from './mfa/mfa-store.service';
import { AuthFacade } from './session/auth.facade';

/** Warns an inactive member that the session is about to end, and lets them stay. */
@Directive()
export abstract class SessionTimeoutDialog {
  private readonly facade = inject(AuthFacade);

  /** The seconds left. */
  @Input() timer?: Observable<number | null>;

  protected readonly labels = injectLabels('SESSION_TIMEOUT');

  protected logout(): void {
    this.facade.logout();
  }

  /** Restarts the session's timers, which closes the dialog. */
  protected continue(): void {
    this.facade.resetSessionTimeout();
  }
}

/** Tells a member that they are locked out, with the reference under which support can help. */
export abstract class LockoutDialog {
  private readonly mfa = inject(MfaStoreService);

  protected readonly labels = injectLabels('MFA_LOCKOUT');

  constructor() {
    // The phone's back button does the same as the dialog's button. Its priority of 100 keeps the press from the page below.
    const onPhone = inject(HardwareBack).handle(100, () => this.back());
    inject(DestroyRef).onDestroy(() => onPhone.unsubscribe());
  }

  protected get reference(): string {
    return this.mfa.currentSupportNumber ?? '';
  }

  protected get supportUrl(): string {
    return this.mfa._getSupportUrl(this.reference);
  }

  protected back(): void {
    this.mfa._lockoutBackAction();
  }
}
