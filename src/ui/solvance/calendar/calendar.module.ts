/*
 * Bundles the calendar, its header, its views and its body for one import, together with the date
 * services that they inject.
 */
import { A11yModule } from '@angular/cdk/a11y';
import { TitleCasePipe } from '@angular/common';
import { NgModule } from '@angular/core';
import { SolvanceButtonModule } from '../button';
import { SolvanceCalendarBodyComponent } from './calendar-body.component';
import {
  SolvanceCalendarMonthComponent,
  SolvanceCalendarMultiYearComponent,
  SolvanceCalendarYearComponent,
} from './calendar-views.component';
import { SolvanceCalendarComponent, SolvanceCalendarHeaderComponent } from './calendar.component';
import {
  SOLVANCE_DATE_FORMATS,
  SOLVANCE_NATIVE_DATE_FORMATS,
  SolvanceDateAdapter,
  SolvanceDatepickerIntl,
  SolvanceNativeDateAdapter,
} from './date-adapter';

/**
 * One list serves as declarations and as exports, so a component added here is also open to the
 * templates of importing modules.
 */
const components = [
  SolvanceCalendarComponent,
  SolvanceCalendarHeaderComponent,
  SolvanceCalendarMonthComponent,
  SolvanceCalendarYearComponent,
  SolvanceCalendarMultiYearComponent,
  SolvanceCalendarBodyComponent,
];

/**
 * The adapter is provided under its abstract class, which lets a nearer injector replace it. No
 * locale is provided here: the native adapter then takes the device language, or else en-US.
 */
@NgModule({
  imports: [A11yModule, TitleCasePipe, SolvanceButtonModule],
  declarations: components,
  exports: components,
  providers: [
    SolvanceDatepickerIntl,
    { provide: SolvanceDateAdapter, useClass: SolvanceNativeDateAdapter },
    { provide: SOLVANCE_DATE_FORMATS, useValue: SOLVANCE_NATIVE_DATE_FORMATS },
  ],
})
export class SolvanceCalendarModule {}
