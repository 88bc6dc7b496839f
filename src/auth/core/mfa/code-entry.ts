import { Directive, EventEmitter, inject, Input, Output } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { injectLabels } from '../labels/label.service';
import { AuthToastService } from '../labels/toast.service';
import { injectIsPending } from './pending';
import { MfaActions } from '../store/mfa.actions';
import type { Contact } from '../store/mfa.types';

/** Takes the code that the member received. Each front end draws it in its own look. */
@Directive()
export abstract class CodeEntry {
  private readonly toasts = inject(AuthToastService);

  /** Where the code went, unless the member came with one from before. */
  @Input() contactMethod?: Contact;

  @Output() readonly submitCode = new EventEmitter<string>();
  @Output() readonly getNewCode = new EventEmitter<void>();

  protected readonly labels = injectLabels('ENTER_MFA_CODE');
  protected readonly codeFormGroup = new FormGroup({
    code: new FormControl('', { nonNullable: true, validators: Validators.required }),
  });

  /** A code is good for one request: a second one would be refused, and hide that the first was not. */
  protected readonly isSending = injectIsPending(
    [MfaActions.authenticateMethod],
    [MfaActions.authenticateMethodSuccess, MfaActions.authenticateMethodFail, MfaActions.bypass],
  );

  protected handleSubmit(): void {
    if (this.codeFormGroup.invalid || this.isSending()) return;
    // What was wrong with the last code says nothing about this one.
    this.toasts.removeAuthToasts();
    this.submitCode.emit(this.codeFormGroup.getRawValue().code);
  }
}
