/*
 * Holds the form for a medication and its dose plan, and translates between the stored record and
 * what the member types. A stored record goes through fill into the controls, and save sends what
 * read makes of them, as an update when the record has an id and otherwise as a new medication.
 * The chosen frequency decides which dose rows are enabled, and with that both what must be filled
 * in and what is sent. The field initialisers build on one another, so the injected services must
 * stay above form, and form above record and choices$.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, Validators, type AbstractControl } from '@angular/forms';
import type { ViewDidEnter } from '@ionic/angular/common';
import { FamilyMembersFacadeService } from '~/data/family-members';
import { fillPristine, openRecordForm } from '~/fields';
import { I18nFacadeService, LocalizationService } from '~/mobile-platform';
import { fullName } from '~/util';
import { addDays, addYears, formatISO, parseISO } from 'date-fns';
import { range } from 'es-toolkit';
import { combineLatest, map, startWith } from 'rxjs';
import { MedicationTextsService, WEEKDAYS } from '../medication-texts.service';
import {
  DosageUnit,
  FrequencyUnit,
  MedicationFacade,
  type Frequency,
  type Medication,
  type NewMedication,
} from '~/data/medications';
import { MAX_DOSES } from './frequency-field.component';

/**
 * Exists in the form only. A stored plan is told apart by its number of days, where 0 means
 * ongoing.
 */
export enum DurationKind {
  ONGOING = 'ongoing',
  NUMBER_OF_DAYS = 'D',
}

/**
 * The highest number of days allowed, itself included. Without a limit, a huge number would push
 * the end date past what a Date can hold, and toISOString would throw in read.
 */
const maxDays = 10_000;

