/*
 * Binds the type of a password input to the maskValue inherited from PasswordMask, and exports
 * itself so that templates can call its methods.
 */
import { Directive } from '@angular/core';
import { PasswordMask } from '~/ui/core';

@Directive({
  selector: 'input[password-redaction]',
  exportAs: 'pwRedactionDirective',
  standalone: false,
  host: { '[attr.type]': 'maskValue' },
})
export class KvrPasswordRedactionDirective extends PasswordMask {}
