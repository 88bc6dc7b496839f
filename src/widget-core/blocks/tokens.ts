import { InjectionToken, type Type } from '@angular/core';
import type { WidgetManifest } from './manifest';

/** The root component of a bundle's module. */
export const DYNAMIC_COMPONENT = new InjectionToken<Type<unknown>>('DYNAMIC_COMPONENT');

/** The text key under which a bundle's module may name its root component as well. */
export const DYNAMIC_COMPONENT_NAME = 'DYNAMIC_COMPONENT';

/** Manifests that are known from the start. */
export const DYNAMIC_COMPONENT_MANIFESTS = new InjectionToken<WidgetManifest[][]>('DYNAMIC_COMPONENT_MANIFESTS');
