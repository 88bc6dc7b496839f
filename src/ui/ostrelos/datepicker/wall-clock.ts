import { format, isEqual, isValid, parseISO, startOfDay } from 'date-fns';

/** A date as the datepicker writes it: with its own day and time in every time zone, as if it were in UTC. */
export function convertToUTC(date: Date): string {
  // Where the clocks skip midnight, the day begins at one.
  const time = isEqual(date, startOfDay(date)) ? '00:00:00.000' : format(date, 'HH:mm:ss.SSS');
  return `${format(date, 'yyyy-MM-dd')}T${time}Z`;
}

/** The date that a text of that form stands for; nothing for any other value. */
export function convertFromUTC(value: unknown): Date | undefined {
  if (typeof value !== 'string' || !/T[\d:]+\.\d+(Z|[+-]\d\d:?\d\d)$/.test(value)) return undefined;
  const instant = parseISO(value);
  return isValid(instant) ? parseISO(instant.toISOString().slice(0, -1)) : undefined;
}
