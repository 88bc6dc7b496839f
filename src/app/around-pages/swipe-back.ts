import { Location } from '@angular/common';
import { afterNextRender, inject } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import type { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { NavController } from '@ionic/angular/nav-controller';
import { TrailService } from '~/mobile-platform';
import { filter } from 'rxjs';

const pageEvents = ['ionViewWillLeave', 'ionViewWillEnter', 'ionViewDidEnter', 'ionViewDidLeave'];

/**
 * Makes a swipe back the same step as the arrow in the header. When it begins, Ionic already tells the two pages that one is left and
 * the other entered. But the member may still turn back, and the router follows only at the end. Here pages are told after that, or
 * not at all.
 */
export function followSwipeBack(outlet: () => IonRouterOutlet): void {
  const location = inject(Location);
  const nav = inject(NavController);
  const router = inject(Router);
  const trail = inject(TrailService);

  /** The page that the last transition leads to, if it is a swipe, and what the pages have yet to be told of it. */
  let goal: HTMLElement | undefined;
  let held: Event[] = [];
  const isThere = (): boolean => !!goal && outlet().activatedView?.element === goal;

  const tell = (): void => {
    // Only a swipe that leads back has all events.
    if (!isThere() || held.length < pageEvents.length) return;
    goal = undefined;
    // As new events, since zone.js never lets a stopped one reach all its listeners.
    for (const { target, type } of held) target?.dispatchEvent(new Event(type));
  };
  router.events.pipe(filter(event => event instanceof NavigationEnd)).subscribe(tell);

  // At the end of a swipe, Ionic would open the page before as a new one, from which the arrow leads to the page that was left.
  const open = nav.navigateBack.bind(nav);
  nav.navigateBack = async (url, options) => {
    // Some browsers step back by themselves.
    if (isThere()) return true;
    const steps = trail.behind.indexOf(url.toString()) + 1;
    if (!steps) return open(url, options);
    nav.setDirection('back');
    location.historyGo(-steps);
    return true;
  };

  afterNextRender(() => {
    const { nativeEl } = outlet();
    const commit = nativeEl.commit.bind(nativeEl);
    nativeEl.commit = (entering, leaving, options) => {
      goal = options?.progressAnimation ? entering : undefined;
      held = [];
      return commit(entering, leaving, options);
    };
    const hold = (event: Event): void => {
      if (!goal || (event.target as Element).parentElement !== nativeEl) return;
      event.stopImmediatePropagation();
      held.push(event);
      tell();
    };
    // On the window, so that nobody hears them earlier.
    for (const name of pageEvents) addEventListener(name, hold, true);

    // If another step has come in between, as at the end of a session, Ionic takes its page for the one that the swipe has shown.
    outlet().stackDidChange.subscribe(({ enteringView: { element } }) => {
      if (!goal || element.matches('.ion-page:not(.ion-page-hidden)')) return;
      element.classList.add('ion-page');
      void nativeEl.commit(element, undefined, { duration: 0 });
    });
  });
}
