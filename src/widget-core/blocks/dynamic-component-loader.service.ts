import {
  createNgModule,
  getNgModuleById,
  inject,
  Injectable,
  Injector,
  NgModuleFactory,
  type ComponentFactory,
  type NgModuleRef,
  type Type,
} from '@angular/core';
import { expectIconSheets } from '~/ui/solvance';
import { combineLatest, first, map, of, switchMap, tap, type Observable } from 'rxjs';
import type { Block } from './block';
import type { WidgetManifest } from './manifest';
import { QuarlManifestManagerService } from './manifest-manager.service';
import { DYNAMIC_COMPONENT, DYNAMIC_COMPONENT_NAME } from './tokens';

/** For `createComponent`: makes a bundle's root component, which finds the providers of the bundle's module. The module ends with it. */
export function factoryOf(component: Type<unknown>, module: NgModuleRef<unknown>): ComponentFactory<unknown> {
  const factory = module.componentFactoryResolver.resolveComponentFactory(component);
  const create = factory.create.bind(factory);
  factory.create = (...context) => {
    const made = create(...context);
    made.onDestroy(() => module.destroy());
    return made;
  };
  return factory;
}

/** Whether an error means that there is no such component, and not that its bundle failed to load. */
export function isNoBlock(error: unknown): boolean {
  return String(error).includes('DynamicComponentLoader: ');
}

/** Finds the component behind a component id, loading its bundle when needed. */
@Injectable()
export class DynamicComponentLoader {
  private readonly manifests = inject(QuarlManifestManagerService);
  private readonly injector = inject(Injector);

  /**
   * Loads the bundles and the icon sheets of a whole layout at once. Otherwise each would wait until the block around it is
   * drawn. A bundle that fails to load leaves a gap on the page, as does an unknown type, so this fails only if not a single
   * bundle has loaded.
   */
  fetchBundles(layout: Block[]): Observable<unknown> {
    const types = [...new Set(valuesOf('type', layout))];
    if (!types.length) return of(undefined);
    return combineLatest(types.map(type => this.manifests.getManifestByComponentId(`${type}-widget`))).pipe(
      first(),
      map(manifests => manifests.filter(manifest => manifest !== undefined).map(loadModule)),
      switchMap(bundles => (bundles.length ? Promise.any(bundles) : of(undefined))),
      // The icon sheets come later, since they would take the connections that the bundles need.
      tap(() => expectIconSheets(valuesOf('iconSheet', layout))),
    );
  }

  /** Each call makes a module instance of its own: two blocks of one type never share one. */
  getComponentFactory(componentId: string, injector = this.injector): Observable<ComponentFactory<unknown>> {
    return this.manifests.getManifestByComponentId(componentId).pipe(
      first(),
      switchMap(async manifest => {
        if (!manifest) throw `DynamicComponentLoader: Unknown componentId "${componentId}"`;
        const source = await loadModule(manifest);
        const module = source instanceof NgModuleFactory ? source.create(injector) : createNgModule(source, injector);
        const component =
          module.injector.get(DYNAMIC_COMPONENT, null) ??
          // Bundles use a text as this key, which the injector's types no longer allow.
          module.injector.get<Type<unknown> | null>(DYNAMIC_COMPONENT_NAME as never, null);
        if (!component) {
          throw new Error(
            `DynamicComponentLoader: Dynamic module for componentId "${componentId}" does not contain DYNAMIC_COMPONENT as a provider.`,
          );
        }
        return factoryOf(component, module);
      }),
    );
  }
}

/**
 * The values of an option in all blocks of a layout, also in blocks that others hold among their options. The outer ones come
 * first, since they may request data.
 */
function valuesOf(option: string, part: unknown): unknown[] {
  if (typeof part !== 'object' || part === null) return [];
  const { [option]: value, ...others } = part as Record<string, unknown>;
  return [value, ...Object.values(others).flatMap(other => valuesOf(option, other))].filter(Boolean);
}

function loadModule({ loadChildren }: WidgetManifest) {
  if (typeof loadChildren === 'string') return getNgModuleById<unknown>(loadChildren);
  return typeof loadChildren === 'function' ? loadChildren() : loadChildren;
}
