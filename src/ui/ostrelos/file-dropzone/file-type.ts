import { escapeRegExp } from 'es-toolkit';

/**
 * Whether one of the entries stands for the file: an ending such as `.pdf`, or a regular expression for a part of its MIME type.
 * An entry that is none, such as `*.pdf`, is read as a wildcard.
 */
export function matchesType({ name, type }: File, entries: string[]): boolean {
  return !entries.length || entries.some(entry => matchesEntry(entry, name, type));
}

function matchesEntry(entry: string, name: string, type: string): boolean {
  // Such as image/svg+xml, which doesn't match itself as an expression.
  if (entry === type) return true;
  try {
    return new RegExp(entry).test(type) || new RegExp(`\\${entry}$`).test(name);
  } catch {
    const wildcard = new RegExp(`^${entry.split('*').map(escapeRegExp).join('.*')}$`);
    // Browsers know no type for many files, which are some type all the same.
    return wildcard.test(type || 'application/octet-stream') || wildcard.test(name);
  }
}
