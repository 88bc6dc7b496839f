import {
  ChangeDetectionStrategy,
  Component,
  computed,
  DestroyRef,
  inject,
  linkedSignal,
  signal,
  ViewEncapsulation,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormGroup } from '@angular/forms';
import { Router } from '@angular/router';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { combineLatest, filter, merge, switchMap, take, throwError } from 'rxjs';
import {
  AuthenticationActions,
  AuthenticationFacade,
  type AuthFailure,
  emailForm,
  entryNamed,
  injectLabels,
  type Invitation,
  type KeyValue,
  nameForm,
  newPasswordForm,
  OssoActions,
  RegistrationFacade,
  type RegistrationRecord,
  Stage,
  takeInvitation,
} from '~/auth/core';
import { ROUTES } from '~/util';
import { RegistrationStep, SOLVANCE_AUTHENTICATION_CONFIG } from '../../config';

/** Creates an account in three steps. An invitation may have answered the first two. */
@Component({
  selector: 'osso-registration',
  standalone: false,
  templateUrl: './registration.component.html',
  styleUrl: './registration.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OssoRegistrationComponent {
  private readonly registration = inject(RegistrationFacade);
  private readonly authentication = inject(AuthenticationFacade);
  private readonly actions = inject(Actions);
  private readonly store = inject(Store);
  private readonly router = inject(Router);
  private readonly destroyRef = inject(DestroyRef);
  protected readonly config = inject(SOLVANCE_AUTHENTICATION_CONFIG);

  private readonly labels = injectLabels('REGISTRATION');
  private readonly stage = toSignal(this.registration.registerUserStage$);
  private readonly refusal = toSignal(this.registration.registerUserErrorMessage$);
  private readonly invitation = takeInvitation();
  private readonly isEmailFree = toSignal(this.registration.isValidatedEmail$);

  protected readonly Step = RegistrationStep;
  protected readonly step = signal(RegistrationStep.USERNAME);
  protected readonly form = new FormGroup({
    emailFormGroup: emailForm(),
    nameFormGroup: nameForm(),
    passwordFormGroup: newPasswordForm(),
  });
  /** From a request to its answer: a second one would find the account that the first has made. */
  protected readonly isSending = linkedSignal({ source: this.stage, computation: () => false });
  protected readonly failure = computed(() => {
    // The e-mail's own field tells that somebody has it.
    if (this.stage() !== Stage.FAILURE || this.refusal() === 'EMAIL_FAILURE_MESSAGE') return '';
    return this.labels()[this.refusal() ?? ''] ?? this.labels()['INTERNAL_FAILURE_MESSAGE'];
  });

  constructor() {
    this.loadLists();
    if (this.invitation) {
      this.prefill(this.invitation);
    } else {
      this.registration.resetRegisterUserStage();
      this.registration.resetRegistrationEmailValidation();
    }

    // Each time that an address turns out to be free, not for as long as it is: members may step back.
    this.registration.isValidatedEmail$
      .pipe(
        filter(isFree => isFree && this.step() === RegistrationStep.USERNAME),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.step.set(RegistrationStep.NAME));
    this.actions
      .pipe(ofType(OssoActions.registerANewUserSuccess), takeUntilDestroyed())
      // The way back must not lead to the password, which has served its purpose.
      .subscribe(() => void this.router.navigate([ROUTES.OSSO.REGISTRATION_CONFIRM.PATH], { replaceUrl: true }));
  }

  protected continue(): void {
    switch (this.step()) {
      case RegistrationStep.USERNAME:
        this.registration.validateRegistrationEmail(this.form.getRawValue().emailFormGroup.email);
        break;
      case RegistrationStep.NAME:
        this.step.set(RegistrationStep.PASSWORD);
        break;
      case RegistrationStep.PASSWORD:
        this.register();
        break;
    }
  }

  protected back(): void {
    this.registration.resetRegisterUserStage();
    if (this.step() === RegistrationStep.USERNAME) void this.router.navigate([this.config.common.loginRoute]);
    else this.step.update(step => step - 1);
  }

  private prefill({ firstName, lastName, username }: Invitation): void {
    this.form.patchValue({ emailFormGroup: { email: username }, nameFormGroup: { firstName, lastName } });
    if (!this.config.osso.skipPrefilledRegistrationScreens || !username || !this.isEmailFree()) return;
    this.step.set(firstName && lastName ? RegistrationStep.PASSWORD : RegistrationStep.NAME);
  }

  /** The back end takes keys where an invitation has names: the account waits for the lists that know both. */
  private register(): void {
    this.registration.resetRegisterUserStage();
    this.isSending.set(true);
    const { countryList$, languageList$ } = this.authentication;
    const lists$ = combineLatest([countryList$, languageList$]).pipe(
      filter((lists): lists is [KeyValue[], KeyValue[]] => lists.every(list => !!list)),
    );
    const failed$ = this.actions.pipe(
      ofType(AuthenticationActions.getCountryListFailed, AuthenticationActions.getLanguageListFailed),
      switchMap(({ payload }) => throwError(() => payload)),
    );
    const waiting = merge(lists$, failed$)
      .pipe(take(1), takeUntilDestroyed(this.destroyRef))
      .subscribe({
        next: lists => this.registration.registerUser(this.record(...lists)),
        error: (failure: AuthFailure) => this.store.dispatch(OssoActions.registerANewUserFailed(failure)),
      });
    // The first request for them may have failed.
    if (!waiting.closed) this.loadLists();
  }

  private record(countries: KeyValue[], languages: KeyValue[]): RegistrationRecord {
    const { emailFormGroup, nameFormGroup, passwordFormGroup } = this.form.getRawValue();
    const additionalData = this.invitation?.additionalData;
    return {
      ...nameFormGroup,
      countryCode: keyOf(countries, this.invitation?.country, 'United States'),
      languageCode: keyOf(languages, this.invitation?.language, 'English (United States)'),
      username: emailFormGroup.email,
      password: passwordFormGroup.newPassword,
      confirmPassword: passwordFormGroup.confirmPassword,
      ...(additionalData && { additionalData }),
    };
  }

  private loadLists(): void {
    this.authentication.getLanguageList();
    this.authentication.getCountryList();
  }
}

function keyOf(entries: KeyValue[], name: string | undefined, otherwise: string): string {
  return (entryNamed(name, entries) ?? entryNamed(otherwise, entries))?.key ?? otherwise;
}
