/*
 * Declares and exports the three input directives through one list, so that a directive added
 * there is available to importing modules as well.
 */
import { NgModule } from '@angular/core';
import { KvrAutofillDirective } from './autofill.directive';
import { KvrInputDirective } from './input.directive';
import { KvrPasswordRedactionDirective } from './password-redaction.directive';

const directives = [KvrAutofillDirective, KvrInputDirective, KvrPasswordRedactionDirective];

@NgModule({ declarations: directives, exports: directives })
export class KvrInputModule {}
