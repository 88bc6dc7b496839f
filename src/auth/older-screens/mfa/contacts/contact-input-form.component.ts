import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';
import type { Contact } from '~/auth/core';
import { ContactFormDirective } from './contact-form.directive';

/** A row of the contact list in which the member changes a contact or enters a new one. */
@Component({
  selector: 'mfa-contact-input-form',
  standalone: false,
  templateUrl: './contact-input-form.component.html',
  styleUrl: './contact-input-form.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MfaContactInputFormComponent extends ContactFormDirective {
  @Input() countryCodes = ['1'];
  @Input() set contactDetail(contact: Contact | undefined) {
    if (contact) this.fill(contact);
  }

  protected choice(value: string): string {
    return value;
  }
}
