import { isActive, type Router } from '@angular/router';

/** One entry of a navigation rail. Most hosts give the fields above the line only. */
export interface KvrNavigationItem {
  name: string;
  /** A route of the app, or another site's address, which contains "//". Empty for the header of a group. */
  path: string;
  icon?: string;
  iconTheme?: string;
  /** For links to other sites, as is `active`. */
  target?: string;
  active?: boolean;
  /** Depth in the tree, from 0. */
  level?: number;
  /** Nothing below it can be opened. */
  isLeaf?: boolean;

  // Set on the library's own copies.
  external?: boolean;
  /** Routes below it don't count as its own. */
  exact?: boolean;
  expanded?: boolean;
  isInvisible?: boolean;
  _containsActiveChild?: boolean;
}

/** Copies to draw, so that the host's own entries stay as they are. */
export function processNavigationItems(items: KvrNavigationItem[]): KvrNavigationItem[] {
  return items.map(item => ({ ...item, external: !!item.path?.includes('//'), exact: item.path === '/' }));
}

/** Whether the app shows the entry's route. Where it is asked while drawing, the drawing follows the router. */
export function isCurrent({ path, external, exact }: KvrNavigationItem, router: Router): boolean {
  // The router takes both an empty path and another site's address for the root, on which every route lies.
  if (!path || external) return false;
  return isActive(path, router, exact ? { paths: 'exact', queryParams: 'exact' } : {})();
}
