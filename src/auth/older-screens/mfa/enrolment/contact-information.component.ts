/*
 * Lets a member add, edit and remove contacts on a page. Streams of the facade feed the contacts
 * and the enrolled credentials, and computed signals derive from them what is suggested and
 * whether the member may go on. A change goes through the contact-set functions, which turn it
 * into a complete set for MfaComponentService; removals pass through the question of
 * ContactRemoval first.
 */
import { ChangeDetectionStrategy, Component, computed, inject, linkedSignal, signal, ViewEncapsulation } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { filter } from 'rxjs';
import { type EmailContact, injectLabels, LabelService, MfaComponentService, MfaFacade } from '~/auth/core';
import {
  type ContactKind,
  countContacts,
  loadMissingCountryCodes,
  type SavedContact,
  withContact,
  withoutContact,
} from '../contacts';
import { ContactRemoval } from './removal.service';

/** The page on which a member says where codes may go. */
@Component({
  selector: 'mfa-contact-information',
  standalone: false,
  templateUrl: './contact-information.component.html',
  styleUrl: './contact-information.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [ContactRemoval],
})
export class MfaContactInformationComponent {
  private readonly mfa = inject(MfaComponentService);
  private readonly facade = inject(MfaFacade);
  private readonly removal = inject(ContactRemoval);

  protected readonly labels = injectLabels('CONTACT_INPUT');
  protected readonly supportLabel = toSignal(inject(LabelService)._mfaSupportLabel$);
  protected readonly appName = toSignal(this.facade.appName$);

  protected readonly contactDetails = toSignal(this.facade.contactDetails$);
  private readonly username = toSignal(this.facade.username$);
  /** The member's own address, which is suggested until something is enrolled. */
  protected readonly defaultContact = computed((): EmailContact | undefined => {
    const emailAddress = this.username();
    return emailAddress ? { label: 'Work Email', emailAddress } : undefined;
  });
  /**
   * Empty lists are held back, so the signal stays undefined until something is enrolled and can
   * be tested for truth alone; an unfiltered [] would count as enrolled.
   */
  protected readonly enrolledCredentials = toSignal(
    this.facade.enrolledCredentials$.pipe(filter(credentials => !!credentials?.length)),
  );
  protected readonly contactCount = computed(() => countContacts(this.contactDetails()));

  protected readonly isSaving = this.mfa.isSaving;
  protected readonly showForm = signal(false);
  protected readonly useDefault = signal(false);
  /** How many cards are being edited. New contacts bring new cards, which nobody edits yet. */
  protected readonly editing = linkedSignal({ source: this.contactDetails, computation: () => 0 });
  protected readonly allowContinue = computed(
    () => this.contactCount() > 0 && !!this.enrolledCredentials() && !this.showForm() && !this.editing(),
  );

  constructor() {
    loadMissingCountryCodes();
  }

  protected handleUseInformation(): void {
    this.useDefault.set(true);
    this.showForm.set(true);
  }

  protected addAnotherContact(): void {
    this.useDefault.set(false);
    this.showForm.set(true);
  }

  protected handleCancel(): void {
    this.useDefault.set(false);
    this.showForm.set(false);
  }

  protected handleEdit(isEdited: boolean): void {
    // A count and not a flag: with two cards open, 2 drops to 1 when one closes, and Continue
    // stays blocked until the other closes too.
    this.editing.update(count => count + (isEdited ? 1 : -1));
  }

  /**
   * Until something is enrolled, the account's own address is among the contacts, although the member has not chosen it. It is
   * left out then.
   */
  protected handleSubmit(contact: SavedContact, position?: number): void {
    this.mfa.saveContact(withContact((this.enrolledCredentials() && this.contactDetails()) || {}, contact, position));
    // The form for a new contact closes at once, without waiting for the answer, whereas the
    // contact list of the dialogs keeps its form open until the change is stored.
    this.handleCancel();
  }

  protected handleDelete(kind: ContactKind, position: number): void {
    // The complete set without this contact is worked out now, but goes out only after a yes.
    this.removal.confirm(withoutContact(this.contactDetails() ?? {}, kind, position));
  }

  protected handleContinue(): void {
    this.mfa.continueFromEnrollment();
  }

  protected handleContactSupport(): void {
    this.mfa.requestSupport();
  }
}
