import { inject, Injectable, Injector, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { HttpResponse } from '@angular/common/http';
import { Store } from '@ngrx/store';
import { AUTHENTICATION_CONFIG, type AuthModalService, type LockoutDetails, MODAL_SERVICE } from '../config/tokens';
import { SupportAddresses } from '../labels/support-addresses';
import { AuthenticationActions } from '../store/authentication.actions';
import { AuthenticationService } from '../session/authentication.service';
import { PAGE_LOCATION } from '../session/page-location';
import { MfaActions } from '../store/mfa.actions';

const SUBJECT = '{app_name} - Multi Factor Authentication(QA) - Reference ID - {id}';
const BODY = [
  "Thank you for creating this email to Ostrel's support team. It includes reference ID {id} for your issue in the email subject line. Please do not delete this information as the support team will use this to help trace any technical issues.",
  'Please provide details of the issue you encountered below. We apologize for any inconvenience. The Help Desk will contact you shortly.',
  'Thank You',
].join('\n\n');

/** Drives the dialogs that a front end offers for the second factor, and writes the mail that asks for help. */
@Injectable({ providedIn: 'root' })
export class MfaStoreService {
  private readonly config = inject(AUTHENTICATION_CONFIG);
  private readonly injector = inject(Injector);
  private readonly store = inject(Store);
  private readonly session = inject(AuthenticationService);
  private readonly page = inject(PAGE_LOCATION);
  private readonly supportAddress = toSignal(inject(SupportAddresses).mfa$);

  private readonly supportNumber = signal<string | undefined>(undefined);

  /** The reference number of the last lockout, which an open dialog follows. */
  get currentSupportNumber(): string | undefined {
    return this.supportNumber();
  }

  /** Injected when needed, since the dialogs of a front end inject this service themselves. */
  private get dialogs(): AuthModalService | null {
    return this.injector.get(MODAL_SERVICE, null);
  }

  handleNotEnrolled(): void {
    this.dialogs?.openMfaEnrollModal?.();
  }

  handleUnverified(): void {
    this.dialogs?.openMfaEnrollModal?.();
  }

  handleLockout(details: LockoutDetails): void {
    this.dialogs?.openLockoutModal?.(details);
    if (details.incidentId) this.supportNumber.set(details.incidentId);
  }

  handleStartChallenge(): void {
    this.dialogs?.openChallengeModal?.();
  }

  handleUpdateContactsStart(): void {
    this.dialogs?.openUpdateContactsModal?.();
  }

  handleUpdateContactsFinish(): void {
    this.dialogs?.closeAnyOpenModals?.();
  }

  handleMfaAuthSuccess(response: HttpResponse<unknown>): void {
    const token = response.headers.get('Authorization');
    if (token) this.session.setSessionToken(token);
    this.store.dispatch(MfaActions.mfaAuthSuccessDone());
    this.dialogs?.closeAnyOpenModals?.();
  }

  handleContinueFromEnrollment(): void {
    this.dialogs?.closeAnyOpenModals?.();
    this.handleStartChallenge();
  }

  handleContactSupport(incidentId: string): void {
    this.page.href = this._getSupportUrl(incidentId);
  }

  /** A link that opens the mail program with the incident in subject and text. */
  _getSupportUrl(incidentId: string): string {
    const fill = (text: string): string =>
      encodeURIComponent(
        text.replaceAll('{id}', () => incidentId).replaceAll('{app_name}', () => this.config.common.appName ?? ''),
      );
    return `mailto:${encodeURIComponent(this.supportAddress() ?? '')}?subject=${fill(SUBJECT)}&body=${fill(BODY)}`;
  }

  _lockoutBackAction(): void {
    this.dialogs?.closeAnyOpenModals?.();
    this.store.dispatch(AuthenticationActions.lockoutLogout({ route: this.config.mfa.defaultLockoutFlowBackRoute }));
  }
}
