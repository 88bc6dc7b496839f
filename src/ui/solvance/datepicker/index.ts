export * from './date-input.directive';
export * from './date-range-input.component';
export * from './datepicker-toggle.component';
export * from './datepicker.component';
export * from './datepicker.module';
