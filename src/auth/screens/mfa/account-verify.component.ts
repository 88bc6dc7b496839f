import { ChangeDetectionStrategy, Component, inject, Input, ViewEncapsulation } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Actions, ofType } from '@ngrx/effects';
import { AuthenticationActions, CodeEntry, type ContactType, MfaActions, MfaComponentService } from '~/auth/core';
import { SolvanceMediaQueryWatcherService } from '~/ui/solvance';
import { AuthBottomSheet } from '../bottom-sheet';
import { MfaResendCodeBottomSheetTemplateComponent } from './resend-code-sheet.component';

/** The labels for each way in which a code can come. The back end may know others. */
const texts: Partial<Record<string, readonly string[]>> = {
  EMAIL: ['EMAIL_CONTACT_METHOD_DESCRIPTION', 'EMAIL_DIDNT_RECEIVE_MESSAGE', 'EMAIL_CHECK_SPAM_MESSAGE'],
  SMS: ['SMS_CONTACT_METHOD_DESCRIPTION', 'SMS_DIDNT_RECEIVE_MESSAGE', 'PHONE_RESEND_CODE_MESSAGE'],
  PHONE: ['PHONE_CONTACT_METHOD_DESCRIPTION', 'PHONE_DIDNT_RECEIVE_MESSAGE', 'PHONE_RESEND_CODE_MESSAGE'],
};

/** Takes the code that the member received, or asks for another one. */
@Component({
  selector: 'mfa-account-verify',
  standalone: false,
  templateUrl: './account-verify.component.html',
  styles: '.mfa-account-verify__resend-message { margin: 0; text-align: center; }',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'mfa-account-verify' },
})
export class MfaAccountVerifyComponent extends CodeEntry {
  private readonly sheet = inject(AuthBottomSheet);
  private readonly media = inject(SolvanceMediaQueryWatcherService);

  @Input() contactType: ContactType = 'EMAIL';
  /** The seconds until another code may be asked for. */
  @Input() resendCodeTimer = 0;

  protected readonly isAskingForCode = inject(MfaComponentService).isAskingForCode;

  constructor() {
    super();
    // The sheet has already said that a code is on its way, which is wrong after any of these.
    inject(Actions)
      .pipe(ofType(MfaActions.challengeMethodFail, MfaActions.handleLockout, AuthenticationActions.logout), takeUntilDestroyed())
      .subscribe(() => this.sheet.dismiss());
  }

  protected getDescriptionText(): string {
    const contact = this.contactMethod;
    const [key] = texts[this.contactType] ?? [];
    if (!contact || !key) return '';
    const text = this.labels()[key];
    return 'phoneNumber' in contact
      ? text.replaceAll('{contact_phone}', () => contact.phoneNumber)
      : text.replaceAll('{contact_email}', () => contact.emailAddress);
  }

  protected get hints(): string[] {
    return (texts[this.contactType] ?? []).slice(1).map(key => this.labels()[key]);
  }

  protected resendCode(): void {
    if (this.isAskingForCode()) return;
    if (this.media.mobileQuery.matches && this.contactMethod) this.sheet.open(MfaResendCodeBottomSheetTemplateComponent);
    this.getNewCode.emit();
  }
}
