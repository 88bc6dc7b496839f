import { Directive, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { type Contact, type ContactType, injectLabels, MfaComponentService, MfaFacade } from '~/auth/core';

export enum ChallengeStep {
  SelectContact = 0,
  SubmitCode = 1,
}

/** The name under which the page uses these steps. */
export { ChallengeStep as OstrelContactMethodStep };

/** The contact that receives a code, and the way in which it is sent. */
export interface ChosenMethod {
  type: ContactType;
  contact: Contact;
}

/**
 * The two steps of the code entry, which the page and the dialog have in common: the member chooses a contact, then enters the
 * code that was sent there.
 */
@Directive()
export abstract class ChallengeDirective {
  private readonly mfa = inject(MfaComponentService);
  private readonly facade = inject(MfaFacade);

  protected readonly Step = ChallengeStep;
  protected readonly labels = injectLabels('SELECT_CONTACT');
  protected readonly appName = toSignal(this.facade.appName$);
  protected readonly contactDetails = toSignal(this.facade.contactDetails$);
  protected readonly isAskingForCode = this.mfa.isAskingForCode;

  protected currentStep = ChallengeStep.SelectContact;
  protected selectedContactMethod?: ChosenMethod['contact'];
  private selectedType: ContactType = 'EMAIL';

  protected handleSendCode({ type, contact }: ChosenMethod): void {
    if (this.isAskingForCode()) return;
    this.selectedType = type;
    this.selectedContactMethod = contact;
    this.mfa.getCode({ type, label: contact.label });
    this.currentStep = ChallengeStep.SubmitCode;
  }

  protected handleSubmitCode(code: string): void {
    this.mfa.submitCode(code, this.selectedType);
  }

  protected handleGetNewCode(): void {
    if (!this.selectedContactMethod) return;
    this.mfa.getCode({ type: this.selectedType, label: this.selectedContactMethod.label, resubmitFlag: true });
  }

  protected handleChooseOtherContact(): void {
    this.selectedContactMethod = undefined;
    this.currentStep = ChallengeStep.SelectContact;
  }

  protected handleContactSupport(): void {
    this.mfa.requestSupport();
  }
}
