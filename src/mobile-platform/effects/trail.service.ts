import { inject, Injectable } from '@angular/core';
import { NavigationEnd, Router, type Navigation } from '@angular/router';
import { filter } from 'rxjs';
import { OpenPagesService } from './open-pages.service';

/** Knows which pages lie behind the one on screen. */
@Injectable({ providedIn: 'root' })
export class TrailService {
  private readonly open = inject(OpenPagesService);
  /** The addresses from the first page to the one on screen. */
  private pages: string[] = [];

  constructor() {
    const router = inject(Router);
    router.events.pipe(filter(event => event instanceof NavigationEnd)).subscribe(({ urlAfterRedirects }) => {
      this.pages = [...this.pagesBehind(urlAfterRedirects, router.currentNavigation()), urlAfterRedirects];
    });
  }

  /** How many steps lead back to a page, or to a form with changes on the way; 0 if the page has to be opened anew. */
  stepsTo(page: string): number {
    const behind = this.behind;
    const past = this.pastOf(page);
    const way = behind.slice(past, behind.indexOf(page) + 1);
    // A page that is opened anew closes all pages that lie over the old one.
    return way.length === 1 || way.some(url => this.open.hasChanges(url)) ? past + 1 : 0;
  }

  /** Whether steps back lead to a page. */
  leadsTo(page: string): boolean {
    return this.behind.includes(page);
  }

  /** How many pages behind this one the given page can replace: those of the same feature, up to the first form with changes. */
  pastOf(page: string): number {
    const feature = page.slice(0, page.indexOf('/', 1) + 1);
    const { behind } = this;
    const next = behind.findIndex(url => url === page || !url.startsWith(feature) || this.open.hasChanges(url));
    return next < 0 ? behind.length : next;
  }

  /** The pages that lie behind the one to which a navigation has just led. */
  private pagesBehind(url: string, navigation: Navigation | null): string[] {
    const before = this.pages.slice(0, -1);
    // Steps back come as `popstate`, but so do steps forward, to a page that isn't known here.
    if (navigation?.trigger === 'popstate') {
      const place = before.lastIndexOf(url);
      return place < 0 ? this.pages : before.slice(0, place);
    }
    return navigation?.extras.replaceUrl ? before : this.pages;
  }

  /** The pages behind the one on screen, the nearest first. */
  get behind(): string[] {
    return this.pages.slice(0, -1).reverse();
  }
}
