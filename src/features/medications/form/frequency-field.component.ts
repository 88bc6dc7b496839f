/*
 * Lets the member pick a frequency on two wheels, a count and a unit, and shows the choice as text
 * in a picker field. The wheels open on the current value, and what they return is handed to pick
 * unchanged, so the wheel names have to match the fields of Frequency. Taking as needed is a
 * button instead of a wheel entry.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PickerFieldDirective, WheelPickerService } from '~/fields';
import { SolvanceControlDirective } from '~/ui/solvance';
import { range } from 'es-toolkit';
import { MedicationTextsService } from '../medication-texts.service';
import { FrequencyUnit, type Frequency } from '~/data/medications';

/** The most doses that a plan can have, per day or per week. */
export const MAX_DOSES = 14;

/**
 * The order matters: the second wheel lists these entries as they stand, and show selects index 1
 * for a week and 0 otherwise.
 */
const units = { [FrequencyUnit.DAY]: 'times-per-day', [FrequencyUnit.WEEK]: 'times-per-week' };

/** How often a medication is taken: some doses per day or per week, or as needed. */
@Component({
  selector: 'app-frequency-field',
  standalone: false,
  template: '<mp-picker-frame />',
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [
    { provide: SolvanceControlDirective, useExisting: FrequencyFieldComponent },
    { provide: PickerFieldDirective, useExisting: FrequencyFieldComponent },
  ],
})
export class FrequencyFieldComponent extends PickerFieldDirective<Frequency> {
  private readonly wheels = inject(WheelPickerService);
  private readonly texts = inject(MedicationTextsService);

  value: Frequency | null = null;
  readonly icon = { name: 'expand_more', sheet: 'legacy_kvrui' };

  /**
   * Three doses a day give "3" and the text for times-per-day. As needed leaves the count out, and
   * a unit without an entry in units gives the number alone.
   */
  get text(): string {
    if (!this.value) return '';
    const { value, units: unit } = this.value;
    if (unit === FrequencyUnit.TAKE_AS_NEEDED) return this.texts.get('take-as-needed');
    return units[unit] ? `${value} ${this.texts.get(units[unit])}` : `${value}`;
  }

  get hint(): string {
    return this.placeholder;
  }

  /** Opens wheels instead of a list. */
  protected override async show(): Promise<void> {
    // A missing or zero count becomes 1, as the wheel starts at 1. Its options are one ahead of
    // their index, so a count of 3 selects index 2.
    const count = this.value?.value || 1;
    const { role, data } = await this.wheels.open<Frequency>(
      [
        {
          name: 'value',
          options: range(1, MAX_DOSES + 1).map(value => ({ text: `${value}`, value })),
          selectedIndex: count - 1,
        },
        {
          name: 'units',
          options: Object.entries(units).map(([value, key]) => ({ text: this.texts.get(key), value })),
          selectedIndex: this.value?.units === FrequencyUnit.WEEK ? 1 : 0,
        },
      ],
      ['cancel', 'take-as-needed', 'ok'].map(key => ({ text: this.texts.get(key), role: key })),
      this.name,
    );
    // Keeps the count the field had before, not the one on the wheels, so the wheels open on it
    // again later.
    if (role === 'take-as-needed') this.pick({ value: count, units: FrequencyUnit.TAKE_AS_NEEDED });
    if (role === 'ok' && data) this.pick(data);
    // Runs after cancel too, when nothing was picked.
    this.closed();
  }
}
