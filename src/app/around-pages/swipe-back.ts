import { Location } from '@angular/common';
import { afterNextRender, inject } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import type { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { NavController } from '@ionic/angular/nav-controller';
import { TrailService } from '~/mobile-platform';
import { filter } from 'rxjs';

const pageEvents = ['ionViewWillLeave', 'ionViewWillEnter', 'ionViewDidEnter', 'ionViewDidLeave'];

/**
 * Makes a swipe back the same step as the arrow in the header. By itself, Ionic goes wrong in two ways:
 * - When a swipe begins, it tells the two pages that one is left and the other entered. But the member may still turn back, and the
 *   router follows only at the end. Here pages are told after that, or not at all.
 * - At the end, it opens the page before as a new one, from which the arrow leads to the page that was left. Here the browser's
 *   history steps back.
 */
export function followSwipeBack(outlet: () => IonRouterOutlet): void {
  const location = inject(Location);
  const nav = inject(NavController);
  const router = inject(Router);
  const trail = inject(TrailService);

  /** The page that a swipe uncovers, until the pages have been told of the step. */
  let uncovered: HTMLElement | undefined;
  /** The events by which Ionic would have told them. */
  let heldBack: Event[] = [];
  const hasRouterFollowed = (): boolean => !!uncovered && outlet().activatedView?.element === uncovered;

  const tellPages = (): void => {
    // If the member turns back, some events never come.
    if (!hasRouterFollowed() || heldBack.length < pageEvents.length) return;
    uncovered = undefined;
    // As new events, since zone.js never lets a stopped one reach all its listeners.
    for (const { target, type } of heldBack) target?.dispatchEvent(new Event(type));
  };
  router.events.pipe(filter(event => event instanceof NavigationEnd)).subscribe(tellPages);

  afterNextRender(() => {
    const { nativeEl, stackDidChange } = outlet();
    // Every change between two pages begins with this call.
    const commit = nativeEl.commit.bind(nativeEl);
    nativeEl.commit = (entering, leaving, options) => {
      uncovered = options?.progressAnimation ? entering : undefined;
      heldBack = [];
      return commit(entering, leaving, options);
    };
    const holdBack = (event: Event): void => {
      if (!uncovered || (event.target as Element).parentElement !== nativeEl) return;
      event.stopImmediatePropagation();
      heldBack.push(event);
      tellPages();
    };
    // On the window, so that nobody hears them earlier.
    for (const name of pageEvents) addEventListener(name, holdBack, true);

    // If another step has come in between, as at the end of a session, Ionic takes its page for the one that the swipe has shown.
    stackDidChange.subscribe(({ enteringView: { element } }) => {
      if (!uncovered || element.matches('.ion-page:not(.ion-page-hidden)')) return;
      element.classList.add('ion-page');
      void nativeEl.commit(element, undefined, { duration: 0 });
    });
  });

  // Ionic calls this at the end of a swipe, and nobody else does.
  const navigateBack = nav.navigateBack.bind(nav);
  nav.navigateBack = async (url, options) => {
    // Some browsers step back by themselves.
    if (hasRouterFollowed()) return true;
    const steps = trail.behind.indexOf(url.toString()) + 1;
    if (!steps) return navigateBack(url, options);
    nav.setDirection('back');
    location.historyGo(-steps);
    return true;
  };
}
