import { Location } from '@angular/common';
import { inject } from '@angular/core';
import { NavigationEnd, type Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { TrailService } from '~/mobile-platform';
import { filter } from 'rxjs';

const pageEvents = ['ionViewWillLeave', 'ionViewWillEnter', 'ionViewDidEnter', 'ionViewDidLeave'];

/**
 * When a swipe back begins, Ionic already tells the two pages that one is left and the other entered. But the member may still turn
 * back, and the router follows only at the end. Here pages are told after that, as with any other step, or not at all.
 */
export function tellPagesAfterSwipe(outlet: HTMLIonRouterOutletElement, router: Router): void {
  /** What the pages have yet to be told of the last swipe. */
  let held: Event[] | undefined;
  let hasRouterFollowed = false;

  const commit = outlet.commit.bind(outlet);
  outlet.commit = (entering, leaving, options) => {
    held = options?.progressAnimation ? [] : undefined;
    hasRouterFollowed = false;
    return commit(entering, leaving, options);
  };

  const tell = (): void => {
    // Only a swipe that leads back has all events.
    if (!hasRouterFollowed || held?.length !== pageEvents.length) return;
    const events = held;
    held = undefined;
    // As new events, since zone.js never lets a stopped one reach all its listeners.
    for (const { target, type } of events) target?.dispatchEvent(new Event(type));
  };

  for (const name of pageEvents) {
    const hold = (event: Event): void => {
      if (!held || (event.target as Element).parentElement !== outlet) return;
      event.stopImmediatePropagation();
      held.push(event);
      tell();
    };
    // On the window, so that nobody hears them earlier.
    addEventListener(name, hold, true);
  }
  router.events.pipe(filter(event => event instanceof NavigationEnd)).subscribe(() => {
    hasRouterFollowed = true;
    tell();
  });
}

/**
 * Lets a swipe step back through the browser's history, as the arrow in the header does. Ionic would open the page before as a new
 * one, from which the arrow leads to the page that was left.
 */
export function stepBackBySwipe(): void {
  const location = inject(Location);
  const nav = inject(NavController);
  const trail = inject(TrailService);

  const open = nav.navigateBack.bind(nav);
  nav.navigateBack = async (url, options) => {
    const steps = trail.behind.indexOf(url.toString()) + 1;
    if (!steps) return open(url, options);
    nav.setDirection('back');
    location.historyGo(-steps);
    return true;
  };
}
