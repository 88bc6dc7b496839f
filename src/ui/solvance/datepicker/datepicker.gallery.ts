/*
 * Shows the datepicker in three form fields: a single date, a range and a disabled one. Each input
 * or range is tied to its picker by a template reference, and the toggle gets the same reference,
 * so both open the same popup. The range also takes `first` and the single date as its comparison
 * dates.
 */
import { Component } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { SolvanceFormFieldModule } from '../form-field';
import { SolvanceInputModule } from '../input';
import { SolvanceDatepickerModule } from './datepicker.module';

@Component({
  imports: [SolvanceDatepickerModule, SolvanceFormFieldModule, SolvanceInputModule, ReactiveFormsModule],
  template: `
    <h1>Datepicker</h1>
    <solvance-control>
      <solvance-label>Appointment</solvance-label>
      <input solvanceInput [solvanceDatepicker]="picker" [formControl]="day" [min]="first" />
      <solvance-datepicker-toggle [datepicker]="picker" />
      <solvance-hint>Alt and arrow down opens the calendar, too</solvance-hint>
      <solvance-error>Please enter a date after March 5th</solvance-error>
    </solvance-control>
    <solvance-datepicker #picker />

    <solvance-control>
      <solvance-label>Journey</solvance-label>
      <solvance-date-range-input [rangePicker]="rangePicker" [comparisonStart]="first" [comparisonEnd]="day.value">
        <input solvanceStartDate placeholder="From" [formControl]="from" />
        <input solvanceEndDate placeholder="To" [formControl]="to" />
      </solvance-date-range-input>
      <solvance-datepicker-toggle [datepicker]="rangePicker" />
    </solvance-control>
    <solvance-date-range-picker #rangePicker />

    <solvance-control>
      <solvance-label>Disabled</solvance-label>
      <input solvanceInput disabled [solvanceDatepicker]="none" />
      <solvance-datepicker-toggle [datepicker]="none" disabled />
    </solvance-control>
    <solvance-datepicker #none disabled />
  `,
})
export default class DatepickerPage {
  /**
   * Months count from zero, so 2 is March: the limit is March 5, and the 18th below passes it.
   */
  protected readonly first = new Date(2026, 2, 5);
  protected readonly day = new FormControl(new Date(2026, 2, 18));
  protected readonly from = new FormControl(new Date(2026, 2, 12));
  /**
   * With the start on March 12 and no end, the first pick on or after that day completes the
   * range. The type is spelled out because null alone would allow no date later.
   */
  protected readonly to = new FormControl<Date | null>(null);
}
