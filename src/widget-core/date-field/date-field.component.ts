import {
  booleanAttribute,
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  forwardRef,
  inject,
  Input,
  ViewEncapsulation,
} from '@angular/core';
import { NG_VALUE_ACCESSOR, type ControlValueAccessor } from '@angular/forms';
import dayjs from 'dayjs';
import { I18nFacadeService, isLongDateFormat, LocalizationService } from '~/mobile-platform';

/** A date or a time as a line of text, which opens the phone's picker in a sheet. Its value is a local ISO 8601 text. */
@Component({
  selector: 'mp-date-field',
  standalone: false,
  templateUrl: './date-field.component.html',
  styleUrl: './date-field.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => DateFieldComponent), multi: true }],
})
export class DateFieldComponent implements ControlValueAccessor {
  private readonly changeDetector = inject(ChangeDetectorRef);
  private readonly localization = inject(LocalizationService);
  protected readonly language$ = inject(I18nFacadeService).currentLanguage$;

  @Input() presentation: 'date' | 'time' = 'date';
  /** A pattern of the date library, or a token for the device's own; by default its numeric date or its time. */
  @Input() displayFormat?: string;
  /** Stands in for the value; by default the pattern. */
  @Input() placeholder?: string;
  @Input() cancelText = 'Cancel';
  @Input() doneText = 'Done';
  @Input() min?: string;
  @Input() max?: string;
  /** The id of the element that a label names. */
  @Input() inputId?: string;
  @Input() ariaLabel?: string;
  @Input({ transform: booleanAttribute }) disabled = false;

  protected value = '';
  protected open = false;
  private notifyForm?: (value: string) => void;
  protected notifyTouched?: () => void;

  protected get pattern(): string {
    const format = this.displayFormat || (this.presentation === 'time' ? 'LT' : 'L');
    return isLongDateFormat(format) ? this.localization.getFormat(format) : format;
  }

  protected get text(): string {
    if (!this.value) return '';
    // A time alone belongs to no day.
    const time = /^\d\d:\d\d/.test(this.value);
    return this.localization.formatDate(time ? `2000-01-01T${this.value}` : this.value, this.pattern);
  }

  protected get hourCycle(): 'h12' | 'h23' {
    return this.localization.getFormat('LT').includes('A') ? 'h12' : 'h23';
  }

  writeValue(value: unknown): void {
    const text = typeof value === 'string' ? value : '';
    // The picker reads the digits as they stand, so an instant becomes the local time that it is.
    this.value = /T.*(Z|[+-]\d\d:?\d\d)$/i.test(text) ? dayjs(text).format('YYYY-MM-DDTHH:mm:ss') : text;
    this.changeDetector.markForCheck();
  }

  registerOnChange(notify: (value: string) => void): void {
    this.notifyForm = notify;
  }

  registerOnTouched(notify: () => void): void {
    this.notifyTouched = notify;
  }

  setDisabledState(disabled: boolean): void {
    this.disabled = disabled;
    this.changeDetector.markForCheck();
  }

  protected pick(value: string | string[] | null | undefined): void {
    if (typeof value !== 'string' || value === this.value) return;
    this.value = value;
    this.notifyForm?.(value);
  }

  protected close(): void {
    this.open = false;
    this.notifyTouched?.();
  }
}
