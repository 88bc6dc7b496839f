export interface KvrAutocompleteItem {
  label?: string;
  /** What `onSelect` emits for the row. Without a value, it emits the row itself. */
  value?: unknown;
  /** A "header" can't be chosen, an "action" emits `actionClick` instead. The filter keeps both, whatever the member types. */
  type?: string;
  /** A country's code. */
  flag?: string;
  icon?: string;
  /** The columns of the row, by name. */
  fields?: Record<string, string>;
  id?: unknown;
}

export type KvrAutocompleteRow = string | KvrAutocompleteItem;

/** A plain text is a row with a label and nothing else. */
export const itemOf = (row: KvrAutocompleteRow): KvrAutocompleteItem => (typeof row === 'string' ? { label: row } : row);

export const labelOf = (row: KvrAutocompleteRow): string => itemOf(row).label ?? '';

/** Whether the row can be chosen. */
export const isOrdinary = (row: KvrAutocompleteRow): boolean => !['header', 'action'].includes(itemOf(row).type ?? '');

export const columnsOf = (row: KvrAutocompleteRow): Record<string, unknown> => itemOf(row).fields ?? { ...itemOf(row) };
