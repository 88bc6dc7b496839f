/*
 * Connects the contact list with MfaComponentService for later changes: saving, support and
 * leaving go there directly, a removal through confirm(). Because isOptional is set, Continue
 * works even with nothing enrolled, as long as no form is open, and it ends in
 * finishUpdateContacts() instead of continueFromEnrollment().
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';
import { injectLabels } from '~/auth/core';
import { ContactsDialogDirective } from './contacts-dialog.directive';
import { ContactRemoval } from './removal.service';

/** The dialog in which a member changes where codes may go. */
@Component({
  selector: 'mfa-update-contact',
  standalone: false,
  template: `
    <mfa-header>{{ labels().UPDATE_CONTACT_INPUT_MODAL_TITLE }}</mfa-header>
    <mfa-contact-input
      [contactDetails]="contactDetails()"
      [enrolledCredentials]="enrolledCredentials()"
      [countryCodes]="countryCodes()"
      [isOptional]="true"
      (saveContact)="mfa.saveContact($event)"
      (deleteContact)="removal.confirm($event.updatedContacts)"
      (contactSupport)="mfa.requestSupport()"
      (continue)="mfa.finishUpdateContacts()"
    />
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [ContactRemoval],
})
export class MfaUpdateContactComponent extends ContactsDialogDirective {
  protected readonly labels = injectLabels('CONTACT_INPUT');
}
