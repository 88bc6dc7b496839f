/*
 * Shows one stored contact as a row and reports wishes to edit or delete it to the parent, without
 * changing anything itself.
 */
import { ChangeDetectionStrategy, Component, EventEmitter, Input, Output, ViewEncapsulation } from '@angular/core';
import type { Contact } from '~/auth/core';

/** A contact in the contact list. */
@Component({
  selector: 'mfa-contact-input-row',
  standalone: false,
  templateUrl: './contact-input-row.component.html',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'mfa-contact-input__row' },
})
export class MfaContactInputRowComponent {
  @Input() method = '';
  @Input() contactDetail?: Contact;
  @Input() deleteDisabled = false;

  @Output() readonly edit = new EventEmitter<void>();
  @Output() readonly delete = new EventEmitter<void>();

  /**
   * Is empty without a contact. A phone with country code 1 and number 5550100 reads `+1 5550100`.
   */
  protected get address(): string {
    const contact = this.contactDetail;
    if (!contact) return '';
    return 'emailAddress' in contact ? contact.emailAddress : `+${contact.countryCode} ${contact.phoneNumber}`;
  }
}
