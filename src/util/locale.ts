/** A language as browsers take it: "de-DE" for "de_DE". Nothing where it is no valid tag, by which no date or number could be written. */
export function languageTag(code: string): string | undefined {
  try {
    return Intl.getCanonicalLocales(code.replaceAll('_', '-'))[0];
  } catch {
    return undefined;
  }
}

export const deviceLanguage = (): string | undefined => languageTag(navigator.language);

/** Writes a text with the digits 0 to 9 in place of the locale's own. */
export function plainDigits(text: string, locale: string | undefined): string {
  const own = [...new Intl.NumberFormat(locale, { useGrouping: false }).format(9876543210)].reverse();
  return text.replace(/\p{Nd}/gu, digit => (own.includes(digit) ? `${own.indexOf(digit)}` : digit));
}

/** On which day weeks begin where a locale is at home; Sunday is 0. */
export function firstDayOfWeek(tag: string): number {
  // Not every browser has `getWeekInfo`.
  const locale: Intl.Locale & { getWeekInfo?(): { firstDay: number } } = new Intl.Locale(tag);
  return (locale.getWeekInfo?.().firstDay ?? 7) % 7;
}
