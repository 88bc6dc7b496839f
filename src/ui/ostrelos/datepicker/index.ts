export * from './datepicker.component';
export * from './datepicker.module';
