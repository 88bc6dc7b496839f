export { isLongDateFormat, LONG_DATE_FORMATS, type LongDateFormat } from './date-locale';
export * from './format.pipes';
export * from './localization.service';
