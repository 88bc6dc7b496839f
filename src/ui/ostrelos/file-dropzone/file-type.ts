import { escapeRegExp } from 'es-toolkit';

/**
 * Whether one of the entries matches the file: an ending such as `.pdf`, or a regular expression for a part of its MIME type. An
 * entry that is no valid expression, such as `*.pdf`, is read as a wildcard.
 */
export function matchesType({ name, type }: File, entries: string[]): boolean {
  return !entries.length || entries.some(entry => matchesEntry(entry, name, type));
}

function matchesEntry(entry: string, name: string, type: string): boolean {
  // A type such as `image/svg+xml` doesn't match itself as a regular expression.
  if (entry === type) return true;
  try {
    return new RegExp(entry).test(type) || new RegExp(`\\${entry}$`).test(name);
  } catch {
    const wildcard = new RegExp(`^${entry.split('*').map(escapeRegExp).join('.*')}$`);
    // Browsers leave the type of many files empty, but a wildcard such as `*/*` must match them, too.
    return wildcard.test(type || 'application/octet-stream') || wildcard.test(name);
  }
}
