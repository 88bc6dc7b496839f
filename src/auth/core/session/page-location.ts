import { DOCUMENT, inject, InjectionToken } from '@angular/core';

/** The location of the page. Setting its `href` leaves the app. */
export const PAGE_LOCATION = new InjectionToken<{ href: string }>('page.location', {
  providedIn: 'root',
  factory: () => inject(DOCUMENT).location,
});
