import { getDaysInMonth } from 'date-fns';
import { englishMonths, isAllowedDate, type KvrDateLimits } from '../calendar';

export { isAllowedDate as isValidDate } from '../calendar';

const months = englishMonths.map(name => name.toLowerCase());
const abbreviations = months.map(name => name.slice(0, 3));

/** What a typed text means: a date, a month to turn the calendar to, or nothing that can be chosen. */
export type TypedDate = { date: Date } | { month: Date } | { problem: 'invalid' | 'early' | 'late' };

const numberIn = (text: string): number => (/^\s*\d+\s*$/.test(text) ? Number(text) : 0);

/** Whether a month, counted from 0, has that day. */
export function validateDayAndMonthFormat(day: number, month: number, year: number): boolean {
  return month >= 0 && month < 12 && day > 0 && day <= getDaysInMonth(new Date(year, month));
}

function dateOf(year: number, month: number, day: number): Date | undefined {
  return year > 0 && validateDayAndMonthFormat(day, month, year) ? new Date(year, month, day) : undefined;
}

/** Reads `05-mar-2024` by the format `DD-MMM-YYYY`. A single letter in the format stands for one or more digits. */
export function createDateObjFromUserInput(text: string, format: string): Date | undefined {
  const delimiter = /[- /.]/.exec(format)?.[0];
  if (!delimiter) return undefined;
  const [patterns, parts] = [format.split(delimiter), text.split(delimiter)];
  if (patterns.length !== parts.length) return undefined;
  const found: Record<string, number> = { D: 0, M: 0, Y: 0 };
  for (const [index, pattern] of patterns.entries()) {
    const part = parts[index];
    if ((pattern.length === 2 || pattern === 'YYYY') && part.length !== pattern.length) return undefined;
    const named = pattern === 'MMM' ? abbreviations.indexOf(part.toLowerCase()) + 1 : 0;
    found[pattern[0]] = numberIn(part) || named;
  }
  return dateOf(found['Y'], found['M'] - 1, found['D']);
}

/** Reads `March 5, 2024`. */
export function createDateObjUsingSecondaryFormat(text: string): Date | undefined {
  const [, month, day, year] = /^(\S+) (\d+), (\d{4})$/.exec(text) ?? [];
  return month ? dateOf(Number(year), months.indexOf(month.toLowerCase()), Number(day)) : undefined;
}

/** The first day of a month of this year. */
export function createDateObjUsingMonth(text: string): Date | undefined {
  return dateOf(new Date().getFullYear(), months.indexOf(text.toLowerCase()), 1);
}

export function createDateObjUsingYear(text: string): Date | undefined {
  return text.length === 4 ? dateOf(numberIn(text), 0, 1) : undefined;
}

/** Whether a text is a date, by the format, that may be chosen. */
export function validateFormat(text: string, format: string, limits: KvrDateLimits): boolean {
  const date = createDateObjFromUserInput(text, format);
  return !!date && isAllowedDate(date, limits);
}

/** Whether a text such as `March 5, 2024` is a date that may be chosen. */
export function validateSecondaryFormat(text: string, limits: KvrDateLimits): boolean {
  const date = createDateObjUsingSecondaryFormat(text);
  return !!date && isAllowedDate(date, limits);
}

export function validateMonthFormat(text: string): boolean {
  return months.includes(text.toLowerCase());
}

/** Whether a text is a year within the limits. */
export function validateYearFormat(text: string, { min, max }: KvrDateLimits): boolean {
  const year = numberIn(text);
  return year >= min.getFullYear() && year <= max.getFullYear();
}

/** Whether a text is valid while the member is typing: a date, or only a month or a year. */
export function validateTypedText(text: string, format: string, limits: KvrDateLimits): boolean {
  return (
    validateFormat(text, format, limits) ||
    validateSecondaryFormat(text, limits) ||
    validateMonthFormat(text) ||
    validateYearFormat(text, limits)
  );
}

export function readTypedDate(text: string, format: string, limits: KvrDateLimits): TypedDate {
  const date = createDateObjFromUserInput(text, format) ?? createDateObjUsingSecondaryFormat(text);
  const first = date ?? createDateObjUsingMonth(text) ?? createDateObjUsingYear(text);
  if (!first) return { problem: 'invalid' };
  if (first < limits.min) return { problem: 'early' };
  if (first > limits.max) return { problem: 'late' };
  if (!date) return { month: first };
  return isAllowedDate(date, limits) ? { date } : { problem: 'invalid' };
}
