import { clamp } from 'es-toolkit';
import { type SliderTrack, snap, withoutNoise } from '~/ui/core';

/** The values of the lower and the upper scrubber. */
export type Ends = readonly [number, number];

export const floorToHundredths = (value: number): number => Math.floor(withoutNoise(value * 100)) / 100;

/**
 * A range after one of its scrubbers (0 or 1) was dragged to a value. The scrubber stops at the other one, wherever that stands.
 * Scrubbers that mirror each other meet in the middle; `mirrored` says where they last came to rest.
 */
export function dragEnd(ends: Ends, held: number, target: number, track: SliderTrack, mirrored?: Ends): Ends {
  const { min, max } = track;
  const limit = mirrored ? (min + max) / 2 : ends[1 - held];
  const [from, to] = held === 0 ? [min, limit] : [limit, max];
  const isBeyond = held === 0 ? target > limit : target < limit;
  const moved = isBeyond ? limit : clamp(snap(target, track), from, to);
  const other = mirrored ? withoutNoise(mirrored[0] + mirrored[1] - moved) : ends[1 - held];
  return held === 0 ? [moved, clamp(other, moved, max)] : [clamp(other, min, moved), moved];
}
