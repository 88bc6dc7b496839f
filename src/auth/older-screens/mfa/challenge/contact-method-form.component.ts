/*
 * Turns the contact lists into rows of choices and the chosen one back into a contact. A choice is
 * kept as a string that names the list, the position and the way of sending. The parent reads
 * `contactType` to see whether something is chosen and calls `handleSendCode`, which emits the
 * contact itself.
 */
import { ChangeDetectionStrategy, Component, EventEmitter, Input, Output, ViewEncapsulation } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { type ContactDetails, type ContactType, injectLabels } from '~/auth/core';
import type { ChosenMethod } from './challenge.directive';

/** One choice among all contacts and the ways to send a code to each. The button that sends it lies outside. */
@Component({
  selector: 'mfa-contact-method-form',
  standalone: false,
  templateUrl: './contact-method-form.component.html',
  styleUrl: './contact-method-form.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MfaContactMethodFormComponent {
  @Input() contactDetails?: ContactDetails;
  @Output() readonly sendCode = new EventEmitter<ChosenMethod>();

  protected readonly labels = injectLabels('SELECT_CONTACT');

  /**
   * Stays invalid until a choice is made, by which a button outside can tell whether to be
   * enabled.
   */
  readonly contactType = new FormGroup({
    contact: new FormControl('', { nonNullable: true, validators: Validators.required }),
  });

  protected get rows() {
    const { emailList = [], phoneList = [] } = this.contactDetails ?? {};
    return [
      ...emailList.map(({ label, emailAddress }, index) => ({
        label,
        address: emailAddress,
        ways: [{ id: `email${index}`, value: `emailList,${index},EMAIL`, text: 'EMAIL' }],
      })),
      ...phoneList.map(({ label, phoneNumber }, index) => ({
        label,
        address: phoneNumber,
        ways: [
          { id: `phone${index}SMS`, value: `phoneList,${index},SMS`, text: 'SMS' },
          { id: `phone${index}PHONE`, value: `phoneList,${index},PHONE`, text: 'CALL' },
        ],
      })),
    ];
  }

  handleSendCode(): void {
    // `phoneList,1,SMS` leads to the second phone and a text message. The empty initial value
    // names no list, so nothing is emitted; the same holds for a position that the current lists
    // no longer have.
    const [kind, position, type] = this.contactType.getRawValue().contact.split(',');
    const contact = this.contactDetails?.[kind as keyof ContactDetails]?.[Number(position)];
    if (contact) this.sendCode.emit({ type: type as ContactType, contact });
  }
}
