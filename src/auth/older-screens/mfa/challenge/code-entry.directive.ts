import { Directive, EventEmitter, inject, Input, Output } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { AuthToastService, type Contact, injectLabels, MfaActions } from '~/auth/core';
import { injectIsPending } from '../pending';

/** Takes the code that the member received. */
@Directive()
export abstract class CodeEntryDirective {
  private readonly toasts = inject(AuthToastService);

  /** Where the code went. */
  @Input() contactMethod?: Contact;

  @Output() readonly submitCode = new EventEmitter<string>();
  @Output() readonly getNewCode = new EventEmitter<void>();
  @Output() readonly chooseOtherContact = new EventEmitter<void>();

  protected readonly labels = injectLabels('ENTER_MFA_CODE');
  protected readonly codeFormGroup = new FormGroup({
    code: new FormControl('', { nonNullable: true, validators: Validators.required }),
  });

  /** A code is good for one request: a second one would be refused, and hide that the first was not. */
  protected readonly isSending = injectIsPending(
    [MfaActions.authenticateMethod],
    [MfaActions.authenticateMethodSuccess, MfaActions.authenticateMethodFail, MfaActions.bypass],
  );

  protected get description(): string {
    const contact = this.contactMethod;
    if (!contact) return '';
    const text =
      'phoneNumber' in contact
        ? this.labels().PHONE_CONTACT_METHOD_DESCRIPTION.replaceAll('{contact_phone}', () => contact.phoneNumber)
        : this.labels().EMAIL_CONTACT_METHOD_DESCRIPTION.replaceAll('{contact_email}', () => contact.emailAddress);
    return text.replaceAll('{contact_label}', () => contact.label);
  }

  protected handleSubmit(): void {
    if (this.codeFormGroup.invalid || this.isSending()) return;
    // What was wrong with the last code says nothing about this one.
    this.toasts.removeAuthToasts();
    this.submitCode.emit(this.codeFormGroup.getRawValue().code);
  }
}
