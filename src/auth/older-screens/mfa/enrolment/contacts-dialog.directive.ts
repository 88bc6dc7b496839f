/*
 * Gives its subclasses the signals that feed the contact list, and asks for missing dial prefixes
 * when they are created. A subclass has to provide ContactRemoval in its component, because that
 * service is not registered in the root.
 */
import { Directive, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { MfaComponentService, MfaFacade } from '~/auth/core';
import { loadMissingCountryCodes } from '../contacts';
import { ContactRemoval } from './removal.service';

/** What the dialogs with the contact list have in common. */
@Directive()
export abstract class ContactsDialogDirective {
  protected readonly mfa = inject(MfaComponentService);
  protected readonly facade = inject(MfaFacade);
  protected readonly removal = inject(ContactRemoval);

  protected readonly contactDetails = toSignal(this.facade.contactDetails$);
  protected readonly enrolledCredentials = toSignal(this.facade.enrolledCredentials$);
  /**
   * requireSync throws unless the stream has a value at once; in return the list gets its codes
   * without an undefined to handle.
   */
  protected readonly countryCodes = toSignal(this.facade.countryCodes$, { requireSync: true });

  constructor() {
    loadMissingCountryCodes();
  }
}
