import { isValid, parseISO } from 'date-fns';

/** Whether an ISO 8601 date-time lies before now; a text without offset counts as local time. */
export function isPastDate(text: string | null | undefined): boolean {
  return parseISO(text ?? '').getTime() < Date.now();
}

/** A text as a date; any other value as it stands. */
export function toDate<T>(value: T | string): T | Date {
  return typeof value === 'string' ? new Date(value) : value;
}

/** The day of one text and the clock time of another, both local, as an instant in UTC; "" when they make no date. */
export function mergeDateAndTime(date: string, time: string): string {
  const day = date.split('T')[0];
  const clock = (time.includes('T') ? time.slice(time.indexOf('T') + 1) : time).slice(0, 8);
  const text = `${day}T${clock.length === 5 ? `${clock}:00` : clock}`;
  const merged = text.length >= 19 ? parseISO(text) : undefined;
  return merged && isValid(merged) ? merged.toISOString() : '';
}

/** On which day weeks begin where a locale is at home; Sunday is 0. */
export function firstDayOfWeek(tag: string): number {
  // Not every browser knows.
  const locale: Intl.Locale & { getWeekInfo?(): { firstDay: number } } = new Intl.Locale(tag);
  return (locale.getWeekInfo?.().firstDay ?? 7) % 7;
}
