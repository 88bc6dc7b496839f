import { inject, Injectable } from '@angular/core';
import type { AbstractControl, ValidatorFn } from '@angular/forms';
import { catchError, map, type Observable, of, type Subscription, switchMap, timer } from 'rxjs';
import { MfaService } from './mfa.service';

/** Lets the back end judge phone numbers. One check waits at a time, whichever form asks. */
@Injectable({ providedIn: 'root' })
export class PhoneNumberValidator {
  private readonly mfa = inject(MfaService);
  private pending?: Subscription;

  /** For a group with `countryCode` and `phoneNumber`. The group passes at once; the number's errors follow the answer. */
  validate(delay = 500): ValidatorFn {
    return group => {
      // With a check that is under way: its answer speaks of another number.
      this.pending?.unsubscribe();
      this.pending = timer(delay)
        .pipe(switchMap(() => this.isValid(group)))
        .subscribe(valid => group.get('phoneNumber')?.setErrors(valid ? null : { phoneInvalid: true }));
      return null;
    };
  }

  private isValid(group: AbstractControl): Observable<boolean> {
    const [code, number] = ['countryCode', 'phoneNumber'].map(name => String(group.get(name)?.value ?? ''));
    return this.mfa.validatePhoneNumber(`+${code}${number}`).pipe(
      map(({ body }) => body?.valid === true),
      catchError(() => of(false)),
    );
  }
}
