import { Directive, EventEmitter, inject, Input, Output } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { injectLabels } from '../labels/label.service';
import { AuthToastService } from '../labels/toast.service';
import { injectIsPending } from './pending';
import { MfaActions } from '../store/mfa.actions';
import type { Contact } from '../store/mfa.types';

/** Takes the code that the member received. Each front end has a template of its own for it. */
@Directive()
export abstract class CodeEntry {
  private readonly toasts = inject(AuthToastService);

  /** The contact to which the code was sent; undefined for a code that was sent before the page was opened. */
  @Input() contactMethod?: Contact;

  @Output() readonly submitCode = new EventEmitter<string>();
  @Output() readonly getNewCode = new EventEmitter<void>();

  protected readonly labels = injectLabels('ENTER_MFA_CODE');
  protected readonly codeFormGroup = new FormGroup({
    code: new FormControl('', { nonNullable: true, validators: Validators.required }),
  });

  /**
   * Whether a code is being checked. It is valid for one request only: a second one would be refused, and hide the success of the
   * first.
   */
  protected readonly isSending = injectIsPending(
    [MfaActions.authenticateMethod],
    [MfaActions.authenticateMethodSuccess, MfaActions.authenticateMethodFail, MfaActions.bypass],
  );

  protected handleSubmit(): void {
    if (this.codeFormGroup.invalid || this.isSending()) return;
    // Removes the message about the last code, which says nothing about this one.
    this.toasts.removeAuthToasts();
    this.submitCode.emit(this.codeFormGroup.getRawValue().code);
  }
}
