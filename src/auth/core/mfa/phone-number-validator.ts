import { inject, Injectable } from '@angular/core';
import type { AbstractControl, ValidatorFn } from '@angular/forms';
import { catchError, map, type Observable, of, type Subscription, switchMap, timer } from 'rxjs';
import { MfaService } from './mfa.service';

/** Validates phone numbers by the back end. Only one check runs at a time, for all forms together. */
@Injectable({ providedIn: 'root' })
export class PhoneNumberValidator {
  private readonly mfa = inject(MfaService);
  private pending?: Subscription;

  /**
   * A validator for a group with `countryCode` and `phoneNumber`. The group itself is valid at once; the number gets its error
   * when the answer has come.
   */
  validate(delay = 500): ValidatorFn {
    return group => {
      // Cancels a check that is still running, since its answer is about another number.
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
