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
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { Actions, ofType } from '@ngrx/effects';
import { combineLatest, filter, merge, switchMap, take, throwError } from 'rxjs';
import {
  type AuthFailure,
  entryNamed,
  type Invitation,
  type KeyValue,
  OssoActions,
  RegistrationScreen,
  Stage,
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
export class OssoRegistrationComponent extends RegistrationScreen {
  private readonly router = inject(Router);
  private readonly destroyRef = inject(DestroyRef);
  protected readonly config = inject(SOLVANCE_AUTHENTICATION_CONFIG);

  protected readonly Step = RegistrationStep;
  protected readonly step = signal(RegistrationStep.USERNAME);
  /** True from the request to its answer: a second request would fail, since the first has created the account. */
  protected readonly isSending = linkedSignal({ source: this.stage, computation: () => false });
  protected readonly failure = computed(() => {
    // The field itself shows that the address is taken.
    if (this.stage() !== Stage.FAILURE || this.refusal() === 'EMAIL_FAILURE_MESSAGE') return '';
    return this.labels()[this.refusal() ?? ''] ?? this.labels()['INTERNAL_FAILURE_MESSAGE'];
  });

  constructor() {
    super();
    if (this.invitation) this.skipAnswered(this.invitation);
    else this.registration.resetRegisterUserStage();

    this.afterEmailStep(
      () => this.step() === RegistrationStep.USERNAME,
      () => this.step.set(RegistrationStep.NAME),
    );
    inject(Actions)
      .pipe(ofType(OssoActions.registerANewUserSuccess), takeUntilDestroyed())
      // Replaces the page in the history, so that going back doesn't lead to the password again.
      .subscribe(() => void this.router.navigate([ROUTES.OSSO.REGISTRATION_CONFIRM.PATH], { replaceUrl: true }));
  }

  protected continue(): void {
    switch (this.step()) {
      case RegistrationStep.USERNAME:
        this.validateEmail();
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

  private skipAnswered({ firstName, lastName, username }: Invitation): void {
    if (!this.config.osso.skipPrefilledRegistrationScreens || !username || !this.isEmailFree()) return;
    this.step.set(firstName && lastName ? RegistrationStep.PASSWORD : RegistrationStep.NAME);
  }

  /** The back end takes keys, while an invitation has names: creating the account waits for the lists that hold both. */
  private register(): void {
    this.registration.resetRegisterUserStage();
    this.isSending.set(true);
    const { countryList$, languageList$ } = this.authentication;
    const lists$ = combineLatest([countryList$, languageList$]).pipe(
      filter((lists): lists is [KeyValue[], KeyValue[]] => lists.every(list => !!list)),
    );
    const failed$ = this.listsFailed$.pipe(switchMap(failure => throwError(() => failure)));
    const waiting = merge(lists$, failed$)
      .pipe(take(1), takeUntilDestroyed(this.destroyRef))
      .subscribe({
        next: ([countries, languages]) =>
          this.createAccount(
            keyOf(countries, this.invitation?.country, 'United States'),
            keyOf(languages, this.invitation?.language, 'English (United States)'),
          ),
        error: (failure: AuthFailure) => this.fail(failure),
      });
    // The first request for the lists may have failed.
    if (!waiting.closed) this.loadLists();
  }
}

function keyOf(entries: KeyValue[], name: string | undefined, otherwise: string): string {
  return (entryNamed(name, entries) ?? entryNamed(otherwise, entries))?.key ?? otherwise;
}
