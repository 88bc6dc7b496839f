import { ChangeDetectionStrategy, Component, inject, ViewEncapsulation } from '@angular/core';
import { injectLabels, MfaStoreService } from '~/auth/core';

/** Tells a member that they are locked out, with the reference under which support can help. */
@Component({
  selector: 'mfa-lockout-modal',
  standalone: false,
  templateUrl: './lockout.component.html',
  styleUrl: './dialogs.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MfaLockoutModalComponent {
  private readonly mfa = inject(MfaStoreService);

  protected readonly labels = injectLabels('MFA_LOCKOUT');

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
