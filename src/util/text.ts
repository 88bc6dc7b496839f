import { isPlainObject, mapValues, pickBy } from 'es-toolkit';

/** Joins parts of an address with single slashes; absent and empty parts are left out. */
export function pathJoin(...parts: (string | null | undefined)[]): string {
  return parts
    .map(part => (part ?? '').trim().replace(/^\/+|\/+$/g, ''))
    .filter(part => part !== '')
    .join('/');
}

/** The value of a JSON text, or the fallback where the text holds none. */
export function parseJson<T>(text: string | null | undefined, fallback: T): T {
  try {
    return JSON.parse(text ?? '') as T;
  } catch {
    return fallback;
  }
}

export function isJsonArray(value: unknown): value is unknown[] {
  return Array.isArray(value);
}

/** A copy of JSON data in which null counts as absent: records without such members, lists without such entries. */
export function withoutNulls<T>(value: T): T {
  const isKept = (part: unknown): boolean => part !== null;
  if (isJsonArray(value)) return value.filter(isKept).map(withoutNulls) as T;
  return isPlainObject(value) ? (mapValues(pickBy(value, isKept), withoutNulls) as T) : value;
}

/** The country of a variation such as "US:ACME". */
export function getCountryFromVariation(variation: string | null | undefined): string {
  return (variation ?? '').split(':')[0];
}

/** A person's names in one line; absent and empty ones are left out. */
export function fullName(...names: (string | null | undefined)[]): string {
  return names.filter(Boolean).join(' ');
}

/** The first letter of each name, as typed. */
export function initials(...names: (string | null | undefined)[]): string {
  // Spread, not charAt(0): some letters take two code units.
  return names.map(name => [...(name ?? '')][0] ?? '').join('');
}

/** An address as a CSS picture. */
export function cssUrl(address: string): string {
  return `url(${JSON.stringify(address)})`;
}
