/*
 * Leads through two steps in one dialog: an introduction, then the contact list. Contacts and
 * credentials come from the base class as signals and go into the list as inputs. The list's
 * events go to MfaComponentService, but a deletion is first confirmed through ContactRemoval.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { type Contact, type ContactDetails, injectLabels } from '~/auth/core';
import { ContactsDialogDirective } from './contacts-dialog.directive';
import { ContactRemoval } from './removal.service';

export enum EnrollStep {
  Introduction = 0,
  Input = 1,
}

/** The dialog in which a newcomer says where codes may go. */
@Component({
  selector: 'mfa-enroll',
  standalone: false,
  template: `
    <mfa-header>{{ appName() }} {{ labels().ACCOUNT_VERIFICATION }}</mfa-header>
    @if (step === Step.Introduction) {
      <mfa-introduction (getStarted)="setStep(Step.Input)" />
    } @else {
      <mfa-contact-input
        [contactDetails]="contactDetails()"
        [enrolledCredentials]="enrolledCredentials()"
        [countryCodes]="countryCodes()"
        (saveContact)="mfa.saveContact($event)"
        (deleteContact)="handleDeleteContact($event)"
        (contactSupport)="mfa.requestSupport()"
        (continue)="mfa.continueFromEnrollment()"
      />
    }
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [ContactRemoval],
})
export class MfaEnrollComponent extends ContactsDialogDirective {
  protected readonly Step = EnrollStep;
  protected readonly labels = injectLabels('COMMON_LABELS');
  protected readonly appName = toSignal(this.facade.appName$);
  /**
   * A plain field is enough under OnPush, because it changes in a handler of the template's own
   * event, and that marks the view for checking.
   */
  protected step = EnrollStep.Introduction;

  protected setStep(step: EnrollStep): void {
    this.step = step;
  }

  protected handleDeleteContact(removed: { contact: Contact; updatedContacts: ContactDetails }): void {
    // Names the contact by its description and brings its own short texts, so it calls ask()
    // directly instead of confirm().
    this.removal.ask(removed.updatedContacts, `Delete '${removed.contact.label}'?`, 'Yes', { size: 'sm' });
  }
}
