import { inject, Injectable, type OnDestroy } from '@angular/core';
import { AuthToastService, type ContactDetails, injectLabels, MfaComponentService } from '~/auth/core';
import { type KvrModalComponent, KvrModalService } from '~/ui/ostrelos';
import { MfaConfirmationModalComponent } from './confirmation-modal.component';

export const CONFIRMATION_MODAL_OPTIONS: Partial<KvrModalComponent> = {
  dismissable: true,
  escapable: true,
  backdropCloses: true,
  size: 'sm',
  newDesign: true,
  alternateModalClass: 'mfa-c-confirmation-modal',
};

/** Removes a contact if the member confirms it. Provided by each screen, with which an open question goes. */
@Injectable()
export class ContactRemoval implements OnDestroy {
  private readonly modals = inject(KvrModalService);
  private readonly mfa = inject(MfaComponentService);
  private readonly toasts = inject(AuthToastService);
  private readonly labels = injectLabels('CONTACT_INPUT');
  private question?: KvrModalComponent;

  ngOnDestroy(): void {
    this.question?.close();
  }

  confirm(remaining: ContactDetails): void {
    const labels = this.labels();
    this.ask(remaining, labels.REMOVE_CONTACT_METHOD_MODAL_BODY, labels.REMOVE_CONTACT_METHOD_MODAL_PRIMARY_BUTTON, {
      ...CONFIRMATION_MODAL_OPTIONS,
      headerTitle: labels.REMOVE_CONTACT_METHOD_MODAL_TITLE,
    });
  }

  ask(remaining: ContactDetails, textContent: string, confirmationText: string, options: Partial<KvrModalComponent>): void {
    // Asked by a double tap.
    if (this.question) return;
    // They would hide the question.
    this.toasts.removeAuthToasts();
    this.question = this.modals.open(MfaConfirmationModalComponent, { textContent, confirmationText }, options);
    this.question.onClose.subscribe(answer => {
      this.question = undefined;
      if (answer) this.mfa.deleteContact(remaining);
    });
  }
}
