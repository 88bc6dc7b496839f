import { inject, Injectable } from '@angular/core';
import type { AbstractControl, ValidatorFn } from '@angular/forms';
import { catchError, map, of, type Subscription, timer } from 'rxjs';
import { MfaService } from './mfa.service';

/** Lets the back end judge phone numbers. One check waits at a time, whichever form asks. */
@Injectable({ providedIn: 'root' })
export class PhoneNumberValidator {
  private readonly mfa = inject(MfaService);
  private pending?: Subscription;

  /** For a group with `countryCode` and `phoneNumber`. The group passes at once; the number's errors follow the answer. */
  validate(delay = 500): ValidatorFn {
    return group => {
      this.pending?.unsubscribe();
      this.pending = timer(delay).subscribe(() => this.check(group));
      return null;
    };
  }

  private check(group: AbstractControl): void {
    const number = group.get('phoneNumber');
    this.mfa
      .validatePhoneNumber(`+${group.get('countryCode')?.value ?? ''}${number?.value ?? ''}`)
      .pipe(
        map(({ body }) => body?.valid === true),
        catchError(() => of(false)),
      )
      .subscribe(valid => number?.setErrors(valid ? null : { phoneInvalid: true }));
  }
}
