import { inject, NgModule, Pipe, type PipeTransform } from '@angular/core';
import { differenceInCalendarDays } from 'date-fns';
import dayjs, { type ConfigType, type Dayjs } from 'dayjs';
import { I18nFacadeService } from '../translations/i18n.facade';
import type { LongDateFormat } from './date-locale';
import { LocalizationService } from './localization.service';

// None of these is pure: the same value reads differently in another language.

@Pipe({ name: 'dateMP', standalone: false, pure: false })
export class MpDatePipe implements PipeTransform {
  protected readonly localization = inject(LocalizationService);

  transform(value: ConfigType, format = 'LL'): string {
    // The date library takes `undefined` for the present time.
    return this.localization.formatDate(value ?? null, format);
  }
}

/** Relative days, as the keys of their names in the language pack. */
export enum RelativeDayKey {
  Tomorrow = 'tomorrow',
  Today = 'today',
  Yesterday = 'yesterday',
}

export enum RelativeDateFormat {
  Medium = 'medium',
}

/** Days by their distance from today. */
const near: Record<number, string> = { [-1]: RelativeDayKey.Yesterday, 0: RelativeDayKey.Today, 1: RelativeDayKey.Tomorrow };

/** A date as one speaks of it: "Today at 3:05 PM". */
@Pipe({ name: 'dateTC', standalone: false, pure: false })
export class TCDatePipe extends MpDatePipe implements PipeTransform {
  private readonly i18n = inject(I18nFacadeService);

  override transform(value: ConfigType, format: string = RelativeDateFormat.Medium): string {
    if (format !== RelativeDateFormat.Medium) return super.transform(value, format);
    const date = dayjs(value ?? null);
    const at = this.general('at');
    return [this.day(date), at, super.transform(date, 'LT')].filter(Boolean).join(' ');
  }

  private day(date: Dayjs): string {
    const now = new Date();
    const word = near[differenceInCalendarDays(date.toDate(), now)];
    if (word) return this.general(word);
    return super.transform(date, date.year() === now.getFullYear() ? 'dddd, MMMM D' : 'dddd, LL');
  }

  private general(key: string): string {
    return this.i18n.get('', key);
  }
}

@Pipe({ name: 'numberMP', standalone: false, pure: false })
export class MpNumberPipe implements PipeTransform {
  private readonly localization = inject(LocalizationService);

  transform(value: unknown): string {
    return this.localization.formatNumber(value);
  }
}

/** The device's own date pattern, as a hint beside date inputs. */
@Pipe({ name: 'dateFormatMP', standalone: false, pure: false })
export class MpDateFormatPipe implements PipeTransform {
  private readonly localization = inject(LocalizationService);

  transform(format: LongDateFormat = 'L'): string {
    return this.localization.getFormat(format);
  }
}

@NgModule({ declarations: [MpDatePipe], exports: [MpDatePipe], providers: [MpDatePipe] })
export class MpDatePipeModule {}

@NgModule({ declarations: [TCDatePipe], imports: [MpDatePipeModule], exports: [TCDatePipe], providers: [TCDatePipe] })
export class TCDatePipeModule {}

@NgModule({ declarations: [MpNumberPipe], exports: [MpNumberPipe], providers: [MpNumberPipe] })
export class MpNumberPipeModule {}

@NgModule({ declarations: [MpDateFormatPipe], exports: [MpDateFormatPipe], providers: [MpDateFormatPipe] })
export class MpDateFormatPipeModule {}
