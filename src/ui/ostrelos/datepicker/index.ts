export * from './datepicker.component';
export * from './datepicker.module';
export * from './typed-dates';
