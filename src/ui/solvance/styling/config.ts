import { InjectionToken } from '@angular/core';

export interface SolvanceConfig {
  /** Buttons take the newer look, sized by their type name and spacing instead of their size table. */
  brandingV3: boolean;
}

export const SOLVANCE_CONFIG = new InjectionToken<SolvanceConfig>('solvance-config');
