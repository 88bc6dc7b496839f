import { ChangeDetectionStrategy, Component, inject, ViewEncapsulation } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { RegistrationAttempt } from '../attempt.service';
import { RegistrationService } from '../registration.service';

type Name = 'firstName' | 'lastName';

/** "Zoë", "Anne-Marie", "Gal·la", "O'Brien" with any apostrophe and "علی‌رضا" with its joiner, but no digits, nor blanks alone. */
const personName = /^(?=.*\p{L})[\p{L}\p{M}\p{Pd}\p{Join_Control}\s.·・'‘’´`]+$/u;

/** Asks for the name, and hands over to the screens that create the account. */
@Component({
  selector: 'app-enter-name-page',
  standalone: false,
  templateUrl: './enter-name.component.html',
  styleUrl: './registration-page.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EnterNamePageComponent {
  private readonly attempt = inject(RegistrationAttempt);
  private readonly registration = inject(RegistrationService);

  protected readonly names: { name: Name; autocomplete: string }[] = [
    { name: 'firstName', autocomplete: 'given-name' },
    { name: 'lastName', autocomplete: 'family-name' },
  ];
  protected readonly form = new FormGroup({ firstName: nameControl(), lastName: nameControl() });

  protected async submit(): Promise<void> {
    if (this.form.invalid) return;
    const { firstName, lastName } = this.form.getRawValue();
    await this.attempt.run(async () => {
      this.registration.setRegistrationData({ firstName: firstName.trim(), lastName: lastName.trim() });
      await this.registration.createOnboardingProfile();
      return () => this.registration.redirectToSetPasswordPage();
    });
  }

  /** The key of the error message for a name, once its field was changed or left. */
  protected getErrorMessage(name: Name): string | undefined {
    const { errors, dirty, touched } = this.form.controls[name];
    return errors && (dirty || touched) ? `${name}-${Object.keys(errors)[0]}` : undefined;
  }
}

function nameControl(): FormControl<string> {
  return new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.pattern(personName)] });
}
