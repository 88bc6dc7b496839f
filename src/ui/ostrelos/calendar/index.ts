export * from './date-limits';
export * from './calendar.component';
export * from './calendar.module';
