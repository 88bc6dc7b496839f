import type { KvrTreeTableData, KvrTreeTableEntry, KvrTreeTableRow } from './tree-table.types';

/** The rows as the table keeps them. With `flatten`, only the leaves are shown, each named by the whole path to it. */
export function buildEntries(rows: readonly KvrTreeTableRow[], flatten: boolean): KvrTreeTableEntry[] {
  const entries: KvrTreeTableEntry[] = [];
  rows.forEach(({ reference, level, isExpanded, isLeaf, selected, ...row }, index) => {
    const parent = entries[row.parent ?? -1] ?? null;
    entries.push({
      index,
      parent,
      reference: flatten ? withPath(reference, parent) : reference,
      level: flatten ? 1 : level,
      isExpanded: !flatten && !!isExpanded,
      isLeaf: !!isLeaf,
      selected: !!selected,
      shown: flatten ? !!isLeaf : isOpen(parent),
    });
  });
  return entries;
}

function withPath(data: KvrTreeTableData, parent: KvrTreeTableEntry | null): KvrTreeTableData {
  return parent ? { ...data, labelColumn: `${parent.reference.labelColumn} / ${data.labelColumn}` } : { ...data };
}

/** Updates which rows are visible after a row was opened or closed. */
export function updateShown(entries: readonly KvrTreeTableEntry[]): void {
  for (const entry of entries) entry.shown = isOpen(entry.parent);
}

function isOpen(entry: KvrTreeTableEntry | null): boolean {
  return !entry || (entry.isExpanded && entry.shown);
}

/** Sorts the deepest visible level, in place. All rows stay below their parents. */
export function sortEntries(entries: KvrTreeTableEntry[], compare: (a: KvrTreeTableEntry, b: KvrTreeTableEntry) => number): void {
  const deepest = entries.reduce((level, entry) => (entry.shown ? Math.max(level, entry.level) : level), 0);
  const families = new Map<KvrTreeTableEntry | null, KvrTreeTableEntry[]>();
  for (const entry of entries.splice(0)) {
    const family = families.get(entry.parent);
    if (family) family.push(entry);
    else families.set(entry.parent, [entry]);
  }
  const place = (parent: KvrTreeTableEntry | null): void => {
    const family = families.get(parent) ?? [];
    if (family[0]?.level === deepest) family.sort(compare);
    for (const entry of family) {
      entries.push(entry);
      place(entry);
    }
  };
  place(null);
}
