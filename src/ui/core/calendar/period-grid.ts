/** Periods of one kind, days for example, as a calendar shows them in rows. */
export interface PeriodGrid {
  columns: number;
  first: Date;
  last: Date;
  add(date: Date, periods: number): Date;
  addMonths(date: Date, months: number): Date;
  /** Months that the page keys move by: alone, and with the Alt key. */
  page: [number, number];
}

/** The periods row by row, the first of which begins after `offset` empty places. */
export function inRows<T>(periods: T[], columns: number, offset: number): T[][] {
  const rows = [periods.slice(0, columns - offset)];
  for (let from = columns - offset; from < periods.length; from += columns) rows.push(periods.slice(from, from + columns));
  return rows;
}

/** Where a key leads from a date; nowhere for a key that has no meaning here. */
export function dateForKey(
  { key, altKey }: KeyboardEvent,
  from: Date,
  grid: PeriodGrid,
  direction: 'ltr' | 'rtl' = 'ltr',
): Date | undefined {
  const forward = direction === 'rtl' ? -1 : 1;
  const page = grid.page[altKey ? 1 : 0];
  switch (key) {
    case 'ArrowLeft':
      return grid.add(from, -forward);
    case 'ArrowRight':
      return grid.add(from, forward);
    case 'ArrowUp':
      return grid.add(from, -grid.columns);
    case 'ArrowDown':
      return grid.add(from, grid.columns);
    case 'Home':
      return grid.first;
    case 'End':
      return grid.last;
    case 'PageUp':
      return grid.addMonths(from, -page);
    case 'PageDown':
      return grid.addMonths(from, page);
    default:
      return undefined;
  }
}
