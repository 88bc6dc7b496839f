/** Marks the leading cells of each row, so that only they show in the copy that stays in view. */
export function markFixedCells(copy: HTMLTableElement, fixedColumns: number): void {
  for (const row of copy.rows) {
    let columns = 0;
    [...row.children].forEach((child, index) => {
      const cell = child.matches('td, th') ? child : child.querySelector('td, th');
      columns += (cell as HTMLTableCellElement | null)?.colSpan ?? 1;
      cell?.classList.toggle('kvr-u-table--fixed-cell', columns <= fixedColumns);
      cell?.classList.toggle('kvr-u-table--fixed-cell-last', columns <= fixedColumns && index === fixedColumns - 1);
    });
  }
}

/**
 * Takes the controls of a copy out of the tab order, since the first table has the same ones. Only an open filter keeps its own.
 */
export function leaveToPointer(copy: HTMLTableElement): void {
  for (const control of copy.querySelectorAll<HTMLElement>('a, button, input, select, textarea, [tabindex="0"]')) {
    if (!control.closest('.kvr-c-table__column-filter')) control.tabIndex = -1;
  }
}

/** Highlights a row in all copies, though the pointer is over only one of them. */
export function markHovered(tables: HTMLTableElement[], event: Event): void {
  const isRow = (node: EventTarget): node is HTMLTableRowElement =>
    node instanceof HTMLTableRowElement && tables.includes(node.closest('table')!);
  const place = event.composedPath().find(isRow)?.rowIndex;
  for (const table of tables) {
    table.querySelector('.kvr-c-table__row--hovered')?.classList.remove('kvr-c-table__row--hovered');
    if (place !== undefined) table.rows[place]?.classList.add('kvr-c-table__row--hovered');
  }
}
