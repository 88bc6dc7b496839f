import type { HttpErrorResponse } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, Validators } from '@angular/forms';
import { clamp, endOfDay, isValid, parseISO } from 'date-fns';
import { pickBy } from 'es-toolkit';
import { catchError, map, of, tap, type Observable } from 'rxjs';
import { fillPristine, keepDraft } from '~/fields';
import {
  ConfigurationFeatures,
  type ConfigurationState,
  I18nFacadeService,
  LoaderService,
  PersonProfileFacadeService,
  type ProfileMetadata,
  ToastService,
  ValueListName,
  ValueListService,
  VariationsService,
} from '~/mobile-platform';
import { ErrorCode, filterDefinedValues, MAINTENANCE_ERROR } from '~/util';
import { PageTask } from '../page-task.service';

/** For each field by its name: "read-only", or any other word if the member may change it. */
type ProfileFields = Record<string, string>;

/** The member's own details. Their company says which of them they may change. */
@Component({
  selector: 'app-personal-information',
  standalone: false,
  templateUrl: './personal-information.component.html',
  styleUrl: './personal-information.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [PageTask],
})
export class PersonalInformationComponent {
  private readonly i18n = inject(I18nFacadeService);
  private readonly loader = inject(LoaderService);
  private readonly profile = inject(PersonProfileFacadeService);
  private readonly task = inject(PageTask);
  private readonly toasts = inject(ToastService);
  private readonly variations = inject(VariationsService);

  protected readonly form = inject(NonNullableFormBuilder).group({
    firstName: '',
    lastName: '',
    address1: '',
    apt: '',
    city: '',
    state: '',
    zip: ['' as string | null, Validators.pattern(/^[0-9\s]+$/)],
    dob: null as string | null,
    gender: '',
  });
  protected readonly profile$ = this.profile.current$;
  protected fields$ = this.loadFields();
  protected readonly genders$ = inject(ValueListService)
    .list$(ValueListName.gender)
    .pipe(
      map(items => items.map(({ key, value }) => ({ text: value, value: key }))),
      // Without the list, the page leaves the field out.
      catchError(() => of([])),
    );

  constructor() {
    // Saving sends all fields, so the form has to hold also what is still being sent.
    const dropOutdatedDraft = keepDraft(this.form, this.task);
    this.profile$
      .pipe(filterDefinedValues(), takeUntilDestroyed())
      .subscribe(({ metadata: { firstName, lastName, address1, apt, city, state, zip, dob, gender } }) => {
        const stored = { firstName, lastName, address1, apt, city, state, zip, dob, gender };
        dropOutdatedDraft(stored);
        fillPristine(this.form, stored);
      });
  }

  protected loadFields(): Observable<ConfigurationState<ProfileFields>> {
    return this.variations
      .configuration$<ProfileFields>({ type: 'profile-fields', feature: ConfigurationFeatures.Default })
      .pipe(tap(({ config = {} }) => this.lock(config)));
  }

  /** An outage is shown by its overlay, and with a 404 the company has no such setting: the page shows no details then. */
  protected isLost(error: unknown): boolean {
    return !!error && error !== MAINTENANCE_ERROR && (error as HttpErrorResponse).status !== 404;
  }

  protected submit(): Promise<void> {
    return this.task.run(async () => {
      if (this.form.invalid) return false;
      this.loader.show();
      const error = await this.profile.patchCurrentMetadata(this.read());
      void this.loader.hide();
      if (!error) void this.toasts.success(this.i18n.get('personal-information', 'updated-successfully'));
      else if (error !== MAINTENANCE_ERROR) void this.toasts.error(this.i18n.get('', ErrorCode.somethingWentWrong));
      return !error;
    });
  }

  private lock(fields: ProfileFields): void {
    for (const [name, word] of Object.entries(fields)) if (word === 'read-only') this.form.get(name)?.disable();
  }

  /** The fields that the member may change, in the form in which the back end stores them. */
  private read(): Partial<ProfileMetadata> {
    const { dob, zip, ...texts } = this.form.getRawValue();
    const metadata = { ...texts, zip: zip?.trim() ?? '', dob: toInstant(dob) };
    return pickBy(metadata, (_, name) => this.form.controls[name].enabled);
  }
}

/** Undefined for a text that is no date, so that the stored date stays. */
function toInstant(dob: string | null): string | null | undefined {
  if (!dob) return null;
  const isInstant = /T.*[Z+-]/.test(dob);
  const date = isInstant ? parseISO(dob) : momentOf(dob.slice(0, 10));
  return isValid(date) ? date.toISOString() : undefined;
}

/**
 * A date of birth has no time zone: ten o'clock in UTC falls on the same day from Hawaii to New Zealand. Elsewhere, it is the
 * nearest moment of the member's own day.
 */
function momentOf(day: string): Date {
  const start = parseISO(day);
  return clamp(parseISO(`${day}T10:00Z`), { start, end: endOfDay(start) });
}
