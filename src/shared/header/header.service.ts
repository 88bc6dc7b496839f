import { type EventEmitter, inject, Injectable } from '@angular/core';
import type { SafeUrl } from '@angular/platform-browser';
import { ActivatedRoute, NavigationEnd, Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { BehaviorSubject, combineLatest, distinctUntilChanged, filter, map } from 'rxjs';

export interface HeaderIcon {
  icon: string;
  collection: string;
  color?: string;
  size?: string;
  /** The icons are sorted by this number. */
  pos: number;
  /** Emits on a tap; without an emitter, a tap opens `link`. */
  emitter?: EventEmitter<void>;
  link?: string;
  /** The routes on which the icon shows; by default, on every one. */
  showInRoutes?: string[];
}

export interface HeaderAvatarButton {
  /** The name of the person, for screen readers. */
  name?: string;
  initials?: string;
  imageUrl?: string | SafeUrl;
  emitter: EventEmitter<void>;
  showNotificationCircle: boolean;
}

export interface HeaderRouteBackground {
  routes: string[];
  bgColor: string;
}

/**
 * Milliseconds before a screen's icons and colour are applied. Screens set them while they open, and the end of that navigation
 * clears both.
 */
const afterNavigation = 100;

/** What the header shows: some of it by route, some of it until the next navigation. Routes are named without slashes at their ends. */
@Injectable({ providedIn: 'root' })
export class HeaderService {
  private readonly router = inject(Router);
  private readonly nav = inject(NavController);
  private readonly root = inject(ActivatedRoute);

  private readonly currentUrl$ = new BehaviorSubject('');
  private readonly hiddenRoutes$ = new BehaviorSubject<string[]>([]);
  private readonly routeIcons$ = new BehaviorSubject<HeaderIcon[]>([]);
  private readonly temporaryIcons$ = new BehaviorSubject<HeaderIcon[]>([]);
  private readonly temporaryBackground$ = new BehaviorSubject<string | undefined>(undefined);
  private readonly showBack$ = new BehaviorSubject(true);
  readonly bgColorsByRoutes$ = new BehaviorSubject<HeaderRouteBackground[]>([]);
  hideBackIconForRoutes: string[] = [];

  readonly avatarButton$ = new BehaviorSubject<HeaderAvatarButton | undefined>(undefined);
  readonly showAvatarButton$ = new BehaviorSubject(true);
  readonly showBackButton$ = this.showBack$.pipe(distinctUntilChanged());
  readonly hideHeader$ = combineLatest([this.currentUrl$, this.hiddenRoutes$]).pipe(map(([url, routes]) => routes.includes(url)));
  readonly bgColor$ = combineLatest([this.currentUrl$, this.bgColorsByRoutes$, this.temporaryBackground$]).pipe(
    map(([url, byRoute, temporary]) => temporary ?? byRoute.find(({ routes }) => routes.includes(url))?.bgColor ?? '#fff'),
  );
  readonly icons$ = combineLatest([this.currentUrl$, this.routeIcons$, this.temporaryIcons$]).pipe(
    map(([url, byRoute, temporary]) => {
      const shown = byRoute.filter(({ showInRoutes }) => !showInRoutes || showInRoutes.includes(url));
      return [...shown, ...temporary].sort((a, b) => a.pos - b.pos);
    }),
  );

  constructor() {
    this.router.events.pipe(filter(event => event instanceof NavigationEnd)).subscribe(({ urlAfterRedirects }) => {
      this.arrive(urlAfterRedirects.replace(/^\/|\/$/g, '').split('?')[0]);
    });
  }

  hideForRoutes(routes: string[]): void {
    this.hiddenRoutes$.next(routes);
  }

  setIconsByRoutes(icons: HeaderIcon[]): void {
    this.routeIcons$.next(icons);
  }

  /** Shows icons until the next navigation. */
  addIcons(icons: HeaderIcon[]): void {
    this.onceThere(() => this.temporaryIcons$.next(icons));
  }

  setBgByRoutes(backgrounds: HeaderRouteBackground[]): void {
    this.bgColorsByRoutes$.next(backgrounds);
  }

  /** Sets the background until the next navigation. */
  setTempBg(color: string): void {
    this.onceThere(() => this.temporaryBackground$.next(color));
  }

  /** Shows a button until the next navigation. */
  addAvatarButton(button: HeaderAvatarButton): void {
    this.avatarButton$.next(button);
  }

  onIconClick(emitter?: EventEmitter<void>, link?: string): void {
    if (emitter) emitter.emit();
    else if (link) void this.nav.navigateForward(link);
  }

  /** Makes a change for the page that the latest navigation has opened or is opening, unless the member has left it by then. */
  private onceThere(change: () => void): void {
    const { currentNavigation, lastSuccessfulNavigation } = this.router;
    // The router counts its navigations from 1.
    const last = (): number => lastSuccessfulNavigation()?.id ?? 1;
    const opened = currentNavigation()?.id ?? last();
    setTimeout(() => last() <= opened && change(), afterNavigation);
  }

  private arrive(url: string): void {
    this.currentUrl$.next(url);
    this.showBack$.next(!this.hideBackIconForRoutes.includes(url));
    this.temporaryIcons$.next([]);
    this.temporaryBackground$.next(undefined);
    this.avatarButton$.next(undefined);

    let route = this.root.snapshot.root;
    while (route.firstChild) route = route.firstChild;
    const configuration = route.data['headerConfiguration'] as { showAvatarButton?: boolean } | undefined;
    this.showAvatarButton$.next(configuration ? !!configuration.showAvatarButton : true);
  }
}
