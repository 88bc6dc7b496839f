/*
 * Shows three calendars side by side, each bound to a reactive form control. The first has its own
 * control and prints the last value that it emitted. The other two share one control, so both
 * begin with 18 March 2026. Limits, labels and the weekend rule are fixed fields that the template
 * reads.
 */
import { JsonPipe } from '@angular/common';
import { Component } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { KvrCalendarModule } from './calendar.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [JsonPipe, KvrCalendarModule, ReactiveFormsModule],
  template: `
    <h1>Calendar</h1>
    <div class="gallery-row" style="align-items: start">
      <div>
        <h2>Any day since 2018</h2>
        <ostrel-calendar [min]="opening" [formControl]="day" (onDateSelection)="told = $event" />
        <p>{{ told | json }}</p>
      </div>
      <div>
        <h2>Weekdays of a season</h2>
        <ostrel-calendar theme="success" [min]="first" [max]="last" [isDateDisabled]="isWeekend" [formControl]="visit" />
      </div>
      <div>
        <h2>Read-only, in German</h2>
        <ostrel-calendar
          theme="secondary"
          [min]="first"
          [readOnly]="true"
          [monthsLabels]="months"
          [dayLabels]="days"
          [formControl]="visit"
        />
      </div>
    </div>
  `,
})
export default class CalendarPage {
  protected readonly day = new FormControl<Date | null>(null);
  protected readonly visit = new FormControl(new Date(2026, 2, 18));
  protected readonly opening = new Date(2018, 0, 1);
  /**
   * Months count from 0, so the season runs from 10 November 2025 to 20 April 2026.
   */
  protected readonly first = new Date(2025, 10, 10);
  protected readonly last = new Date(2026, 3, 20);
  /**
   * Sunday comes first, as in `getDay()`.
   */
  protected readonly days = ['So', 'Mo', 'Di', 'Mi', 'Do', 'Fr', 'Sa'];
  /**
   * The year is arbitrary, as only the month's name is kept, from Januar to Dezember.
   */
  protected readonly months = Array.from({ length: 12 }, (_, month) =>
    new Date(2026, month).toLocaleDateString('de', { month: 'long' }),
  );
  protected told?: unknown;

  /**
   * Sunday is 0 and Saturday is 6, the two weekdays that leave no remainder; Friday gives 5 % 6 =
   * 5.
   */
  protected readonly isWeekend = (date: Date): boolean => date.getDay() % 6 === 0;
}
