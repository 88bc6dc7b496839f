import { ChangeDetectionStrategy, Component } from '@angular/core';
// One by one: the whole library, which widgets share, is much to load for every page.
import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';
import { DataSource, WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { getTextStyles, type StyleMap, type TextStyleConfig } from '../shared/styles';

export const DataType = { Text: 'text', Numeric: 'number', Date: 'date' } as const;

export type DataTypeLabelConfig = TextStyleConfig & {
  dataType?: string;
  /** As "dd.MM.yyyy". */
  dateFormat?: string;
  /** As "#,##0.00". */
  numberFormat?: string;
};

/** The names in a date, which the date library has in English only. */
const names: Record<string, [Intl.DateTimeFormatPartTypes, Intl.DateTimeFormatOptions]> = {
  E: ['weekday', { weekday: 'short' }],
  EE: ['weekday', { weekday: 'short' }],
  EEE: ['weekday', { weekday: 'short' }],
  EEEE: ['weekday', { weekday: 'long' }],
  // Beside a day, some languages bend the name of the month.
  MMM: ['month', { month: 'short', day: 'numeric' }],
  MMMM: ['month', { month: 'long', day: 'numeric' }],
  LLL: ['month', { month: 'short' }],
  LLLL: ['month', { month: 'long' }],
  do: ['day', { month: 'long', day: 'numeric' }],
};

/** The widths of whole dates and times, from P to PPPP and from p to pppp. */
const widths = ['short', 'medium', 'long', 'full'] as const;

/** Letters as the rest of the app writes them, which this library takes for rare ones and refuses. */
const letters: Record<string, string> = { YYYY: 'yyyy', YY: 'yy', DD: 'dd', D: 'd' };

/** One value of the page's data as a line of text. Without a value there is no line. */
@Component({
  template: '@if (!isEmpty) { <span [style]="styles">{{ getFormattedData() }}</span> }',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DataTypeLabelWidgetComponent extends WidgetBaseComponent<DataTypeLabelConfig> {
  override readonly __databound = true;

  get styles(): StyleMap {
    return getTextStyles(this.config);
  }

  get isEmpty(): boolean {
    return this.value == null || this.value === '';
  }

  private get value(): unknown {
    return this.controlMap['$main']?.value;
  }

  getFormattedData(): string {
    const { dataType, dateFormat = '', numberFormat = '' } = this.config;
    if (dataType === DataType.Date) return this._formatDate(this.value, dateFormat);
    if (dataType === DataType.Numeric) return this._formatNumber(this.value, numberFormat);
    return asText(this.value);
  }

  _formatDate(value: unknown, pattern: string): string {
    if (!value) return '';
    try {
      // A day without a time is that day everywhere: read as the browser reads it, it would be the day before west of Greenwich.
      const iso = parseISO(String(value));
      const date = isValid(iso) ? iso : new Date(String(value));
      return format(date, this.inWords(date, pattern));
    } catch {
      return 'Invalid date format';
    }
  }

  /** Puts what the library says in English only into the pattern, in the app's language. */
  private inWords(date: Date, pattern: string): string {
    const language = document.documentElement.lang || 'en';
    return pattern.replace(/'(?:[^']|'')*'|P+p*|p+|do|(\w)\1*/g, part => {
      const words = language.startsWith('en') ? undefined : wordsFor(part, date, language);
      return words === undefined ? (letters[part] ?? part) : `'${words.replaceAll("'", "''")}'`;
    });
  }

  _formatNumber(value: unknown, pattern: string): string {
    const text = '$formatNumber($number(value), pattern)';
    const formatted = pattern && this._dataManagerService?.getData(text, DataSource.CombinedModel, { value, pattern });
    return asText(formatted || value);
  }
}

function wordsFor(part: string, date: Date, language: string): string | undefined {
  if (/^p/i.test(part)) {
    const [dateStyle, timeStyle] = ['P', 'p'].map(letter => widths[part.split(letter).length - 2]);
    return new Intl.DateTimeFormat(language, { dateStyle, timeStyle }).format(date);
  }
  if (!Object.hasOwn(names, part)) return undefined;
  const [type, options] = names[part];
  const parts = new Intl.DateTimeFormat(language, options).formatToParts(date);
  const place = parts.findIndex(found => found.type === type);
  // "5." in German, where English has "5th".
  const ordinal = part === 'do' && parts[place + 1]?.value.startsWith('.') ? '.' : '';
  return parts[place].value + ordinal;
}

function asText(value: unknown): string {
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}
