import { DOCUMENT, inject, InjectionToken } from '@angular/core';

/** The page's own address. Writing it leaves the app. */
export const PAGE_LOCATION = new InjectionToken<{ href: string }>('page.location', {
  providedIn: 'root',
  factory: () => inject(DOCUMENT).location,
});
