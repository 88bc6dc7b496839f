import { clamp } from 'es-toolkit';

export interface SliderTrack {
  readonly min: number;
  readonly max: number;
  /** 0 for none. */
  readonly step: number;
}

/** Sums of fractions end in noise such as 0.30000000000000004. */
export const withoutNoise = (value: number): number => Number(value.toFixed(10));

/** The nearest step, counted from `min`. Where `max` is no step, it is reached only from half a step beyond the last one. */
export function snap(value: number, { min, max, step }: SliderTrack): number {
  return clamp(step > 0 ? withoutNoise(min + Math.round((value - min) / step) * step) : value, min, max);
}
