import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  EventEmitter,
  inject,
  Input,
  Output,
  ViewEncapsulation,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Actions, ofType } from '@ngrx/effects';
import {
  type Contact,
  type ContactDetails,
  type ContactUpdate,
  type EmailContact,
  injectLabels,
  LabelService,
  MfaActions,
  MfaComponentService,
} from '~/auth/core';
import { type ContactKind, countContacts, type SavedContact, withContact, withoutContact } from './contact-set';

/** The list of a member's contacts in a dialog, with at most one form at a time. */
@Component({
  selector: 'mfa-contact-input',
  standalone: false,
  templateUrl: './contact-input.component.html',
  styleUrl: './contact-input.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'mfa-contact-input', '[inert]': 'isSaving()' },
})
export class MfaContactInputComponent {
  @Input() contactDetails?: ContactDetails;
  @Input() enrolledCredentials?: string[];
  @Input() countryCodes: string[] = [];
  /** When false, the member can't go on before something is enrolled. */
  @Input() isOptional = false;

  @Output() readonly continue = new EventEmitter<void>();
  @Output() readonly deleteContact = new EventEmitter<{ contact: Contact; updatedContacts: ContactDetails }>();
  @Output() readonly saveContact = new EventEmitter<ContactUpdate>();
  @Output() readonly contactSupport = new EventEmitter<void>();

  protected readonly labels = injectLabels('CONTACT_INPUT');
  protected readonly supportLabel = toSignal(inject(LabelService)._mfaSupportLabel$);

  protected readonly isSaving = inject(MfaComponentService).isSaving;
  protected showForm = false;
  /** The contact with which the form for a new one is filled in. */
  protected suggestion?: EmailContact;
  protected edited?: Contact;
  /** The contacts with the last change, which count once the back end has stored it. */
  private draftContactDetails?: ContactDetails;

  constructor() {
    const changes = inject(ChangeDetectorRef);
    inject(Actions)
      .pipe(ofType(MfaActions.updateUserInfoSuccess), takeUntilDestroyed())
      .subscribe(() => {
        this.handleCancel();
        this.contactDetails = this.draftContactDetails;
        changes.markForCheck();
      });
  }

  /** The address of the member's own account. */
  protected get defaultContact(): EmailContact | undefined {
    return this.contactDetails?.emailList?.find(({ accountEmail }) => accountEmail);
  }

  protected get isEnrolled(): boolean {
    return !!this.enrolledCredentials?.length;
  }

  /** Until something is enrolled, the member's own address is only a suggestion. */
  protected get isOffer(): boolean {
    return !!this.defaultContact && !this.isEnrolled;
  }

  protected get rows(): { kind: ContactKind; method: string; contact: Contact; position: number }[] {
    const { emailList = [], phoneList = [] } = this.contactDetails ?? {};
    return [
      ...emailList.map((contact, position) => ({ kind: 'emailList' as const, method: 'Email', contact, position })),
      ...phoneList.map((contact, position) => ({ kind: 'phoneList' as const, method: 'Phone', contact, position })),
    ];
  }

  protected get allowContinue(): boolean {
    const isEnough = this.isOptional || (countContacts(this.contactDetails) > 0 && this.isEnrolled);
    return isEnough && !this.showForm && !this.edited;
  }

  protected handleUseInformation(): void {
    this.addAnotherContact();
    if (this.defaultContact) this.suggestion = { ...this.defaultContact, label: 'Work Email' };
  }

  protected handleStartEdit(contact: Contact): void {
    this.handleCancel();
    this.edited = contact;
  }

  protected addAnotherContact(): void {
    this.handleCancel();
    this.showForm = true;
  }

  protected handleCancel(): void {
    this.edited = undefined;
    this.showForm = false;
    this.suggestion = undefined;
  }

  /** The form stays open until the back end has taken the change. */
  protected handleSubmit(saved: SavedContact, position?: number): void {
    const update = withContact((!this.isOffer && this.contactDetails) || {}, saved, position);
    this.draftContactDetails = update.contactDetails;
    this.saveContact.emit(update);
  }

  protected handleDelete(kind: ContactKind, position: number, contact: Contact): void {
    const updatedContacts = withoutContact(this.contactDetails ?? {}, kind, position);
    this.draftContactDetails = updatedContacts;
    this.deleteContact.emit({ contact, updatedContacts });
  }
}
