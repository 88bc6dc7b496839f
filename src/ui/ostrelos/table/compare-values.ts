/** Orders two values of a column: what is missing first, then numbers, be they written as text or not, then texts. */
export function compareValues(a: unknown, b: unknown): number {
  const [x, y] = [comparable(a), comparable(b)];
  if (x === y) return 0;
  if (isMissing(x) || isMissing(y)) return Number(isMissing(y)) - Number(isMissing(x));
  if (x > y) return 1;
  if (x < y) return -1;
  // A number and a word, for which `<` and `>` are both false. Without a fixed order they would leave the rows unsorted.
  return Number(typeof y === 'number') - Number(typeof x === 'number');
}

function comparable(value: unknown): string | number {
  if (typeof value !== 'string') return value as number;
  const number = Number(value);
  return Number.isNaN(number) ? value.toLowerCase() : number;
}

function isMissing(value: unknown): boolean {
  return value === undefined || value === null || Number.isNaN(value);
}
