import { ChangeDetectionStrategy, Component, EventEmitter, inject, Input, Output, ViewEncapsulation } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Actions, ofType } from '@ngrx/effects';
import { filter } from 'rxjs';
import { type EmailForm, injectLabels, OssoActions } from '~/auth/core';

/** Asks for the e-mail address and for consent to the terms. */
@Component({
  selector: 'email-step',
  standalone: false,
  templateUrl: './email-step.component.html',
  styleUrl: './email-step.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EmailStepComponent {
  @Input({ required: true }) formGroup!: EmailForm;
  @Output() readonly continue = new EventEmitter<void>();

  protected readonly labels = injectLabels('REGISTRATION');

  constructor() {
    inject(Actions)
      .pipe(
        ofType(OssoActions.validateRegistrationEmailIsUniqueFailed),
        filter(({ payload }) => payload.error?.message === 'EMAIL_FAILURE_MESSAGE'),
        takeUntilDestroyed(),
      )
      .subscribe(() => {
        const { email } = this.formGroup.controls;
        email.setErrors({ emailVerfied: false });
        // An invitation may have filled the field in, and messages show below touched fields only.
        email.markAsTouched();
      });
  }
}
