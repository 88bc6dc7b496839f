/*
 * Bundles the date picker's components and directives into one NgModule, so that a template can
 * combine inputs, toggle and picker. What it imports serves the templates declared here and is not
 * exported again.
 */
import { A11yModule } from '@angular/cdk/a11y';
import { NgModule } from '@angular/core';
import { PanelDirective } from '~/ui/core';
import { SolvanceButtonModule } from '../button';
import { SolvanceCalendarModule } from '../calendar';
import { SolvanceStylingModule } from '../styling';
import { SolvanceDatepickerInputDirective } from './date-input.directive';
import {
  SolvanceDateRangeInputComponent,
  SolvanceEndDateDirective,
  SolvanceStartDateDirective,
} from './date-range-input.component';
import { SolvanceDatepickerToggleComponent } from './datepicker-toggle.component';
import {
  SolvanceDateRangePickerComponent,
  SolvanceDatepickerComponent,
  SolvanceDatepickerContentComponent,
} from './datepicker.component';

/**
 * One list feeds both declarations and exports, so a part added here is at once usable by
 * importing templates. An entry must not be standalone, as Angular refuses to declare such a
 * class.
 */
const declarations = [
  SolvanceDatepickerComponent,
  SolvanceDatepickerContentComponent,
  SolvanceDatepickerInputDirective,
  SolvanceDatepickerToggleComponent,
  SolvanceDateRangeInputComponent,
  SolvanceDateRangePickerComponent,
  SolvanceStartDateDirective,
  SolvanceEndDateDirective,
];

@NgModule({
  imports: [A11yModule, PanelDirective, SolvanceButtonModule, SolvanceCalendarModule, SolvanceStylingModule],
  declarations,
  exports: declarations,
})
export class SolvanceDatepickerModule {}
