/*
 * Binds the inherited `maskValue` to the `type` attribute of an input, so the mask decides whether
 * the browser shows the letters.
 */
import { Directive } from '@angular/core';
import { PasswordMask } from '~/ui/core';

@Directive({
  selector: 'input[solvancePasswordRedaction]',
  exportAs: 'solvancePasswordRedaction',
  standalone: false,
  host: { '[attr.type]': 'maskValue' },
})
export class SolvancePasswordRedactionDirective extends PasswordMask {}
