import { ChangeDetectionStrategy, ChangeDetectorRef, Component, computed, inject, linkedSignal, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { type AbstractControl, FormControl, FormGroup, Validators } from '@angular/forms';
import { AUTHENTICATION_CONFIG, entryNamed, type Invitation, type KeyValue, RegistrationScreen, Stage } from '~/auth/core';
import { OstrelRegistrationFormGroup, OstrelRegistrationStep as Step } from './steps';

/** Creates an account, one question a page. An invitation may have answered some of them. */
@Component({
  selector: 'osso-registration',
  standalone: false,
  templateUrl: './registration.component.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OstrelOssoRegistrationComponent extends RegistrationScreen {
  private readonly changes = inject(ChangeDetectorRef);
  private readonly config = inject(AUTHENTICATION_CONFIG);

  protected readonly Stage = Stage;
  protected readonly isKnownMember = computed(() => this.refusal() === 'PREFILL_EXISTING_OSSO_USER_MESSAGE');
  protected readonly failure = computed(() => this.labels()[this.refusal() ?? ''] ?? this.labels()['INTERNAL_FAILURE_MESSAGE']);

  protected readonly Step = Step;
  protected readonly step = signal(Step.NAME);
  protected readonly form = new FormGroup({
    nameGroup: this.names,
    countryGroup: new FormGroup({ country: new FormControl('', { nonNullable: true, validators: Validators.required }) }),
    languageGroup: new FormGroup({ language: new FormControl<KeyValue[] | null>(null, Validators.required) }),
    emailGroup: this.email,
    passwordGroup: this.passwords,
  });
  /** True from the request to its answer: a second request would fail, since the first has created the account. */
  protected readonly isSending = linkedSignal({ source: () => [this.stage(), this.step()], computation: () => false });

  /** The steps to leave out, since the invitation has answered them. */
  private readonly skipped = new Set<Step>();

  constructor() {
    super();
    if (this.invitation) this.skipAnswered(this.invitation);
    // Resets the outcome of an earlier visit, but keeps the news that the address of this invitation is taken.
    if (!this.invitation || !this.isKnownMember()) this.registration.resetRegisterUserStage();
    this.followLists();

    // Follows every check of the address, not only the first: the member may come back to this step.
    this.afterEmailStep(
      () => this.step() === Step.USERNAME,
      () => this.step.set(Step.PASSWORD),
    );
    if (this.skipped.has(Step.NAME)) this.advance();
  }

  protected _formGroupOf(step: Step): AbstractControl | null {
    return this.form.get(OstrelRegistrationFormGroup[step]);
  }

  protected _continue(): void {
    switch (this.step()) {
      case Step.USERNAME:
        this.isSending.set(true);
        this.validateEmail();
        break;
      case Step.PASSWORD:
        this.register();
        break;
      default:
        this.advance();
    }
  }

  protected _resetStage(): void {
    this.registration.resetRegisterUserStage();
    // The lists of countries and languages may be what failed.
    this.loadLists();
  }

  private advance(): void {
    let next = this.step() + 1;
    while (this.skipped.has(next) && (next !== Step.USERNAME || this.isEmailFree())) next++;
    this.step.set(next);
  }

  private register(): void {
    // What the invitation says may be invalid, such as an unknown country: the member has to answer that step then.
    const invalid = [Step.NAME, Step.COUNTRY, Step.LANGUAGE, Step.USERNAME].filter(step => this._formGroupOf(step)?.invalid);
    if (invalid.length) {
      invalid.forEach(step => this.skipped.delete(step));
      this.step.set(invalid[0]);
      return;
    }
    this.isSending.set(true);
    const { countryGroup, languageGroup } = this.form.getRawValue();
    this.createAccount(countryGroup.country, languageGroup.language?.[0].key ?? '');
  }

  private skipAnswered({ firstName, lastName, country, language, username }: Invitation): void {
    if (!this.config.osso.skipPrefilledRegistrationScreens) return;
    if (firstName && lastName) this.skipped.add(Step.NAME);
    if (country) this.skipped.add(Step.COUNTRY);
    if (language) this.skipped.add(Step.LANGUAGE);
    if (username) this.skipped.add(Step.USERNAME);
  }

  private followLists(): void {
    const { country } = this.form.controls.countryGroup.controls;
    const { language } = this.form.controls.languageGroup.controls;
    this.authentication.countryList$.pipe(takeUntilDestroyed()).subscribe(list => {
      if (!country.value) country.setValue(entryNamed(this.invitation?.country, list)?.key ?? '');
      this.changes.markForCheck();
    });
    this.authentication.languageList$.pipe(takeUntilDestroyed()).subscribe(list => {
      // The select compares its choice with the entries by identity, and a new list has new entries.
      const chosen = language.value?.[0];
      const entry = chosen ? list?.find(({ key }) => key === chosen.key) : entryNamed(this.invitation?.language, list);
      language.setValue(entry ? [entry] : null);
      this.changes.markForCheck();
    });
    // Without both lists, nobody can register.
    this.listsFailed$.pipe(takeUntilDestroyed()).subscribe(failure => this.fail(failure));
  }
}
