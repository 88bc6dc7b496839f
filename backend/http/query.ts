/** The query of an address, undecoded; null without "?". */
export function rawQuery(address: string): string | null {
  const start = address.indexOf('?');
  return start < 0 ? null : address.slice(start + 1);
}

/**
 * The parameters of a query. Some callers do not percent-encode, so "+" stays a plus sign, a stray "%" is no error, and
 * what follows "url=" is one address up to the end, whatever "&" it holds.
 */
export function parseQuery(query: string | null): Record<string, string | undefined> {
  const [, before, url] = /^(.*?)(?:(?<=^|&)url=(.*))?$/s.exec(query ?? '') ?? [];
  const pairs = (before ?? '')
    .split('&')
    .filter(Boolean)
    .map(pair => {
      const [name, ...value] = pair.split('=');
      return [decode(name), decode(value.join('='))];
    });
  return Object.fromEntries(url === undefined ? pairs : [...pairs, ['url', decode(url)]]);
}

function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
