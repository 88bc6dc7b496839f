import type { KvrSelectChoice, KvrSelectPage } from '../select';

/** What a table's owner says of a column. */
export interface KvrTableColumn {
  /** The key of its value in each row. */
  column: string;
  name: string;
  textAlign?: 'left' | 'right' | 'center';
  highlighted?: boolean;
  /** The column has a checkbox if columns can be selected. */
  selectable?: boolean;
  icon?: string;
  iconSize?: string;
  /** Explains the icon. */
  tooltip?: string;
  disableSort?: boolean;
  /** The column has a filter if the table has `columnFilter`. */
  filter?: boolean;
}

/** A row or column as its table keeps it, since the owner's own lists stay as they are. */
export interface KvrTableEntry<Reference = object> {
  reference: Reference;
  /** The index in the owner's list. */
  index: number;
  selected: boolean;
}

export interface KvrTableSelection<Entry extends KvrTableEntry = KvrTableEntry> {
  /** The entry whose checkbox was clicked; null for the checkbox of all entries. */
  changed: Entry['reference'] | null;
  /** All that is selected now, in the order shown. */
  dataReference: Entry['reference'][];
  data: Entry[];
  /** The indexes of the selected entries. */
  indices: number[];
  allToggled: boolean;
}

export interface KvrTableSortOptions {
  direction?: 'asc' | 'desc';
  /** The index of the column. */
  column?: number | string;
}

export interface KvrTableSortEvent {
  /** The key of the column. */
  column: string;
  reverse: boolean;
}

export interface KvrTableFilterQuery {
  query: string;
  /** The key of the column. */
  column: string;
}

/** The chosen filter options by the key of their column. */
export type KvrTableFilters = Partial<Record<string, KvrSelectChoice[]>>;

/** A page of a filter's options. */
export interface KvrTableFilterPage extends KvrSelectPage {
  /** The key of the column. */
  field: string;
}
