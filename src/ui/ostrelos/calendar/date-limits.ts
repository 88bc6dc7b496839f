/*
 * Settles which days can be chosen: a missing limit becomes 1 January 1900 or the end of the
 * current year, and a date must pass both limits and the caller's rule.
 */
import { endOfYear } from 'date-fns';

/** The limits of the days that can be chosen. */
export interface KvrDateLimits {
  min: Date;
  max: Date;
  isDateDisabled?: (date: Date) => boolean;
}

export function earliestDate(date?: Date | null): Date {
  return date ?? new Date(1900, 0, 1);
}

export function latestDate(date?: Date | null): Date {
  return date ?? endOfYear(new Date());
}

export function isAllowedDate(date: Date, { min, max, isDateDisabled }: KvrDateLimits): boolean {
  if (!isDateDisabled) console.error('[isDateDisabled] must be a function!');
  // Both limits are themselves allowed, and the time of day counts in the comparison.
  return date >= min && date <= max && !isDateDisabled?.(date);
}
