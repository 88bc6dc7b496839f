import { InjectionToken } from '@angular/core';

export enum SolvanceSize {
  xsmall = 'xsmall',
  small = 'small',
  medium = 'medium',
  large = 'large',
  xlarge = 'xlarge',
}

/** A component that the attribute `solvanceSize` can size. It provides itself under `SOLVANCE_SIZEABLE`. */
export interface SolvanceSizeable {
  setSize(size: SolvanceSize | `${SolvanceSize}` | undefined): void;
}

export const SOLVANCE_SIZEABLE = new InjectionToken<SolvanceSizeable>('SOLVANCE_SIZEABLE');
