/*
 * Extends the library's code entry with a way back to the choice of contact and with a sentence
 * that says where the code went.
 */
import { Directive, EventEmitter, Output } from '@angular/core';
import { CodeEntry } from '~/auth/core';

/** What the page and the dialog that take a code have in common. */
@Directive()
export abstract class CodeEntryDirective extends CodeEntry {
  @Output() readonly chooseOtherContact = new EventEmitter<void>();

  protected get description(): string {
    const contact = this.contactMethod;
    if (!contact) return '';
    const text =
      'phoneNumber' in contact
        ? this.labels().PHONE_CONTACT_METHOD_DESCRIPTION.replaceAll('{contact_phone}', () => contact.phoneNumber)
        : this.labels().EMAIL_CONTACT_METHOD_DESCRIPTION.replaceAll('{contact_email}', () => contact.emailAddress);
    // Functions serve as replacements because a plain string such as `$&` would be read as a
    // pattern.
    return text.replaceAll('{contact_label}', () => contact.label);
  }
}
