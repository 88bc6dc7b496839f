import { inject, Injectable } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { filter } from 'rxjs';

/** Knows which pages lie behind the one on screen. */
@Injectable({ providedIn: 'root' })
export class TrailService {
  /** From the first page to the one on screen. */
  private pages: string[] = [];

  constructor() {
    const router = inject(Router);
    router.events.pipe(filter(event => event instanceof NavigationEnd)).subscribe(({ urlAfterRedirects }) => {
      const { trigger, extras } = router.currentNavigation() ?? {};
      const behind = this.pages.slice(0, -1);
      const place = trigger === 'popstate' ? behind.lastIndexOf(urlAfterRedirects) : -1;
      // A browser steps forward, too.
      const kept = place >= 0 ? behind.slice(0, place) : extras?.replaceUrl ? behind : this.pages;
      this.pages = [...kept, urlAfterRedirects];
    });
  }

  /** How many steps lead back to a page, past others of its feature alone; 0 if there is no such way. */
  stepsTo(page: string): number {
    const behind = this.pages.slice(0, -1).reverse();
    const feature = page.slice(0, page.indexOf('/', 1) + 1);
    const nearest = behind.findIndex(url => url === page || !url.startsWith(feature));
    return behind[nearest] === page ? nearest + 1 : 0;
  }
}