/** Adds a medication with its dose plan, or changes one. */
@Component({
  selector: 'app-medications-form',
  standalone: false,
  templateUrl: './medications-form.component.html',
  styleUrl: './medications-form.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MedicationsFormComponent implements ViewDidEnter {
  private readonly medications = inject(MedicationFacade);
  protected readonly family = inject(FamilyMembersFacadeService);
  private readonly localization = inject(LocalizationService);
  private readonly texts = inject(MedicationTextsService);
  private readonly fields = inject(NonNullableFormBuilder);

  readonly form = this.fields.group(
    {
      medication: ['', Validators.required],
      dosage: [
        '',
        [
          Validators.required,
          this.localization.localizedNumberValidator(),
          ({ value }: AbstractControl) => (this.localization.parseNumberByLocale(value) < 0 ? { negative: true } : null),
        ],
      ],
      units: [DosageUnit.MG, Validators.required],
      /** Empty for the member. */
      family: [''],
      startDate: ['', Validators.required],
      duration: [DurationKind.ONGOING],
      durationValue: [null as number | null],
      frequency: [null as Frequency | null, Validators.required],
      /** A row for each dose that a plan can have. Rows out of use are turned off, and keep what was typed into them. */
      doses: this.fields.array(
        range(MAX_DOSES).map(() =>
          this.fields.group({ day: [null as number | null, Validators.required], time: ['', Validators.required] }),
        ),
      ),
    },
    {
      // Looks at two fields together, so it belongs to the group, and its error is on the form and
      // not on durationValue. With a number of days chosen, 1 and 10,000 pass, while 0, 10,001 and
      // an empty field don't: null counts as 0 in the comparison. An ongoing plan passes whatever
      // the number is.
      validators: ({ value: { duration, durationValue } }) =>
        duration === DurationKind.ONGOING || (durationValue >= 1 && durationValue <= maxDays) ? null : { durationValue: true },
    },
  );

  /**
   * Set by fill and sent back by read, so that a changed plan keeps its id. A new medication has
   * none.
   */
  private reminderId?: string;
  protected readonly record = openRecordForm(this.form, {
    feature: 'medications',
    stored$: id => this.medications.medicationWithId$(id),
    load: id => this.medications.load(id),
    hasFailed$: this.medications.hasFailed$,
    fill: medication => this.fill(medication),
  });

  /** The options of the fields with a list, in the app's language. */
  protected readonly choices$ = combineLatest([
    this.family.familyMembersFor$(this.medications.medicationWithId$(this.record.id ?? '')),
    inject(I18nFacadeService).currentLanguage$,
  ]).pipe(
    map(([members]) => ({
      units: Object.values(DosageUnit).map(value => ({ text: this.texts.get(value), value })),
      people: [
        { text: this.texts.get('myself'), value: '' },
        ...members.map(({ _id, firstName, lastName }) => ({ text: fullName(firstName, lastName), value: _id })),
      ],
      weekdays: WEEKDAYS.map((day, value) => ({ text: this.texts.get(day), value })),
    })),
  );

  protected readonly Duration = DurationKind;
  /**
   * Both limits are worked out once, when the page is created: from a year ago to two years ahead.
   */
  protected readonly minDate = formatISO(addYears(new Date(), -1));
  protected readonly maxDate = formatISO(addYears(new Date(), 2));
  /** "X,XXX.XX", as numbers are written on this device. */
  protected readonly localizedDosageFormat = this.localization.formatNumber(1234.56).replace(/\p{Nd}/gu, 'X');

  constructor() {
    const { duration, durationValue, frequency } = this.form.controls;
    // Starting with the current value turns the rows off right away. Otherwise the empty required
    // rows would keep the form invalid until a frequency is picked.
    frequency.valueChanges.pipe(startWith(frequency.value), takeUntilDestroyed()).subscribe(plan => this.showDoses(plan));
    duration.valueChanges.pipe(takeUntilDestroyed()).subscribe(kind => {
      // A number of days that was entered before would still limit the plan.
      if (kind === DurationKind.ONGOING) durationValue.reset();
    });
  }

  /**
   * Ionic can keep a page alive and show it again, so this loads on each entry and not just on
   * creation.
   */
  ionViewDidEnter(): void {
    this.family.loadFamilyMembers();
  }

  /**
   * An empty required field is invalid from the start, but is not marked until the member has been
   * there.
   */
  protected isControlInvalid({ invalid, dirty, touched }: AbstractControl): boolean {
    return invalid && (dirty || touched);
  }

  save(): void {
    // Also protects read, which would throw on an empty start date or time.
    if (this.form.invalid) return;
    const { id } = this.record;
    this.record.save(() => {
      const medication = this.read();
      if (id) this.medications.update({ _id: id, ...medication });
      else this.medications.create(medication);
    });
  }

  /** Turns on a row for each dose of the plan, and its day where there is one. */
  private showDoses(plan: Frequency | null): void {
    const isWeekly = plan?.units === FrequencyUnit.WEEK;
    // Null, as needed and unknown units all come to 0 rows.
    const count = isWeekly || plan?.units === FrequencyUnit.DAY ? plan.value : 0;
    this.form.controls.doses.controls.forEach((row, index) => {
      // Turns off the whole row before parts of it are enabled, so nothing is left over from the
      // previous plan. With 3 doses a week, rows 0 to 2 get a time and a day; with 3 a day, the
      // same rows get only a time. Disabled controls count neither for validity nor in form.value,
      // but keep their values.
      row.disable();
      if (index < count) row.controls.time.enable();
      if (index < count && isWeekly) row.controls.day.enable();
    });
  }

  /**
   * Turns the stored values into what the controls hold. The dosage becomes text with the device's
   * separators, 0 days become an ongoing plan with an empty number, and a frequency with a count
   * of 0 gets 1.
   */
  private fill({ name, dosage, dosageUnits, familyMemberId, reminders }: Medication): void {
    const { startDate, duration, frequency, occurrences } = reminders;
    this.reminderId = reminders._id;
    fillPristine(this.form, {
      medication: name,
      dosage: this.texts.dosage(dosage, true),
      units: dosageUnits,
      family: familyMemberId ?? '',
      startDate,
      duration: duration.value ? DurationKind.NUMBER_OF_DAYS : DurationKind.ONGOING,
      durationValue: duration.value || null,
      frequency: frequency && { ...frequency, value: frequency.value || 1 },
      doses: occurrences.map(({ isoDayOfWeek, time }) => ({ day: isoDayOfWeek, time })),
    });
  }

  private read(): NewMedication {
    // Raw values include disabled controls, so the doses are taken from form.value instead, which
    // leaves out unused rows. When no row is enabled, the array itself is disabled and missing
    // there, which gives an empty list. In a daily plan the days are disabled, so they fall back
    // to null.
    const { medication, dosage, units, family, startDate, duration, durationValue, frequency } = this.form.getRawValue();
    const start = parseISO(startDate);
    // Fractions are cut off: 10.7 counts as 10. From January 5 at noon, 10 days make the plan
    // active until January 15 at noon, while 0 leaves activeUntil empty.
    const days = duration === DurationKind.ONGOING ? 0 : Math.trunc(durationValue ?? 0);
    return {
      name: medication.trim(),
      dosage: this.localization.parseNumberByLocale(dosage),
      dosageUnits: units,
      ...(family && { familyMemberId: family }),
      active: true,
      archived: false,
      reminders: {
        ...(this.reminderId && { _id: this.reminderId }),
        active: true,
        startDate: start.toISOString(),
        activeUntil: days ? addDays(start, days).toISOString() : '',
        duration: { value: days, units: 'D' },
        frequency: frequency ?? { value: 1, units: FrequencyUnit.TAKE_AS_NEEDED },
        occurrences: (this.form.value.doses ?? []).map(({ day = null, time = '' }) => ({
          isoDayOfWeek: day,
          time: parseISO(time).toISOString(),
        })),
      },
    };
  }
}
