import { isActive, type Router } from '@angular/router';

/** One entry of a navigation rail. Most hosts set only the fields before `external`. */
export interface KvrNavigationItem {
  name: string;
  /** A route of the app, or another site's address, which contains "//". Empty for the header of a group. */
  path: string;
  icon?: string;
  iconTheme?: string;
  /** Only for links to other sites, like `active`. */
  target?: string;
  active?: boolean;
  /** Depth in the tree, from 0. */
  level?: number;
  /** The entry has no entries below it that could be opened. */
  isLeaf?: boolean;

  // Set by the library on its own copies of the entries.
  external?: boolean;
  /** The entry is current on exactly its own route, not on the routes below it. */
  exact?: boolean;
  expanded?: boolean;
  isInvisible?: boolean;
  _containsActiveChild?: boolean;
}

/** Copies to draw, so that the host's own entries stay as they are. */
export function processNavigationItems(items: KvrNavigationItem[]): KvrNavigationItem[] {
  return items.map(item => ({ ...item, external: !!item.path?.includes('//'), exact: item.path === '/' }));
}

/** Whether the entry's route is the current one. It reads a signal: a template that calls it is updated after each navigation. */
export function isCurrent({ path, external, exact }: KvrNavigationItem, router: Router): boolean {
  // The router takes both an empty path and another site's address for the root, on which every route lies.
  if (!path || external) return false;
  return isActive(path, router, exact ? { paths: 'exact', queryParams: 'exact' } : {})();
}
