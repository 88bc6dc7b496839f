/** Orders two values of a column: what is missing first, then numbers, be they written as text or not, then texts. */
export function compareValues(a: unknown, b: unknown): number {
  const [x, y] = comparable(a, b);
  if (x === y) return 0;
  if (isMissing(x) || isMissing(y)) return Number(isMissing(y)) - Number(isMissing(x));
  if (x > y) return 1;
  if (x < y) return -1;
  // A number and a word. Without an order of their own they would mix up the rows around them.
  return Number(typeof y === 'number') - Number(typeof x === 'number');
}

type Comparable = string | number;

function comparable(a: unknown, b: unknown): Comparable[] {
  if (typeof a !== 'string' || typeof b !== 'string') return [a, b] as Comparable[];
  const numbers = [Number(a), Number(b)];
  return numbers.some(Number.isNaN) ? [a.toLowerCase(), b.toLowerCase()] : numbers;
}

function isMissing(value: unknown): boolean {
  return value === undefined || value === null || Number.isNaN(value);
}
