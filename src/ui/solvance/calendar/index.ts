export * from './calendar-body.component';
export * from './calendar-views.component';
export * from './calendar.component';
export * from './calendar.module';
export * from './date-adapter';
