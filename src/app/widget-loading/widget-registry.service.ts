import { inject, Injectable, type Type } from '@angular/core';
import { NavigationEnd, NavigationStart, Router } from '@angular/router';
import { catchError, EMPTY, exhaustMap, filter, first, map, merge, skip, startWith, take } from 'rxjs';
import { environment } from '~/environments';
import { MaintenanceService } from '~/mobile-platform';
import { QuarlConfigLoaderService, type WidgetManifestEntry } from '~/page-builder';
import { QuarlManifestManagerService, type WidgetManifest } from '~/widget-core';
import { bundleAddress } from './bundle-address';
import { DynamicLoaderService } from './dynamic-loader.service';

/** Addresses that lead to pages. What all bundles need is much to load, so it begins with the way there. */
const beforePages = /^\/(login-verify|page)\b/;

/** Learns from the back end which widgets there are, and makes a block type and a route of each. */
@Injectable({ providedIn: 'root' })
export class WidgetRegistryService {
  private readonly loader = inject(DynamicLoaderService);
  private readonly manifests = inject(QuarlManifestManagerService);
  private readonly configs = inject(QuarlConfigLoaderService);
  private readonly maintenance = inject(MaintenanceService);
  private readonly router = inject(Router);
  private sharedModules?: Promise<unknown>;

  /** Asks again at the next navigation, or after an outage, until the back end has answered. */
  start(): void {
    this.router.events
      .pipe(first(event => event instanceof NavigationStart && beforePages.test(event.url)))
      // Whoever draws the page hears of a failure.
      .subscribe(() => this.shareModules().catch(() => undefined));

    const navigated$ = this.router.events.pipe(filter(event => event instanceof NavigationEnd));
    const backAgain$ = this.maintenance.isMaintenance$.pipe(
      skip(1),
      filter(up => !up),
    );
    merge(navigated$, backAgain$)
      .pipe(
        startWith(undefined),
        exhaustMap(() =>
          this.configs.loadManifests(`${environment.API}/widget/manifest?type=widget`).pipe(catchError(() => EMPTY)),
        ),
        map(entries => entries.map(entry => this.toManifest(entry))),
        take(1),
      )
      .subscribe(manifests => {
        for (const manifest of manifests) this.manifests.registerManifest(manifest);
        const routes = manifests.map(({ path, loadChildren }) => ({ path, loadChildren: loadChildren as () => Promise<never> }));
        this.router.resetConfig([...this.router.config, ...routes]);
        this.manifests.doneLoading();
      });
  }

  private toManifest({ componentId, url, blockConfig }: WidgetManifestEntry): WidgetManifest {
    // Every block of a type asks for its bundle. The module loader would look it up anew each time, which shows on long pages.
    let bundle: Promise<Type<unknown>> | undefined;
    const load = async (): Promise<Type<unknown>> => {
      try {
        await this.shareModules();
        return await DynamicLoaderService.loadModule({ url: bundleAddress(url) });
      } catch (error) {
        bundle = undefined;
        throw error;
      }
    };
    return {
      componentId,
      path: componentId,
      loadChildren: () => (bundle ??= load()),
      ...(blockConfig && { blockConfig }),
    };
  }

  /** Once, before the first bundle runs. */
  private shareModules(): Promise<unknown> {
    return (this.sharedModules ??= import('./shared-modules').then(
      modules => this.loader.register(modules.SHARED_WIDGET_MODULES),
      (error: unknown) => {
        this.sharedModules = undefined;
        throw error;
      },
    ));
  }
}
