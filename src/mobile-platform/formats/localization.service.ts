import { inject, Injectable, InjectionToken, NgModule, type ModuleWithProviders } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ValidatorFn } from '@angular/forms';
import { awake$, deviceLanguage, firstDayOfWeek, languageTag, plainDigits } from '~/util';
import dayjs, { type ConfigType } from 'dayjs';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import { map } from 'rxjs';
import { I18nFacadeService } from '../translations/i18n.facade';
import { datePatterns, dateWords, directionMarks, isLongDateFormat, type LongDateFormat } from './date-locale';

dayjs.extend(localizedFormat);

/** The locale to use where the device does not tell its language. */
export const LOCALIZATION_FEATURE = new InjectionToken<string>('LOCALIZATION_FEATURE', {
  providedIn: 'root',
  factory: () => 'en-US',
});

/** Dates and numbers with the words of the app's language, but the patterns and separators of the device. */
@Injectable({ providedIn: 'root' })
export class LocalizationService {
  private readonly i18n = inject(I18nFacadeService);
  private readonly deviceLocale = deviceLanguage() ?? inject(LOCALIZATION_FEATURE);
  private readonly wakings = toSignal(awake$.pipe(map((_, count) => count)));

  /** Gives an empty text for what is no number. Rounds to three decimals unless the options say otherwise. */
  formatNumber(value: unknown, options?: Intl.NumberFormatOptions): string {
    const number = Number(value);
    return Number.isNaN(number) ? '' : number.toLocaleString(this.deviceLocale, options);
  }

  /** Reads a number in the format of this device. An empty text is 0. */
  parseNumberByLocale(text: unknown): number {
    // Some countries separate groups only from five digits on.
    const parts = new Intl.NumberFormat(this.deviceLocale).formatToParts(12345.5);
    // Between Swiss groups stands an apostrophe, which keyboards write in two ways.
    const straighten = (words: string): string => words.replaceAll('’', "'");
    const separator = (type: 'group' | 'decimal'): string => straighten(parts.find(part => part.type === type)?.value ?? '');
    const digits = straighten(plainDigits(String(text ?? ''), this.deviceLocale))
      .replace(/\s/g, '')
      .replace(directionMarks, '')
      .replace('\u2212', '-');
    const [whole, ...decimals] = digits.split(separator('decimal'));
    const groups = whole.replaceAll(separator('group') || ' ', ' ');
    // Groups must have the right length: "1.5" on a German phone is a typing mistake, not fifteen. Some countries have groups of
    // two before the last one.
    if (groups.includes(' ') && !/^[+-]?[1-9]\d{0,2}( \d{2,3})* \d{3}$/.test(groups)) return NaN;
    return Number([groups.replaceAll(' ', ''), ...decimals].join('.'));
  }

  localizedNumberValidator(): ValidatorFn {
    return ({ value }) => (Number.isNaN(this.parseNumberByLocale(value)) ? { invalidNumber: true } : null);
  }

  /** The device's pattern for a token such as "L" or "LT". */
  getFormat(token: LongDateFormat): string {
    return datePatterns(this.deviceLocale)[token];
  }

  /** Sunday is 0. */
  firstDayOfWeek(): number {
    return firstDayOfWeek(this.deviceLocale);
  }

  formatDate(date: ConfigType, format: string): string {
    // Draws pages with a date again when the app wakes, since "Tomorrow" may be today then.
    this.wakings();
    const pattern = isLongDateFormat(format) ? this.getFormat(format) : format;
    const language = languageTag(this.i18n.currentLanguage$.value) ?? 'en';
    return dayjs(date).locale(dateWords(language)).format(pattern);
  }
}

@NgModule()
export class LocalizationModule {
  static forRoot(fallbackLocale = 'en-US'): ModuleWithProviders<LocalizationModule> {
    return { ngModule: LocalizationModule, providers: [{ provide: LOCALIZATION_FEATURE, useValue: fallbackLocale }] };
  }
}
