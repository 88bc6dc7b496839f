import { InjectionToken, type Type } from '@angular/core';
import type { Routes } from '@angular/router';
import type { Observable } from 'rxjs';

/** Gives the member's place in the back end's hierarchy, such as "US:ACME". */
export interface VariationProvider {
  /** Emits its last value to every new subscriber; the text is empty or absent while no member is known. */
  variation$(appId: string, client: string, scope: string): Observable<string | undefined>;
}

/** The settings that the platform needs from the app. */
export interface MobilePlatformConfig {
  appId: string;
  /** Base address of the back end. */
  apiUrl: string;
  variationProvider: { service: Type<VariationProvider> };
  /** Added to the app's own routes. */
  routes: Routes;
  defaultLanguage: string;
  /** The inline style of content pages that have none of their own. */
  defaultPageStyle: string;
}

export const MobilePlatformConfig = new InjectionToken<MobilePlatformConfig>('MobilePlatformConfig');

export const PLATFORM_DEFAULTS = {
  defaultLanguage: 'en',
  defaultPageStyle: 'background: var(--gradient-5)',
} satisfies Partial<MobilePlatformConfig>;

/** The settings that an app must give; the others have defaults. */
export type AppPlatformConfig = Omit<MobilePlatformConfig, keyof typeof PLATFORM_DEFAULTS> & Partial<typeof PLATFORM_DEFAULTS>;

export const KVR_APP_ID = new InjectionToken<string>('x-kvr-app-id');
export const VARIATION_PROVIDER = new InjectionToken<VariationProvider>('variation-provider');
