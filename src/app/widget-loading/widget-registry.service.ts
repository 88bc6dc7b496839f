import { inject, Injectable, type Type } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { defer, filter, firstValueFrom, merge, retry, skip, tap, timer } from 'rxjs';
import { environment } from '~/environments';
import { MaintenanceService } from '~/mobile-platform';
import { QuarlConfigLoaderService, type WidgetManifestEntry } from '~/page-builder';
import { QuarlManifestManagerService, type WidgetManifest } from '~/widget-core';
import { bundleAddress } from './bundle-address';
import { DynamicLoaderService } from './dynamic-loader.service';
import { SHARED_WIDGET_MODULES } from './shared-modules';

/** Loads the list of widgets from the back end, and registers each one as a block type and as a route. */
@Injectable({ providedIn: 'root' })
export class WidgetRegistryService {
  private readonly loader = inject(DynamicLoaderService);
  private readonly manifests = inject(QuarlManifestManagerService);
  private readonly configs = inject(QuarlConfigLoaderService);
  private readonly maintenance = inject(MaintenanceService);
  private readonly router = inject(Router);
  private shared?: Promise<unknown>;

  start(): void {
    // A failure is reported by the page that needs these modules.
    this.shareModules().catch(() => undefined);

    const navigated$ = this.router.events.pipe(filter(event => event instanceof NavigationEnd));
    const backAgain$ = this.maintenance.isMaintenance$.pipe(
      skip(1),
      filter(up => !up),
    );
    let isAgain = false;
    defer(() => this.configs.loadManifests(`${environment.API}/widget/manifest?type=widget`, isAgain))
      .pipe(
        tap({
          error: error => {
            isAgain = true;
            this.manifests.failLoading(error);
          },
        }),
        retry({ delay: () => merge(navigated$, backAgain$, timer(10_000)) }),
      )
      .subscribe(entries => {
        const manifests = entries.map(entry => this.toManifest(entry));
        for (const manifest of manifests) this.manifests.registerManifest(manifest);
        const routes = manifests.map(({ path, loadChildren }) => ({ path, loadChildren: loadChildren as () => Promise<never> }));
        this.router.resetConfig([...this.router.config, ...routes]);
        this.manifests.doneLoading();
      });
  }

  private toManifest({ componentId, url, blockConfig }: WidgetManifestEntry): WidgetManifest {
    // One promise for all blocks of a type: the module loader would look up the bundle for each of them, which slows down long pages.
    let bundle: Promise<Type<unknown>> | undefined;
    const load = async (): Promise<Type<unknown>> => {
      await this.shareModules();
      return DynamicLoaderService.loadModule({ url: bundleAddress(url) });
    };
    const loadStubbornly = (): Promise<Type<unknown>> =>
      firstValueFrom(defer(load).pipe(retry({ count: 2, delay: (_, attempt) => timer(attempt * 1000) }))).catch(
        (error: unknown) => {
          bundle = undefined;
          throw error;
        },
      );
    return {
      componentId,
      path: componentId,
      loadChildren: () => (bundle ??= loadStubbornly()),
      ...(blockConfig && { blockConfig }),
    };
  }

  /** Makes the app's modules available to bundles: once, before the first of them runs. */
  private shareModules(): Promise<unknown> {
    return (this.shared ??= this.loader.register(SHARED_WIDGET_MODULES).catch((error: unknown) => {
      this.shared = undefined;
      throw error;
    }));
  }
}
