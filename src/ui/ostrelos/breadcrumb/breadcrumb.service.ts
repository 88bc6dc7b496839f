/*
 * Builds the trail anew from the router's snapshot after each successful navigation and emits it.
 * Pages can rename a crumb in between, which lasts until the next navigation replaces the crumbs.
 */
import { EventEmitter, inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { type ActivatedRouteSnapshot, NavigationEnd, Router } from '@angular/router';
import { filter } from 'rxjs';

export interface KvrBreadcrumb {
  label: string;
  /** The last crumb: no active route with a path of its own lies below it. */
  terminal: boolean;
  url: string;
}

/**
 * Joins the path segments from the root down, without query or matrix parameters: `health`, `list`
 * and `7` give `/health/list/7`. The result also identifies a crumb when it is renamed.
 */
const urlOf = (route: ActivatedRouteSnapshot): string =>
  `/${route.pathFromRoot.flatMap(({ url }) => url.map(({ path }) => path)).join('/')}`;

/** The trail of the active routes whose data carries a `breadcrumb` label. */
@Injectable({ providedIn: 'root' })
export class KvrBreadcrumbService {
  private readonly router = inject(Router);

  /** The outermost first. */
  breadcrumbs: KvrBreadcrumb[] = [];
  readonly breadcrumbChanged = new EventEmitter<KvrBreadcrumb[]>();

  constructor() {
    this.router.events
      .pipe(
        filter(event => event instanceof NavigationEnd),
        takeUntilDestroyed(),
      )
      .subscribe(() => {
        this.breadcrumbs = this.findTrail();
        this.breadcrumbChanged.emit(this.breadcrumbs);
      });
  }

  changeBreadcrumb(route: ActivatedRouteSnapshot, label: string): void {
    const url = urlOf(route);
    const crumb = this.breadcrumbs.find(other => other.url === url);
    // A route without a label has no crumb, so nothing changes and nothing is emitted.
    if (!crumb) return;
    crumb.label = label;
    this.breadcrumbChanged.emit(this.breadcrumbs);
  }

  private findTrail(): KvrBreadcrumb[] {
    const trail: KvrBreadcrumb[] = [];
    for (let route = this.router.routerState.snapshot.root.firstChild; route; route = route.firstChild) {
      const label = route.data['breadcrumb'] as string | undefined;
      // Skips the crumb but still descends to the child. A route with an empty path would repeat
      // its parent's URL.
      if (!label || !route.routeConfig?.path) continue;
      trail.push({ label, url: urlOf(route), terminal: !route.firstChild?.routeConfig?.path });
    }
    return trail;
  }
}
