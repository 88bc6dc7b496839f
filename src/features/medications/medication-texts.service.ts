import { inject, Injectable } from '@angular/core';
import { FrequencyUnit, type Frequency, type MedicationSummary } from '~/data/medications';
import { I18nPipe, LocalizationService } from '~/mobile-platform';

/** Keys of the weekdays' names; a weekday's number is its place here. */
export const WEEKDAYS = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday'];

const periods: Partial<Record<FrequencyUnit, string>> = { [FrequencyUnit.DAY]: 'daily', [FrequencyUnit.WEEK]: 'weekly' };
const counts: Record<number, string | undefined> = { 1: 'once', 2: 'twice' };

/** Medications in words. */
@Injectable()
export class MedicationTextsService {
  private readonly i18n = inject(I18nPipe);
  private readonly localization = inject(LocalizationService);

  get(key: string): string {
    return this.i18n.transform(key);
  }

  /** "Metformin, 500mg". */
  title(
    { name, dosage, dosageUnits }: Pick<MedicationSummary, 'name' | 'dosage' | 'dosageUnits'>,
    { gap = '', useGrouping = false } = {},
  ): string {
    return dosage ? `${name}, ${this.dosage(dosage, useGrouping)}${gap}${this.get(dosageUnits)}` : name;
  }

  /** With every decimal: a rounded dose would be a wrong one. */
  dosage(value: number, useGrouping = false): string {
    return this.localization.formatNumber(value, { useGrouping, maximumFractionDigits: 20 });
  }

  /** "Twice daily". `times` is the key of the word between a higher number and the period. Empty for an unknown frequency. */
  frequency(frequency: Frequency | undefined, { asNeeded = 'take-as-needed', times = '' } = {}): string {
    if (!frequency?.units) return '';
    const { value, units } = frequency;
    if (units === FrequencyUnit.TAKE_AS_NEEDED) return this.get(asNeeded);
    const period = periods[units];
    const count = counts[value] ? this.get(counts[value]) : times ? `${value} ${this.get(times)}` : value;
    if (period) return `${count} ${this.get(period)}`;
    // For a unit that the app doesn't know, "3 times" is still true, but a number alone would mean nothing.
    return times && `${count}`;
  }
}
