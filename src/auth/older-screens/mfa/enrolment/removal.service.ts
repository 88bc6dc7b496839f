/*
 * Asks a question in a modal and hands the remaining contacts to MfaComponentService if the answer
 * is yes. Callers pass the set as it should be afterwards, not the contact to remove. confirm()
 * fills in the standard texts and options and passes them to ask(), which keeps the open modal in
 * a field so that there is one question at a time.
 */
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

/** Removes a contact if the member confirms it. Each screen provides its own, so that an open question closes with the screen. */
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
    // A double tap asks only once.
    if (this.question) return;
    // Toasts would cover the question.
    this.toasts.removeAuthToasts();
    this.question = this.modals.open(MfaConfirmationModalComponent, { textContent, confirmationText }, options);
    this.question.onClose.subscribe(answer => {
      // Runs for a no as well, since a question left in the field would block all later ones.
      this.question = undefined;
      if (answer) this.mfa.deleteContact(remaining);
    });
  }
}
