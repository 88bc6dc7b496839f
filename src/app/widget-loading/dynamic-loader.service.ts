import {
  createNgModule,
  inject,
  Injectable,
  Injector,
  type ComponentFactory,
  type ProviderToken,
  type Type,
} from '@angular/core';
import { type Data, type Route, Router } from '@angular/router';
import { factoryOf } from '~/widget-core';
import type { SharedModule } from './module-loader';

let loading: Promise<typeof import('./module-loader')> | undefined;

/** The script is requested once, since a busy browser takes long to answer even from its cache; and again only after a failure. */
function moduleLoader(): Promise<typeof import('./module-loader')> {
  loading ??= import('./module-loader').catch((error: unknown) => {
    loading = undefined;
    throw error;
  });
  return loading;
}

type ModuleExports = Record<string, unknown> & { default?: ModuleExports };
type AddedRoute = { path: string; data?: Data };

/** Loads separately built widget bundles, and hands them the app's own modules in place of copies. */
@Injectable()
export class DynamicLoaderService {
  private readonly injector = inject(Injector);
  private readonly router = inject(Router);

  /** The module class that the bundle at an address exports: the one with the given name, or else its only one. */
  static async loadModule({ url, moduleName }: { url: string; moduleName?: string }): Promise<Type<unknown>> {
    const exports = await importModule(url);
    return exports[moduleName ?? Object.keys(exports)[0]] as Type<unknown>;
  }

  load(path: string): Promise<ModuleExports> {
    return importModule(path);
  }

  /** Makes live modules importable by bundles under the given keys. A key that is taken keeps its module. */
  async register(modules: Record<string, SharedModule> = {}): Promise<this> {
    const keys = Object.keys(modules);
    if (keys.length === 0) return this;

    const script = document.createElement('script');
    script.type = 'systemjs-importmap';
    script.textContent = JSON.stringify({ imports: Object.fromEntries(keys.map(key => [key, `./lib/${key}`])) }, null, 3);
    document.head.append(script);
    const { loader, share } = await moduleLoader().catch((error: unknown) => {
      script.remove();
      throw error;
    });
    await loader.prepareImport(true);

    const base = `${this.getBaseUrl()}lib/`;
    for (const key of keys) share(base + key, modules[key]);
    return this;
  }

  /** A factory for the root component that a module provides under a token. */
  async getComponentFactory(module: Type<unknown>, token: ProviderToken<Type<unknown>>): Promise<ComponentFactory<unknown>> {
    const created = createNgModule(module, this.injector);
    return factoryOf(created.injector.get(token), created);
  }

  async preload(source: { path: string; moduleName?: string }, route: Partial<AddedRoute>, parents?: string[]): Promise<void> {
    const module = await DynamicLoaderService.loadModule({ url: source.path, moduleName: source.moduleName });
    if (!route.path) return;
    const added = { ...route, path: route.path };
    if (parents) this.registerRouteInModule(module, added, parents);
    else this.registerRoute(module, added);
  }

  registerRoute(module: Type<unknown>, route: AddedRoute): void {
    const others = this.router.config.filter(({ path }) => path !== route.path);
    this.router.resetConfig([...others, lazyRoute(module, route)]);
  }

  registerRouteInModule(module: Type<unknown>, route: AddedRoute, parents: string[]): void {
    const parent = this.findRoute(this.router.config, parents);
    const children = parent?.children ?? loadedRoutes(parent);
    if (children) {
      this.addRoute(module, children, route);
      return;
    }
    console.error(`Couldn't find route with paths "${parents.join(', ')}"`);
    console.error('Check the path, and make sure that the router preloads all lazy modules');
  }

  addRoute(module: Type<unknown>, routes: Route[], route: AddedRoute): void {
    if (!routes.some(({ path }) => path === route.path)) routes.push(lazyRoute(module, route));
  }

  findRoute(routes: Route[], paths: string[]): Route | undefined {
    return paths.reduce<Route | undefined>((parent, path) => {
      const inside = parent?.children ?? loadedRoutes(parent) ?? routes;
      return inside.find(route => route.path === path);
    }, undefined);
  }

  /** The address below which the module loader resolves shared keys. */
  getBaseUrl(): string {
    const base = document.querySelector<HTMLBaseElement>('base[href]');
    return base
      ? base.href
      : location.href
          .split('#')[0]
          .split('?')[0]
          .replace(/[^/]*$/, '');
  }
}

async function importModule(url: string): Promise<ModuleExports> {
  const { loader } = await moduleLoader();
  const module = (await loader.import(url)) as ModuleExports;
  return module.default ?? module;
}

function lazyRoute(module: Type<unknown>, { path, data }: AddedRoute): Route {
  return { path, loadChildren: () => module, ...(data && { data }) };
}

/** The routes that the router keeps on a lazy route once its module has loaded. */
function loadedRoutes(route: Route | undefined): Route[] | undefined {
  return (route as (Route & { _loadedRoutes?: Route[] }) | undefined)?._loadedRoutes;
}
