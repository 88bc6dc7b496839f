import { format, isValid, parseISO } from 'date-fns';
import { isEqual } from 'es-toolkit';

/** Whether an ISO 8601 date-time lies before now; a text without offset counts as local time. */
export function isPastDate(text: unknown): boolean {
  return typeof text === 'string' && parseISO(text).getTime() < Date.now();
}

/** A text as a date; any other value as it stands. */
export function toDate<T>(value: T | string): T | Date {
  return typeof value === 'string' ? new Date(value) : value;
}

/** The local day and time of an instant, for fields that pick them; both "" when it can't be read. */
export function splitDateAndTime(instant: string | null | undefined): { date: string; time: string } {
  const moment = parseISO(instant ?? '');
  return isValid(moment) ? { date: format(moment, 'yyyy-MM-dd'), time: format(moment, 'HH:mm') } : { date: '', time: '' };
}

/**
 * The day of one text and the clock time of another, both local, as an instant in UTC; "" when they make no date. If `before`
 * lies in the same minute, it stays as it is: its seconds, or an hour that the clocks repeat, can't be picked.
 */
export function mergeDateAndTime(date: string, time: string, before = ''): string {
  const day = date.split('T')[0];
  const clock = (time.includes('T') ? time.slice(time.indexOf('T') + 1) : time).slice(0, 8);
  const text = `${day}T${clock.length === 5 ? `${clock}:00` : clock}`;
  const merged = text.length >= 19 ? parseISO(text) : undefined;
  if (!merged || !isValid(merged)) return '';
  const instant = merged.toISOString();
  return isEqual(splitDateAndTime(instant), splitDateAndTime(before)) ? before : instant;
}
