import { InjectionToken } from '@angular/core';
import type { PageComponent } from './page.component';
import type { SlotComponent } from './slot.component';

/** The slot that draws a block; the first entry counts. */
export const QUARL_SLOT = new InjectionToken<SlotComponent[]>('QUARL_SLOT');

export const QUARL_RENDERER = new InjectionToken<PageComponent[]>('QUARL_RENDERER');

export interface QuarlConfigOptions {
  /** Whether a block's configurator waits until it is asked for. */
  enableExperimentalBindings?: boolean;
}

export const QUARL_CONFIG_OPTIONS = new InjectionToken<QuarlConfigOptions>('QUARL_CONFIG_OPTIONS');
