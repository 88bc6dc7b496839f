// Single functions are imported: the whole library, which widgets share, would be much to load for every page.
import { format } from 'date-fns/format';
import type { Locale, Localize } from 'date-fns/locale';
import { enUS } from 'date-fns/locale/en-US';
import { deviceLanguage, outdated$ } from 'trdx-ostrelos-ui-widget-core';
import { merge, Observable, share } from 'rxjs';

const appLanguage = (): string => document.documentElement.lang || 'en';

/** Emits when the same value may read differently: in another language, or in another time zone after a flight. */
export const readingChanged$ = merge(
  outdated$,
  new Observable<void>(subscriber => {
    const observer = new MutationObserver(() => subscriber.next());
    observer.observe(document.documentElement, { attributeFilter: ['lang'] });
    return () => observer.disconnect();
  }),
).pipe(share());

/** The tokens that the rest of the app uses, with those of date-fns, which refuses them or gives them other meanings. */
const letters: Record<string, string> = { YYYY: 'yyyy', YY: 'yy', DD: 'dd', D: 'd', dddd: 'EEEE', ddd: 'EEE', A: 'a' };

/** The widths of whole dates and times, from P to PPPP and from p to pppp. */
const widths = ['short', 'medium', 'long', 'full'] as const;
type Width = (typeof widths)[number];

const quote = (text: string): string => `'${text.replaceAll("'", "''")}'`;

/** Writes a date by a pattern of the date library, with the words of the app's language. */
export function writeDate(date: Date, pattern: string): string {
  const language = appLanguage();
  const isEnglish = language.startsWith('en');
  const known = pattern.replace(/'(?:[^']|'')*'|P+p*|p+|(\w)\1*/g, part => {
    if (isEnglish || !part.startsWith('P')) return letters[part] ?? part;
    const [dateStyle, timeStyle] = ['P', 'p'].map(letter => widths[part.split(letter).length - 2]);
    return quote(new Intl.DateTimeFormat(language, { dateStyle, timeStyle }).format(date));
  });
  const localize = isEnglish ? enUS.localize : wordsFor(date, language);
  const time = ({ width }: { width: Width }): string => timePattern(date, width);
  return format(date, known, { locale: { localize, formatLong: { ...enUS.formatLong, time } } as Locale });
}

/** The pattern behind p to pppp. As on all other pages, it is the phone's: "20:00" or "8:00 PM", whatever the app's language. */
function timePattern(date: Date, timeStyle: Width): string {
  return new Intl.DateTimeFormat(deviceLanguage(), { timeStyle, numberingSystem: 'latn' })
    .formatToParts(date)
    .map(({ type, value }) => (type === 'dayPeriod' ? 'a' : /[a-z]/i.test(value) ? quote(value) : value))
    .join('');
}

/** The words that date-fns needs of a language. The browser has them for every language, so that no locale has to be loaded. */
function wordsFor(date: Date, language: string): Localize {
  const partsOf = (options: Intl.DateTimeFormatOptions): Intl.DateTimeFormatPart[] =>
    new Intl.DateTimeFormat(language, options).formatToParts(date);
  const word = (type: Intl.DateTimeFormatPartTypes, options: Intl.DateTimeFormatOptions): string =>
    partsOf(options).find(part => part.type === type)?.value ?? '';
  const style = (width?: string) => (width === 'wide' ? 'long' : width === 'narrow' ? 'narrow' : 'short');
  // "5." in German, where English has "5th".
  const ordinal = (number: number): string => {
    const parts = partsOf({ month: 'long', day: 'numeric' });
    const behindDay = parts[parts.findIndex(({ type }) => type === 'day') + 1]?.value;
    return behindDay?.startsWith('.') ? `${number}.` : `${number}`;
  };
  return {
    ordinalNumber: ordinal,
    era: (_, { width } = {}) => word('era', { era: style(width) }),
    quarter: (quarter, { width } = {}) => {
      if (width === 'narrow') return `${quarter}`;
      if (width === 'abbreviated') return `Q${quarter}`;
      return `${ordinal(quarter)} ${new Intl.DisplayNames(language, { type: 'dateTimeField' }).of('quarter')}`;
    },
    // In some languages, the name of a month has another form beside a day.
    month: (_, { width, context } = {}) =>
      word('month', { month: style(width), day: context === 'formatting' ? 'numeric' : undefined }),
    day: (_, { width } = {}) => word('weekday', { weekday: style(width) }),
    dayPeriod: period => {
      const isHalf = ['am', 'pm', 'noon', 'midnight'].includes(period);
      return word('dayPeriod', { hour: 'numeric', hour12: true, dayPeriod: isHalf ? undefined : 'long' });
    },
  };
}

/** Replaces the separators of a number in English format with those of the app's language. */
export function inOwnSeparators(number: string): string {
  // Some languages separate groups only from five digits on.
  const parts = new Intl.NumberFormat(appLanguage(), { numberingSystem: 'latn' }).formatToParts(12345.5);
  const separators: Record<string, Intl.NumberFormatPartTypes> = { ',': 'group', '.': 'decimal' };
  return number.replace(/[,.]/g, sign => parts.find(({ type }) => type === separators[sign])?.value ?? '');
}
