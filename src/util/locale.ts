/** The device's language; nothing where it is no valid tag, for which no date or number could be written. */
export function deviceLanguage(): string | undefined {
  try {
    return Intl.getCanonicalLocales(navigator.language.replaceAll('_', '-'))[0];
  } catch {
    return undefined;
  }
}

/** Writes a text with the digits 0 to 9 in place of the locale's own. */
export function plainDigits(text: string, locale: string | undefined): string {
  const own = [...new Intl.NumberFormat(locale, { useGrouping: false }).format(9876543210)].reverse();
  return text.replace(/\p{Nd}/gu, digit => (own.includes(digit) ? `${own.indexOf(digit)}` : digit));
}
