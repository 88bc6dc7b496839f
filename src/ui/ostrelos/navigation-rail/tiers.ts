import type { KvrNavigationItem } from './navigation-item';

// A tree as a flat list, in which an entry's level tells how deep it lies below those before it.

const levelOf = ({ level }: KvrNavigationItem): number => Number(level ?? 0);

/** The entries below the one at `index`. */
function below(items: KvrNavigationItem[], index: number): KvrNavigationItem[] {
  const rest = items.slice(index + 1);
  const end = rest.findIndex(item => levelOf(item) <= levelOf(items[index]));
  return end < 0 ? rest : rest.slice(0, end);
}

/** Marks the entries above the current one. */
export function markAncestors(items: KvrNavigationItem[], current?: KvrNavigationItem): void {
  for (const item of items) item._containsActiveChild = false;
  const index = current ? items.indexOf(current) : -1;
  let level = index < 0 ? 0 : levelOf(items[index]);
  for (const item of items.slice(0, Math.max(index, 0)).reverse()) {
    if (levelOf(item) >= level) continue;
    item._containsActiveChild = true;
    level = levelOf(item);
  }
}

/** Opens the way to the current entry and closes all others. */
export function openTiers(items: KvrNavigationItem[], current?: KvrNavigationItem): void {
  for (const item of items) {
    item.expanded = false;
    item.isInvisible = levelOf(item) > 0;
  }
  markAncestors(items, current);
  items.forEach((item, index) => {
    if (item._containsActiveChild) expandItem(items, index, true);
  });
}

/** Opens or closes the entry at `index`. Of the groups side by side, one is open at a time. */
export function expandItem(items: KvrNavigationItem[], index: number, expanded: boolean): void {
  items[index].expanded = expanded;
  showChildren(items, index, expanded);
}

function showChildren(items: KvrNavigationItem[], index: number, visible: boolean): void {
  const level = levelOf(items[index]);
  const inside = below(items, index);
  for (const child of inside) {
    if (levelOf(child) !== level + 1) continue;
    child.isInvisible = !visible;
    if (child.expanded) showChildren(items, items.indexOf(child), visible);
  }
  // The last group of the whole list leaves the others open.
  if (index + 1 + inside.length < items.length) closeOthers(items, index);
}

function closeOthers(items: KvrNavigationItem[], index: number): void {
  const level = levelOf(items[index]);
  const root = items.map(levelOf).lastIndexOf(0, index);
  const tree = level ? below(items, root) : items;
  for (const other of tree) {
    if (other === items[index] || levelOf(other) !== level || !other.expanded) continue;
    other.expanded = false;
    for (const item of below(items, items.indexOf(other))) item.isInvisible = true;
  }
}
