import { inject, Injectable } from '@angular/core';
import { NavigationEnd, NavigationStart, PRIMARY_OUTLET, Router } from '@angular/router';
import { ConfigurationTypes, definedConfig, VariationsService } from '~/mobile-platform';
import { DynamicComponentLoader } from '~/widget-core';
import { catchError, EMPTY, filter, first, map, of, startWith, switchMap, take, type Observable } from 'rxjs';
import type { PageConfig } from './content-page/page-config';
import { QuarlConfigLoaderService } from './quarl-config-loader.service';

/**
 * Loads the configuration, layout and blocks of a page as soon as the member has signed in, while their profile and the code that
 * draws the page may still be loading. All is loaded again once the profile is there, since it may name another company.
 */
@Injectable({ providedIn: 'root' })
export class PagePreparationService {
  private readonly router = inject(Router);
  private readonly variations = inject(VariationsService);
  private readonly layouts = inject(QuarlConfigLoaderService);
  private readonly blocks = inject(DynamicComponentLoader);

  /** True from a sign-in until the first page is open. */
  isLanding = false;

  /** `isSignedIn$` tells whether requests carry a member's session. */
  start(isSignedIn$: Observable<boolean>): void {
    const landed$ = this.router.events.pipe(
      filter(event => event instanceof NavigationEnd),
      take(1),
      map(() => false),
    );
    isSignedIn$
      .pipe(switchMap(isSignedIn => (isSignedIn ? landed$.pipe(startWith(true)) : of(false))))
      .subscribe(isLanding => (this.isLanding = isLanding));
    this.router.events
      .pipe(
        filter(event => event instanceof NavigationStart),
        map(({ url }) => this.router.parseUrl(url).root.children[PRIMARY_OUTLET]?.segments ?? []),
        map(([folder, feature]) => (folder?.path === 'page' ? feature?.path : undefined)),
        switchMap(feature =>
          feature
            ? isSignedIn$.pipe(
                first(Boolean),
                switchMap(() => this.prepare(feature)),
              )
            : EMPTY,
        ),
      )
      .subscribe();
  }

  private prepare(feature: string): Observable<unknown> {
    return this.variations.configuration$<PageConfig>({ feature, type: ConfigurationTypes.Page }).pipe(
      definedConfig(),
      first(),
      switchMap(({ featureId }) => (featureId ? this.layouts.getQuarlConfig(featureId) : EMPTY)),
      first(layout => layout.length > 0),
      switchMap(layout => this.blocks.fetchBundles(layout)),
      // The page itself meets the same failure, and shows it to the member.
      catchError(() => EMPTY),
    );
  }
}
