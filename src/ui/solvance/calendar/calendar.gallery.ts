/*
 * A page of four calendars on fixed dates in March 2026: one bound to a single day, one to a range
 * beside a comparison range, and two that open on the year and the multi-year view.
 */
import { Component } from '@angular/core';
import { SolvanceDateRange } from './calendar-views.component';
import { SolvanceCalendarModule } from './calendar.module';

@Component({
  imports: [SolvanceCalendarModule],
  template: `
    <h1>Calendar</h1>
    <div class="gallery-row">
      <solvance-calendar style="width: 300px" [selected]="day" [minDate]="first" (selectedChange)="day = $event" />
      <solvance-calendar
        style="width: 300px"
        [selected]="week"
        [comparisonStart]="before.start"
        [comparisonEnd]="before.end"
        (selectedChange)="choose($event)"
      />
      <solvance-calendar style="width: 300px" startView="year" [startAt]="day" />
      <solvance-calendar style="width: 300px" startView="multi-year" [startAt]="day" [maxDate]="day" />
    </div>
  `,
})
export default class CalendarPage {
  protected readonly first = new Date(2026, 2, 5);
  protected day = new Date(2026, 2, 18);
  protected week = new SolvanceDateRange(new Date(2026, 2, 12), new Date(2026, 2, 17));
  protected readonly before = new SolvanceDateRange(new Date(2026, 2, 15), new Date(2026, 2, 25));

  protected choose(date: Date): void {
    const { start, end } = this.week;
    // A click closes the range only while its end is null and the day is later than its start;
    // otherwise it begins a new one. After 12 to 17 March, clicking the 20th gives 20 to null, and
    // then the 24th gives 20 to 24.
    this.week = start && !end && date > start ? new SolvanceDateRange(start, date) : new SolvanceDateRange(date, null);
  }
}
