import { ChangeDetectionStrategy, Component, inject, Input, type Type, ViewEncapsulation } from '@angular/core';
import dayjs from 'dayjs';
import { map } from 'rxjs';
import { I18nFacadeService, isLongDateFormat, LocalizationService } from '~/mobile-platform';
import { SolvanceControlDirective } from '~/ui/core';
import { languageTag } from '~/util';
import { PickerFieldDirective } from '../picker-field';

const localFormat = 'YYYY-MM-DDTHH:mm:ss';

const timeAlone = /^\d\d:\d\d/;

/** The picker reads the digits of a text and ignores its time zone, so an instant is turned into local time first. */
function toLocal(text: string): string {
  return /T.*(Z|[+-]\d\d:?\d\d)$/i.test(text) ? dayjs(text).format(localFormat) : text;
}

/**
 * A date or a time in the phone's own format, picked in a sheet. Its value is a local ISO 8601 text, whose first ten letters are
 * the day. A time that came without a day stays so.
 */
@Component({
  selector: 'mp-date-field',
  standalone: false,
  template: '<mp-picker-frame />',
  styleUrl: './date-field.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [
    { provide: SolvanceControlDirective, useExisting: DateFieldComponent },
    { provide: PickerFieldDirective, useExisting: DateFieldComponent },
  ],
})
export class DateFieldComponent extends PickerFieldDirective<string> {
  readonly localization = inject(LocalizationService);
  readonly language$ = inject(I18nFacadeService).currentLanguage$.pipe(map(languageTag));

  @Input() presentation: 'date' | 'time' = 'date';
  /** A pattern of the date library, or a token for the device's own; by default its numeric date or its time. */
  @Input() displayFormat?: string;
  @Input() cancelText = 'Cancel';
  @Input() doneText = 'Done';
  @Input({ transform: (text?: string) => text && toLocal(text) }) min?: string;
  @Input({ transform: (text?: string) => text && toLocal(text) }) max?: string;

  value = '';

  protected override async loadSheet(): Promise<Type<unknown>> {
    return (await import('./date-sheet.component')).DateSheetComponent;
  }

  get text(): string {
    if (!this.value) return '';
    return this.localization.formatDate(this.isTimeAlone ? `2000-01-01T${this.value}` : this.value, this.pattern);
  }

  get hint(): string {
    return this.placeholder || (this.presentation === 'time' ? '--:--' : this.pattern);
  }

  get icon(): { name: string; sheet: string } {
    return { name: this.presentation === 'time' ? 'clock-outline' : 'calendar-2-outline', sheet: 'events' };
  }

  /** The day that "Done" takes while nothing is picked: today, as the picker marks it, or the nearest day within the limits. */
  get startDay(): string | undefined {
    if (this.presentation === 'time') return undefined;
    const today = dayjs().format('YYYY-MM-DD');
    if (this.max && today > this.max) return this.max;
    return this.min && today < this.min.slice(0, 10) ? this.min : today;
  }

  /** The limits of the picker, widened to include the value: "Done" would otherwise move it into them. */
  get range(): { min?: string; max?: string } {
    const { min, max, value } = this;
    if (!value || this.presentation === 'time') return { min, max };
    const day = value.slice(0, 10);
    return { min: min && day < min ? day : min, max: max && day > max ? day : max };
  }

  get hourCycle(): 'h12' | 'h23' {
    return this.localization.getFormat('LT').includes('A') ? 'h12' : 'h23';
  }

  private get pattern(): string {
    const format = this.displayFormat || (this.presentation === 'time' ? 'LT' : 'L');
    return isLongDateFormat(format) ? this.localization.getFormat(format) : format;
  }

  private get isTimeAlone(): boolean {
    return timeAlone.test(this.value);
  }

  override writeValue(value: unknown): void {
    const isReadable = typeof value === 'string' && (timeAlone.test(value) || dayjs(value).isValid());
    super.writeValue(isReadable ? toLocal(value) : '');
  }

  picked(value: unknown): void {
    if (typeof value !== 'string' || this.shown(value) === this.shown(this.value)) return;
    // At noon, so that a day which is turned into an instant stays the same day in most other time zones.
    if (this.presentation === 'date') this.pick(`${this.shown(value)}T12:00:00`);
    else this.pick(this.isTimeAlone ? this.shown(value) : value);
  }

  /** The part of a text that the member picks. Given a time without a day, the picker also answers with one. */
  private shown(text: string): string {
    return this.presentation === 'date' ? text.slice(0, 10) : text.slice(text.indexOf('T') + 1).slice(0, 5);
  }
}
