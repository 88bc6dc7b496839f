import type { NgModuleFactory, Type } from '@angular/core';
import type { BlockOptions } from './block';

type BundleModule = Type<unknown> | NgModuleFactory<unknown>;

/** The data of one widget or configurator before its bundle is loaded. It also serves as a route. */
export interface WidgetManifest {
  /** The block type followed by "-widget" or "-configurator". */
  componentId: string;
  path: string;
  /** The bundle's module, a way to get it, or the id under which it is registered. */
  loadChildren: string | Promise<BundleModule> | (() => BundleModule | Promise<BundleModule>);
  blockConfig?: BlockTypeConfig;
}

/** What a block type brings along: its starting configuration and the names of its events and bindings. */
export interface BlockTypeConfig {
  initialConfig?: BlockOptions;
  events?: string[];
  bindings?: string[];
}

export function isConfigurator(componentId: string): boolean {
  return componentId.includes('-configurator');
}

export function blockTypeOf(componentId: string): string {
  return componentId.replace(/-widget$/, '');
}
