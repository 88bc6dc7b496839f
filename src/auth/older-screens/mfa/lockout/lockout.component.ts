import {
  type AfterViewInit,
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  inject,
  ViewChild,
  ViewEncapsulation,
} from '@angular/core';
import { injectLabels, MfaStoreService } from '~/auth/core';
import type { KvrAlertComponent } from '~/ui/ostrelos';

/** Tells a member that they are locked out, with the reference under which support can help. */
@Component({
  selector: 'mfa-lockout-modal',
  standalone: false,
  templateUrl: './lockout.component.html',
  styleUrl: './lockout.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'mfa-c-lockout-modal' },
})
export class OstrelMfaLockoutModalComponent implements AfterViewInit {
  private readonly mfa = inject(MfaStoreService);
  private readonly changes = inject(ChangeDetectorRef);

  protected readonly labels = injectLabels('MFA_LOCKOUT');

  @ViewChild('errorCountAlert') private readonly errorCountAlert!: KvrAlertComponent;

  /** An alert begins hidden. */
  ngAfterViewInit(): void {
    this.errorCountAlert.toggle();
    this.changes.detectChanges();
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
