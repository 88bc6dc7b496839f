/** A list with an entry for each repetition of a block's slots. Without a number, there is one. */
export function entries(count: unknown): unknown[] {
  return Array.from({ length: typeof count === 'number' ? Math.max(0, Math.trunc(count)) : 1 });
}
