import { clamp } from 'es-toolkit';

/** The values of the lower and the upper scrubber. */
export type Ends = readonly [number, number];

export interface Track {
  readonly min: number;
  readonly max: number;
  /** 0 for none. */
  readonly step: number;
}

/** Sums of fractions end in noise such as 0.30000000000000004. */
const tidy = (value: number): number => Number(value.toFixed(10));

export const floorToHundredths = (value: number): number => Math.floor(tidy(value * 100)) / 100;

/** Steps count from `min`. Where `max` lies off them, only what lies half a step beyond the last one leads there. */
export function snap(value: number, { min, max, step }: Track): number {
  return clamp(step > 0 ? tidy(min + Math.round((value - min) / step) * step) : value, min, max);
}

/**
 * A range after one of its scrubbers (0 or 1) was dragged to a value. The scrubber stops at the other one, wherever that stands.
 * Scrubbers that mirror each other meet in the middle; `mirrored` says where they last came to rest.
 */
export function dragEnd(ends: Ends, held: number, target: number, track: Track, mirrored?: Ends): Ends {
  const { min, max } = track;
  const limit = mirrored ? (min + max) / 2 : ends[1 - held];
  const [from, to] = held === 0 ? [min, limit] : [limit, max];
  const isBeyond = held === 0 ? target > limit : target < limit;
  const moved = isBeyond ? limit : clamp(snap(target, track), from, to);
  const other = mirrored ? tidy(mirrored[0] + mirrored[1] - moved) : ends[1 - held];
  return held === 0 ? [moved, clamp(other, moved, max)] : [clamp(other, min, moved), moved];
}
