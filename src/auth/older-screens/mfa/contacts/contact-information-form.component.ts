import { ChangeDetectionStrategy, Component, EventEmitter, Input, Output, ViewEncapsulation } from '@angular/core';
import type { Contact, EmailContact, PhoneContact } from '~/auth/core';
import { ContactFormDirective } from './contact-form.directive';
import type { SavedContact } from './contact-set';

/** A card that shows a contact, or lets the member change it or enter a new one. */
@Component({
  selector: 'mfa-contact-information-form',
  standalone: false,
  templateUrl: './contact-information-form.component.html',
  styleUrl: './contact-information-form.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MfaContactInformationFormComponent extends ContactFormDirective {
  @Input() deleteDisabled = false;
  @Input() readOnly = false;
  @Input() set emailDetail(contact: EmailContact | undefined) {
    this.show(contact);
  }
  @Input() set phoneDetail(contact: PhoneContact | undefined) {
    this.show(contact);
  }

  /** Emits whether the card can be edited now. */
  @Output() readonly edit = new EventEmitter<boolean>();
  @Output() readonly delete = new EventEmitter<void>();

  private given?: Contact;

  handleEdit(): void {
    this.readOnly = !this.readOnly;
    if (!this.readOnly && this.currentContactType === 'phoneList') {
      // Checks the number again: the last check may have got lost while the card was read-only, and without one nothing can be saved.
      this.phoneForm.controls.phone.controls.phoneNumber.updateValueAndValidity();
    }
    this.edit.emit(!this.readOnly);
  }

  override handleCancel(): void {
    super.handleCancel();
    this.leave();
  }

  protected override saved(contact: SavedContact): void {
    super.saved(contact);
    this.leave();
  }

  /** This select takes a list, even for a single choice. */
  protected choice(value: string): string[] {
    return value ? [value] : [];
  }

  private show(contact?: Contact): void {
    if (!contact) return;
    this.given = contact;
    this.fill(contact);
  }

  /** Shows the stored contact again. Whether a change was stored is known only when the contacts are loaded anew. */
  private leave(): void {
    this.show(this.given);
    this.handleEdit();
  }
}
