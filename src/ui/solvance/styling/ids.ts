/** The kinds that count from 1; all others count from 0. */
const counters = new Map([
  ['solvance-checkbox', 1],
  ['solvance-slide-toggle', 1],
]);

/** The next default id of a kind of element, unique for the run of the application: "solvance-hint-0", "solvance-hint-1" … */
export function nextSolvanceId(kind: `solvance-${string}`): string {
  const number = counters.get(kind) ?? 0;
  counters.set(kind, number + 1);
  return `${kind}-${number}`;
}
