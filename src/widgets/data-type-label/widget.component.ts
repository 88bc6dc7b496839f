import { ChangeDetectionStrategy, Component } from '@angular/core';
// Single functions are imported: the whole library, which widgets share, would be much to load for every page.
import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';
import { DataSource, WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { getTextStyles, type StyleMap, type TextStyleConfig } from '../shared/styles';
import { inOwnSeparators, readingChanged$, writeDate } from './language';

export const DataType = { Text: 'text', Numeric: 'number', Date: 'date' } as const;

export type DataTypeLabelConfig = TextStyleConfig & {
  dataType?: string;
  /** A pattern such as "dd.MM.yyyy". */
  dateFormat?: string;
  /** A pattern such as "#,##0.00". */
  numberFormat?: string;
};

/** One value of the page's data as a line of text. Without a value there is no line. */
@Component({
  template: '@if (!isEmpty) { <span [style]="styles">{{ getFormattedData() }}</span> }',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DataTypeLabelWidgetComponent extends WidgetBaseComponent<DataTypeLabelConfig> {
  override readonly __databound = true;

  override ngOnInit(): void {
    super.ngOnInit();
    this.subscriptions.add(readingChanged$.subscribe(() => this.redraw()));
  }

  get styles(): StyleMap {
    return Object.assign(getTextStyles(this.config), { overflowWrap: this.wrapping });
  }

  /** How the text makes room for the other blocks in its line. */
  private get wrapping(): string | null {
    const { dataType } = this.config;
    // A time or a number that breaks between its digits could be misread.
    if (dataType === DataType.Date || dataType === DataType.Numeric) return 'break-word';
    // Only words that are too long for a phone: a shorter one stays whole, and the texts beside it take more lines.
    return /\S{20}/.test(asText(this.value)) ? 'anywhere' : null;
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
      // `parseISO` takes a day without a time as that day everywhere. `new Date` would give the day before west of Greenwich.
      const iso = parseISO(String(value));
      const date = isValid(iso) ? iso : new Date(String(value));
      return writeDate(date, pattern);
    } catch {
      return 'Invalid date format';
    }
  }

  _formatNumber(value: unknown, pattern: string): string {
    const text = '$formatNumber($number(value), pattern)';
    const formatted = pattern && this._dataManagerService?.getData(text, DataSource.CombinedModel, { value, pattern });
    const number = formatted || (typeof value === 'number' && value);
    return number === false ? asText(value) : inOwnSeparators(String(number));
  }
}

function asText(value: unknown): string {
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}
