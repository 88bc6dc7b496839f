import { afterNextRender, DOCUMENT, inject, NgZone } from '@angular/core';
import type { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { calmPages } from './calm-pages';
import { keepFieldInSight } from './keyboard';
import { coverLateScreens } from './late-screens';
import { redrawLostPictures } from './lost-pictures';
import { renewOutdatedPages } from './outdated-pages';
import { followOwnLinks } from './own-links';
import { focusPages } from './page-focus';
import { followPhoneBack } from './phone-back';
import { followSwipeBack } from './swipe-back';

export { LenientUrlSerializer } from './own-links';

/** What the app does around every page, whatever the page holds. */
export function accompanyPages(outlet: () => IonRouterOutlet): void {
  const document = inject(DOCUMENT);
  followOwnLinks();
  followPhoneBack();
  followSwipeBack(outlet);
  coverLateScreens();
  // Outside Angular's zone, since none of these needs change detection.
  inject(NgZone).runOutsideAngular(() => {
    focusPages(document);
    redrawLostPictures(document);
    renewOutdatedPages(document);
    keepFieldInSight(document);
  });
  afterNextRender(() => calmPages(outlet().nativeEl));
}
