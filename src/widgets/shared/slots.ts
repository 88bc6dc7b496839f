/** As many entries as a block repeats its slots. What is no number stands for one. */
export function entries(count: unknown): unknown[] {
  return Array.from({ length: typeof count === 'number' ? Math.max(0, Math.trunc(count)) : 1 });
}
