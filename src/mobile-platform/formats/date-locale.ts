import type { Dayjs } from 'dayjs';
import { memoize, range } from 'es-toolkit';

/** Tokens that stand for a whole pattern; small letters stand for shorter ones. */
export const LONG_DATE_FORMATS = ['LTS', 'LT', 'L', 'LL', 'LLL', 'LLLL', 'lts', 'lt', 'l', 'll', 'lll', 'llll'] as const;
export type LongDateFormat = (typeof LONG_DATE_FORMATS)[number];

export function isLongDateFormat(format: string): format is LongDateFormat {
  return (LONG_DATE_FORMATS as readonly string[]).includes(format);
}

/**
 * Invisible marks of the writing direction. Some locales put them around signs and slashes; beside texts of the other direction,
 * they would change the order.
 */
export const directionMarks = /[\u061c\u200e\u200f]/g;

// The calendar and the digits with which the date library writes dates.
const common = { calendar: 'gregory', numberingSystem: 'latn', timeZone: 'UTC' } as const;
// In a fixed time zone, since the member may travel to another one between the making of this date and its reading.
const sampleDate = (...[month, day, ...time]: number[]): Date => new Date(Date.UTC(2003, month, day, ...time));
// All its parts have one digit, so that each part shows whether the locale pads it.
const sample = sampleDate(1, 4, 5, 6, 7);

/** The patterns in which people of a locale write dates and times: the browser knows them for every locale. */
export const datePatterns = memoize((locale: string): Record<LongDateFormat, string> => {
  const pattern = (options: Intl.DateTimeFormatOptions): string => {
    const format = new Intl.DateTimeFormat(locale, { ...common, ...options });
    const hour = format.resolvedOptions().hour12 ? 'h' : 'H';
    return format
      .formatToParts(sample)
      .map(({ type, value }) => {
        const padded = value.length > 1;
        switch (type) {
          case 'year':
            return 'YYYY';
          case 'month':
            return /^\d+$/.test(value) ? (padded ? 'MM' : 'M') : 'MMMM';
          case 'day':
            return padded ? 'DD' : 'D';
          case 'weekday':
            return 'dddd';
          case 'hour':
            return padded ? hour + hour : hour;
          case 'minute':
            return 'mm';
          case 'second':
            return 'ss';
          case 'dayPeriod':
            return 'A';
          default:
            return literal(value);
        }
      })
      .join('');
  };
  const L = pattern({ year: 'numeric', month: '2-digit', day: '2-digit' });
  const LL = pattern({ dateStyle: 'long' });
  const LT = pattern({ timeStyle: 'short' });
  const LTS = pattern({ timeStyle: 'medium' });
  const long = { L, LL, LT, LTS, LLL: `${LL} ${LT}`, LLLL: `${pattern({ dateStyle: 'full' })} ${LT}` };
  const short = Object.entries(long).map(([token, text]) => [token.toLowerCase(), shorten(text)]);
  return { ...long, ...(Object.fromEntries(short) as Record<Lowercase<keyof typeof long>, string>) };
});

/** Words between the parts go into brackets, or the date library would read their letters as tokens. */
function literal(text: string): string {
  return text
    .replace(directionMarks, '')
    .replace(/\s/g, ' ')
    .replace(/[^\s\d.,/:-]+/g, '[$&]');
}

function shorten(pattern: string): string {
  return pattern.replace(
    /(\[[^\]]+])|(MMMM|MM|DD|dddd)/g,
    (_, words: string | undefined, part: string) => words ?? part.slice(1),
  );
}

/** The date library also takes functions here, which its own type leaves out. */
interface Words extends Omit<ILocale, 'months'> {
  months(date: Dayjs, pattern: string): string;
  meridiem(hour: number): string;
}

/** Names of months, weekdays and halves of the day in a language, in the form that the date library takes. */
export const dateWords = memoize((language: string): ILocale => {
  const word = (date: Date, part: Intl.DateTimeFormatPartTypes, options: Intl.DateTimeFormatOptions): string =>
    new Intl.DateTimeFormat(language, { ...common, ...options }).formatToParts(date).find(({ type }) => type === part)?.value ??
    '';
  const months = (month: 'long' | 'short', beside: Intl.DateTimeFormatOptions = {}): string[] =>
    range(12).map(index => word(sampleDate(index, 1), 'month', { month, ...beside }));
  // 2 February 2003 was a Sunday.
  const weekdays = (weekday: 'long' | 'short' | 'narrow'): string[] =>
    range(7).map(index => word(sampleDate(1, 2 + index), 'weekday', { weekday }));
  const { L, LL, LLL, LLLL, LT, LTS } = datePatterns(language);

  const alone = months('long');
  const besideDay = months('long', { day: 'numeric' });
  const locale: Words = {
    name: `words-${language}`,
    // In some languages, the name of a month has another form beside a day.
    months: (date, pattern) => (/D/.test(pattern) ? besideDay : alone)[date.month()],
    monthsShort: months('short'),
    weekdays: weekdays('long'),
    weekdaysShort: weekdays('short'),
    weekdaysMin: weekdays('narrow'),
    // Memoized, since long lists need it for every time that they show.
    meridiem: memoize((hour: number) => word(sampleDate(1, 2, hour), 'dayPeriod', { hour: 'numeric', hour12: true })),
    ordinal: number => `${number}`,
    formats: { L, LL, LLL, LLLL, LT, LTS },
    relativeTime: {},
  };
  return locale as unknown as ILocale;
});
