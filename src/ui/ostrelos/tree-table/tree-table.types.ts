import type { KvrTableColumn, KvrTableEntry } from '../table';

/** What the tree table itself reads of a row's data. All else is up to the owner's template. */
export interface KvrTreeTableData {
  /** The text of the first column. */
  labelColumn: string;
  /** Only `false` removes the row's checkbox. */
  selectable?: boolean;
  highlighted?: boolean;
}

/** A row as its owner gives it, followed at once by all that lies below it. */
export interface KvrTreeTableRow {
  reference: KvrTreeTableData;
  /** From 1 on. */
  level: number;
  /** The index of the parent row in the same list. */
  parent?: number | null;
  isExpanded?: boolean;
  isLeaf?: boolean;
  selected?: boolean;
}

/** A row as the table keeps it. */
export interface KvrTreeTableEntry extends KvrTableEntry<KvrTreeTableData> {
  level: number;
  parent: KvrTreeTableEntry | null;
  isExpanded: boolean;
  isLeaf: boolean;
  shown: boolean;
}

export interface KvrTreeTableColumn extends KvrTableColumn {
  colspan?: number | string;
  /** The column can't be sorted, but its name stays aligned with the others. */
  hideSort?: boolean;
  hideHeaderText?: boolean;
  disableHeaderText?: boolean;
}

/** Sorts the entries in place. */
export type KvrTreeTableSort = (column: string, rows: KvrTreeTableEntry[]) => void;
