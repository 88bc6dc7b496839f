import { format, isEqual, isValid, parseISO, startOfDay } from 'date-fns';

/** The local day and time of a date, written as if they were in UTC, so that they are the same in every time zone. */
export function convertToUTC(date: Date): string {
  // Where daylight saving time skips midnight, the day begins at one o'clock; the text still says midnight.
  const time = isEqual(date, startOfDay(date)) ? '00:00:00.000' : format(date, 'HH:mm:ss.SSS');
  return `${format(date, 'yyyy-MM-dd')}T${time}Z`;
}

/** Reads a text that `convertToUTC` wrote; undefined for any other value. */
export function convertFromUTC(value: unknown): Date | undefined {
  if (typeof value !== 'string' || !/T[\d:]+\.\d+(Z|[+-]\d\d:?\d\d)$/.test(value)) return undefined;
  const instant = parseISO(value);
  return isValid(instant) ? parseISO(instant.toISOString().slice(0, -1)) : undefined;
}
