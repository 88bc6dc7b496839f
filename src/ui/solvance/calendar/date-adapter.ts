import { Injectable, InjectionToken, inject } from '@angular/core';
import { deviceLanguage, firstDayOfWeek, plainDigits } from '~/util';
import { addDays, addMonths, differenceInCalendarDays, isValid, startOfDay } from 'date-fns';

export interface SolvanceDateFormats {
  /** Null, since the adapter has rules of its own for what members type. */
  parse: { dateInput: null };
  display: Record<'dateInput' | 'monthYearLabel' | 'dateA11yLabel' | 'monthYearA11yLabel', Intl.DateTimeFormatOptions>;
}

export const SOLVANCE_DATE_FORMATS = new InjectionToken<SolvanceDateFormats>('SOLVANCE_DATE_FORMATS');

export const SOLVANCE_NATIVE_DATE_FORMATS: SolvanceDateFormats = {
  parse: { dateInput: null },
  display: {
    dateInput: { year: 'numeric', month: '2-digit', day: '2-digit' },
    monthYearLabel: { year: 'numeric', month: 'short' },
    dateA11yLabel: { year: 'numeric', month: 'long', day: 'numeric' },
    monthYearA11yLabel: { year: 'numeric', month: 'long' },
  },
};

/** A language tag for dates in place of the browser's own. */
export const SOLVANCE_DATE_LOCALE = new InjectionToken<string>('SOLVANCE_DATE_LOCALE');

/** All that the calendar and the date inputs know of dates. */
export abstract class SolvanceDateAdapter {
  abstract today(): Date;
  abstract addDays(date: Date, days: number): Date;
  /** Stays in the month: a month after January 31st is the last day of February. */
  abstract addMonths(date: Date, months: number): Date;
  /** Negative, zero or positive, by whole days. */
  abstract compare(a: Date, b: Date): number;
  /** Sunday is 0. */
  abstract firstDayOfWeek(): number;
  /** From Sunday on. */
  abstract weekdayNames(style: 'long' | 'narrow'): string[];
  abstract format(date: Date, options: Intl.DateTimeFormatOptions): string;
  /** The date that a member typed, or null where it is none. */
  abstract parse(text: string): Date | null;
}

/** Some locales default to another calendar, whose years would not match the numbers that members type. */
const calendar = 'gregory';

/** Dates as the browser knows them. */
@Injectable()
export class SolvanceNativeDateAdapter extends SolvanceDateAdapter {
  private readonly locale = inject(SOLVANCE_DATE_LOCALE, { optional: true }) ?? deviceLanguage() ?? 'en-US';

  override today(): Date {
    return startOfDay(new Date());
  }

  override addDays(date: Date, days: number): Date {
    return addDays(date, days);
  }

  override addMonths(date: Date, months: number): Date {
    return addMonths(date, months);
  }

  override compare(a: Date, b: Date): number {
    return differenceInCalendarDays(a, b);
  }

  override firstDayOfWeek(): number {
    return firstDayOfWeek(this.locale);
  }

  override weekdayNames(weekday: 'long' | 'narrow'): string[] {
    // The first of January 2023 was a Sunday.
    return Array.from({ length: 7 }, (_, day) => this.format(new Date(2023, 0, day + 1), { weekday }));
  }

  override format(date: Date, options: Intl.DateTimeFormatOptions): string {
    return new Intl.DateTimeFormat(this.locale, { calendar, ...options }).format(date);
  }

  override parse(text: string): Date | null {
    const numbers = plainDigits(text, this.locale).match(/\d+/g) ?? [];
    if (numbers.length !== 3) return null;
    // In the order that the locale writes them, or year first.
    const written = new Intl.DateTimeFormat(this.locale, { calendar }).formatToParts().map(part => part.type);
    const order = numbers[0].length === 4 ? ['year', 'month', 'day'] : written.filter(part => /^(year|month|day)$/.test(part));
    const [year, month, day] = ['year', 'month', 'day'].map(part => Number(numbers[order.indexOf(part)]));
    const date = new Date(year < 100 ? 2000 + year : year, month - 1, day);
    // The 31st of February would silently become a day in March.
    return isValid(date) && date.getMonth() === month - 1 && date.getDate() === day ? date : null;
  }
}

/** The texts of calendar and datepicker. */
@Injectable()
export class SolvanceDatepickerIntl {
  calendarLabel = 'Calendar';
  openCalendarLabel = 'Open calendar';
  previousLabel = 'Previous';
  nextLabel = 'Next';
  chooseMonthAndYearLabel = 'Choose month and year';
  chooseDateLabel = 'Choose date';
}
