import { NgModule, type ModuleWithProviders, type Type } from '@angular/core';
import { ROUTES } from '@angular/router';
import { DynamicComponentLoader } from './dynamic-component-loader.service';
import type { WidgetManifest } from './manifest';
import { QuarlManifestManagerService } from './manifest-manager.service';
import { MetaHelperService } from './meta-helper.service';
import { DYNAMIC_COMPONENT, DYNAMIC_COMPONENT_MANIFESTS } from './tokens';

const services = [DynamicComponentLoader, MetaHelperService, QuarlManifestManagerService];

@NgModule()
export class DynamicComponentLoaderModule {
  /** For an app that learns its manifests later, through `registerManifest` and `doneLoading`. */
  static forRootDeferred(): ModuleWithProviders<DynamicComponentLoaderModule> {
    return { ngModule: DynamicComponentLoaderModule, providers: services };
  }

  static forRoot(manifests: WidgetManifest[]): ModuleWithProviders<DynamicComponentLoaderModule> {
    return {
      ngModule: DynamicComponentLoaderModule,
      providers: [
        services,
        { provide: ROUTES, multi: true, useValue: manifests },
        { provide: DYNAMIC_COMPONENT_MANIFESTS, multi: true, useValue: manifests },
      ],
    };
  }

  /** For a bundle's module, which names its root component here. The empty routes let it be loaded as a route, too. */
  static forChild(component: Type<unknown>): ModuleWithProviders<DynamicComponentLoaderModule> {
    return {
      ngModule: DynamicComponentLoaderModule,
      providers: [
        { provide: ROUTES, multi: true, useValue: [] },
        { provide: DYNAMIC_COMPONENT, useValue: component },
      ],
    };
  }
}
