/**
 * Turns tables of codes and names into the lists of key and value pairs offered at registration.
 * Pairs keep the order in which they are written, so US and DE lead the otherwise alphabetical
 * countries.
 */
const keyValues = (names: Record<string, string>) => Object.entries(names).map(([key, value]) => ({ key, value }));

/** Countries and languages that a new account may choose, by key. */
export const registrationCountries = keyValues({
  US: 'United States',
  DE: 'Germany',
  AT: 'Austria',
  BE: 'Belgium',
  CA: 'Canada',
  CH: 'Switzerland',
  DK: 'Denmark',
  ES: 'Spain',
  FR: 'France',
  GB: 'United Kingdom',
  IE: 'Ireland',
  IT: 'Italy',
  MX: 'Mexico',
  NL: 'Netherlands',
  PL: 'Poland',
  PT: 'Portugal',
  SE: 'Sweden',
});

/**
 * The keys join a language with a region, so one language can appear more than once, as English
 * does.
 */
export const registrationLanguages = keyValues({
  'en-US': 'English (United States)',
  'en-GB': 'English (United Kingdom)',
  'de-DE': 'German (Germany)',
  'es-ES': 'Spanish (Spain)',
  'fr-FR': 'French (France)',
});
