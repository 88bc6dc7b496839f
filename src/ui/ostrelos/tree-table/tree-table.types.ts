import type { KvrTableColumn, KvrTableEntry } from '../table';

/** What the tree table itself reads of a row's data. All else is up to the owner's template. */
export interface KvrTreeTableData {
  /** The text of the first column. */
  labelColumn: string;
  /** Only `false` takes the row's box away. */
  selectable?: boolean;
  highlighted?: boolean;
}

/** A row as its owner gives it, followed at once by all that lies below it. */
export interface KvrTreeTableRow {
  reference: KvrTreeTableData;
  /** From 1 on. */
  level: number;
  /** The place of the row above it in the same list. */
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
  /** No sorting by this column, whose name stays in line with the others. */
  hideSort?: boolean;
  hideHeaderText?: boolean;
  disableHeaderText?: boolean;
}

/** Puts the entries in another order, in their own list. */
export type KvrTreeTableSort = (column: string, rows: KvrTreeTableEntry[]) => void;
